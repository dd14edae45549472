import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { ReadState } from '../../../Components/ReadState';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynInputText } from '../../../Components/ZynInputText';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { Palette, Space } from '../../../Theme';
import { getAgencies, getItalianRegions, nameOf, OPENING_HOURS, ownBranchesFirst, suggestionsFor } from './branches';
import type { Branch } from './branches';
import type { DeliveryReport } from './useCardDelivery';

interface BranchDrawerProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  report: DeliveryReport;
  onChoose: (branch: Branch) => void;
}

export function BranchDrawer({ visible, onClose, title, ...search }: BranchDrawerProps) {
  // Stored here, not in `BranchSearch`, so that the region is still selected when the drawer opens again.
  const [region, setRegion] = useState<string>();
  return (
    <ZynDrawer
      visible={visible}
      onClose={onClose}
      multipleScreens
      onBack={onClose}
      cancelText=" "
      trackingPath={search.report.at.page}
      trackingStepName={title}
      childrenStyle={styles.drawer}
    >
      <ZynText as="title">{title}</ZynText>
      <BranchSearch {...search} region={region} setRegion={setRegion} />
    </ZynDrawer>
  );
}

interface BranchSearchProps extends Pick<BranchDrawerProps, 'report' | 'onChoose'> {
  region?: string;
  setRegion: (region?: string) => void;
}

function BranchSearch({ report: { log, at }, onChoose, region, setRegion }: BranchSearchProps) {
  const [text, setText] = useState('');
  const [selected, setSelected] = useState<Branch>();
  const regions = useRead(['regionNames'], getItalianRegions, {
    staysFresh: true,
    onFail: (failure) => reportFailure(failure, { log: `${log}: getItalianRegions ERROR:`, at }),
  });
  const branches = useRead(['branches', 'region', region], () => getAgencies({ region: region ?? '' }), {
    waits: !region,
    staysFresh: true,
    onFail: (failure) => reportFailure(failure, { log: `${log}: getAgenciesFromRegion ERROR:`, at }),
  });

  function type(typed: string): void {
    setText(typed);
    if (typed && typed !== region) setRegion(undefined);
  }

  function choose(name: string): void {
    Keyboard.dismiss();
    setText(name);
    setRegion(name);
  }

  return (
    <>
      <View>
        <ZynInputText label="Regione" value={text} icon="icon-search" iconLabel="Cerca" focusIcon onChangeText={type} />
        {!region && !!text && (
          <ReadState read={regions} isEmpty={() => false}>
            {(names) =>
              suggestionsFor(text, names).map((name) => (
                <Pressable
                  key={name}
                  role="button"
                  onPress={() => choose(name)}
                  style={({ pressed }) => [styles.suggestion, pressed && styles.pressed]}
                >
                  <ZynText>{name}</ZynText>
                </Pressable>
              ))
            }
          </ReadState>
        )}
      </View>
      {!!region && (
        <ReadState read={branches} empty="In questa regione non ci sono agenzie.">
          {(found) => {
            const list = ownBranchesFirst(found);
            const label = `${region} (${list.length})`;
            return (
              <View style={styles.list}>
                <ZynText as="heading">{label}</ZynText>
                <ZynRadioGroup
                  label={label}
                  values={list}
                  selected={selected}
                  onChangeSelected={(branch) => {
                    setSelected(branch);
                    onChoose(branch);
                  }}
                >
                  {list.map((branch, index) => (
                    <ZynCard
                      key={index}
                      goToButton
                      noShadow
                      title={nameOf(branch)}
                      subTitle2={`${branch.address?.streetAndNumber ?? ''} - ${branch.address?.city ?? ''}\n${OPENING_HOURS}`}
                    />
                  ))}
                </ZynRadioGroup>
              </View>
            );
          }}
        </ReadState>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  drawer: { minHeight: 300, gap: Space.large, paddingHorizontal: Space.page },
  suggestion: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Space.medium },
  pressed: { backgroundColor: Palette.surface.soft },
  list: { gap: Space.small },
});
