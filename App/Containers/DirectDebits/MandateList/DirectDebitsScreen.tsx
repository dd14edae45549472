import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { cmsText, useCms } from '../../../Services/content';
import { navigateBack } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { RowsOverButton } from '../../Payments/RowsOverButton';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import { NewMandate } from '../NewMandate';
import { MandateAsked } from '../NewMandate/MandateAsked';
import { page } from '../NewMandate/useNewMandate';
import { texts } from './texts';
import { useDirectCharges } from './useDirectCharges';

/** Who may take money from a current account by themselves, and where somebody new is allowed to. */
export function DirectDebitsScreen({ route }: ScreenProps<'DirectCharges'>) {
  const screen = useDirectCharges(route.params?.numeroPratica ?? '');
  const { account, shows, showList } = screen;
  if (shows === 'new' && account) return <NewMandate account={account} onLeave={showList} onDone={screen.showEnd} />;
  if (shows === 'confirmation') return <MandateAsked onLeave={showList} />;
  return <MandateList {...screen} />;
}

function MandateList({ account, mandates, begin, open }: ReturnType<typeof useDirectCharges>) {
  const [text] = useCms('DirectCharges');
  const { title, howTo, howToModal } = texts;
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={cmsText(text?.title, title)}
        backButtonText={texts.back}
        onPressBackButton={() => navigateBack()}
      >
        <HowItWorks
          light
          text={cmsText(text?.subtitle, howTo)}
          title={cmsText(text?.title, howToModal.title)}
          explanation={cmsText(text?.text, howToModal.text)}
          button={howToModal.button}
          page={page}
        />
      </ZynHeader>
      <RowsOverButton
        tab={{
          label: title,
          title,
          type: 'ADDEBITI_DIRETTI',
          read: mandates,
          hasFilter: true,
          onOpen: open,
          empty: texts.empty,
        }}
        button={{ text: texts.next, disabled: !account, onPress: begin }}
      />
    </ZynSafeAreaColored>
  );
}
