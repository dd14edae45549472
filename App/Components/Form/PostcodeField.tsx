import { useEffect, useEffectEvent, useState } from 'react';
import { useWatch } from 'react-hook-form';
import type { FieldValues } from 'react-hook-form';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { callChannelPlainService } from '../../Services/Http';
import { reportFailure } from '../../Services/failures';
import type { Report } from '../../Services/failures';
import { dataOf, useRead } from '../../Services/reads';
import { Palette, Space } from '../../Theme';
import { ValidationPatterns } from '../../Utils/validation';
import { TextLink } from '../TextLink';
import { ZynText } from '../ZynText';
import { FormControllerText } from './FormControllerText';
import { SelectField } from './SelectField';
import type { FormFieldProps } from './useFormField';

/** Where a postcode leads; the province by its two letters. */
export interface Place {
  city: string;
  province: string;
}

interface ProvincesAnswer {
  province?: { acronym?: string; municipality?: { description?: string }[] | null }[] | null;
}

const isWhole = (postcode: string) => postcode.length === 5 && ValidationPatterns.CAP.test(postcode);

async function placesOf(postcode: string): Promise<Place[] | undefined> {
  const answer = await callChannelPlainService<ProvincesAnswer>('GET', 'regionTerritory', { pathParts: [postcode] });
  const data = dataOf(answer);
  if (data === undefined) return undefined;
  const [province] = data?.province ?? [];
  return (province?.municipality ?? []).map(({ description = '' }) => ({
    city: description,
    province: province?.acronym ?? '',
  }));
}

const nameOf = ({ city, province }: Place) => `${city} (${province})`;

const usualTexts = {
  missing: 'Inserisci un CAP valido',
  wrong: 'Inserisci un CAP valido',
  /** The bank knows no town for it. */
  unknown: 'Inserisci un CAP valido',
};

interface PostcodeFieldProps<Values extends FieldValues> extends FormFieldProps<Values> {
  /** Told of each new place, and of none while there is none: the form can't go on without it. */
  onPlace: (place: Place | undefined) => void;
  /** The town that is known for a postcode already. It stays with it, whatever the bank finds. */
  known?: Place & { postcode: string };
  texts?: typeof usualTexts;
  /** Who hears of it when the bank can't be asked. */
  report?: Report;
}

/** A postcode, and the town that the bank finds for it; among several the customer chooses. */
export function PostcodeField<Values extends FieldValues>(props: PostcodeFieldProps<Values>) {
  const { onPlace, known, texts = usualTexts, report, ...field } = props;
  const postcode: string = useWatch({ control: field.control, name: field.name }) ?? '';
  const isKnown = known?.postcode === postcode;
  const {
    data: places = [],
    failure,
    retry,
    isLoading,
  } = useRead(['places', postcode], () => placesOf(postcode), {
    waits: !isWhole(postcode),
    keeps: true,
    onFail: (error) =>
      reportFailure(error, {
        log: 'PostcodeField: getRegionTerritory error',
        ...report,
        // Nobody needs the answer.
        ...(isKnown && { banner: undefined }),
      }),
  });
  const isUnknown = isWhole(postcode) && !isKnown && !isLoading && !failure && places.length === 0;
  const [chosen, setChosen] = useState<string>();
  const proposed = isKnown ? known : places.length === 1 ? places[0] : undefined;
  const place = places.find((one) => nameOf(one) === chosen) ?? proposed;
  const tell = useEffectEvent(() => onPlace(place));
  const name = place && nameOf(place);
  useEffect(() => tell(), [name]);
  const { fontScale, width } = useWindowDimensions();

  return (
    <View style={styles.row}>
      <View style={[styles.postcode, { minWidth: 64 * fontScale }]}>
        <FormControllerText
          {...field}
          required
          label="CAP"
          number
          integer
          digitsNumber={5}
          longHlpmsg
          // Where there is something wrong, no town stands beside it: the message has the whole row.
          helpMsgStyle={{ width: Math.min(width, 400) - 2 * Space.page }}
          clean={(text) => text.replace(/\s/g, '')}
          onBlurAction={() => {
            if (failure && !isKnown) retry();
          }}
          findProblem={(text) => {
            if (!text) return texts.missing;
            if (!isWhole(text)) return texts.wrong;
            return isUnknown ? texts.unknown : undefined;
          }}
        />
      </View>
      {/* With large letters the town has a line of its own. */}
      <View style={[styles.place, { minWidth: 110 * fontScale }]}>
        {isWhole(postcode) && isLoading && !isKnown && (
          <ActivityIndicator
            accessibilityLabel="Caricamento in corso"
            color={Palette.icon.primary}
            style={styles.searching}
          />
        )}
        {!!failure && !isKnown && <TextLink text="Cerca di nuovo il comune" onPress={retry} />}
        {places.length > 1 && (
          <SelectField
            label="Comune e provincia"
            options={places.map((one) => ({ value: nameOf(one), label: nameOf(one) }))}
            value={name}
            shown={name}
            onChange={setChosen}
          />
        )}
        {places.length <= 1 && !!place && (
          <>
            <ZynText as="caption">Comune e provincia</ZynText>
            <ZynText as="label">{name}</ZynText>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.large },
  postcode: { flex: 3 },
  place: { flex: 7 },
  searching: { alignSelf: 'flex-start', paddingTop: Space.large },
});
