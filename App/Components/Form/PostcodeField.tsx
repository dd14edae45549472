import { useEffect, useEffectEvent, useState } from 'react';
import { useWatch } from 'react-hook-form';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { callChannelPlainService } from '../../Services/Http';
import { reportFailure } from '../../Services/failures';
import { dataOf, useRead } from '../../Services/reads';
import { Palette, Space } from '../../Theme';
import { ValidationPatterns } from '../../Utils/validation';
import { TextLink } from '../TextLink';
import { ZynDrawer } from '../ZynDrawer';
import { ZynDropdownSelection } from '../ZynDropdownSelection';
import { ZynInputText } from '../ZynInputText';
import { ZynText } from '../ZynText';
import { FormControllerText } from './FormControllerText';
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

interface PostcodeFieldProps<Values extends FieldValues> extends FormFieldProps<Values> {
  /** Told of each new place, and of none while there is none: the form can't go on without it. */
  onPlace: (place: Place | undefined) => void;
}

/** A postcode, and the town that the bank finds for it; among several the customer chooses. */
export function PostcodeField<Values extends FieldValues>({ onPlace, ...field }: PostcodeFieldProps<Values>) {
  const postcode: string = useWatch({ control: field.control, name: field.name }) ?? '';
  const {
    data: places = [],
    failure,
    retry,
    isLoading,
  } = useRead(['places', postcode], () => placesOf(postcode), {
    waits: !isWhole(postcode),
    keeps: true,
    onFail: (error) => reportFailure(error, { log: 'PostcodeField: getRegionTerritory error' }),
  });
  const isUnknown = isWhole(postcode) && !isLoading && !failure && places.length === 0;
  const [chosen, setChosen] = useState<string>();
  const [isOpen, setIsOpen] = useState(false);
  const place = places.length === 1 ? places[0] : places.find((one) => nameOf(one) === chosen);
  const tell = useEffectEvent(() => onPlace(place));
  const name = place && nameOf(place);
  useEffect(() => tell(), [name]);
  const close = () => setIsOpen(false);

  return (
    <View style={styles.row}>
      <View style={styles.postcode}>
        <FormControllerText
          {...field}
          required
          label="CAP"
          number
          integer
          digitsNumber={5}
          longHlpmsg
          clean={(text) => text.replace(/\s/g, '')}
          findProblem={(text) => (isWhole(text) && !isUnknown ? undefined : 'Inserisci un CAP valido')}
        />
      </View>
      <View style={styles.place}>
        {!!failure && <TextLink text="Cerca di nuovo il comune" onPress={retry} />}
        {places.length > 1 && (
          <ZynInputText
            isSelect
            label="Comune e provincia"
            value={name}
            icon="icon-arrow-down"
            iconColor={Palette.iconArrowDown.color}
            onIconPress={() => setIsOpen(true)}
          />
        )}
        {places.length === 1 && (
          <>
            <ZynText as="caption">Comune e provincia</ZynText>
            <ZynText as="label">{name}</ZynText>
          </>
        )}
      </View>
      <ZynDrawer visible={isOpen} onClose={close} childrenStyle={styles.choice}>
        <ZynText as="title">Comune e provincia</ZynText>
        <ZynDropdownSelection
          list={places.map(nameOf)}
          values={places.map(nameOf)}
          selected={name}
          description={name}
          handleSelection={(next) => {
            close();
            setChosen(next);
          }}
        />
      </ZynDrawer>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Space.large },
  postcode: { flex: 3 },
  place: { flex: 7 },
  choice: { flexShrink: 1, gap: Space.large, paddingHorizontal: Space.page },
});
