import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { OldStepFlow } from '../../../Components/StepFlow';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { cmsText, useCms } from '../../../Services/content';
import { goToCarteTab } from '../../../Services/homeTabs';
import { navigate, navigateBack } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { Fact } from '../Fact';
import { productScreen } from '../productPages';
import type { ProductPageProps } from '../productPages';
import { lockReasons, texts } from './texts';
import { useCardLock } from './useCardLock';
import type { CardLockPage, LockReason } from './useCardLock';

export type { CardLockPage, CardToLock } from './useCardLock';

const { reason: reasonStep, recap, cancelDrawer, newCard } = texts;

const codes = Object.keys(lockReasons) as LockReason[];

/** Leads through the lock of a credit or a debit card. */
function CardLock<Card>(props: ProductPageProps<CardLockPage<Card>>) {
  const { row, dossierNumber: numeroPratica } = props;
  const { isDone, ending, reason, setReason, reachRecap, lock } = useCardLock(props);
  const components = useCms(row.content);
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  if (isDone) {
    return (
      <ConfirmationPage
        title={titleOf(2, row.texts.done)}
        secondaryButton={{ text: row.texts.toCards, onPress: () => goToCarteTab(numeroPratica) }}
        button={{ text: newCard, onPress: () => navigate(row.issuing, { numeroPratica }) }}
      />
    );
  }
  return (
    <OldStepFlow
      items={[
        {
          ...reasonStep,
          title: titleOf(0, reasonStep.title),
          disableCTA: !reason,
          actionNext: reachRecap,
          actionBack: () => navigateBack(),
        },
        { ...recap, title: titleOf(1, recap.title), actionNext: lock },
      ]}
      context={{ cancelDrawer }}
      rightElement
      cancel={() => navigateBack()}
      // Of credit cards nobody counts who gives up.
      trackingPath={row.product === 'C_DEB' ? row.page : undefined}
    >
      <ZynRadioGroup
        label={reasonStep.title}
        values={codes}
        selected={reason}
        onChangeSelected={setReason}
        style={styles.list}
      >
        {codes.map((code) => (
          <ZynCard key={code} goToButton title={lockReasons[code]} />
        ))}
      </ZynRadioGroup>
      <View style={styles.list}>
        <Fact label={recap.card} value={`**** ${ending}`} />
        <Fact label={recap.label} value={reason && lockReasons[reason]} />
      </View>
    </OldStepFlow>
  );
}

/** The screen of one kind of card: its row knows the service. */
export const cardLockScreen = <Card,>(row: CardLockPage<Card>) => productScreen(row, CardLock<Card>);

const styles = StyleSheet.create({ list: { gap: Space.large } });
