import { ButtonPage } from './Button';
import { AccordionPage, AdvertisingPage, FeatureCardPage, PlanCardPage, ProgressPage } from './Cards';
import { BiometricPage, HtmlPage, PiePage } from './Content';
import { DrawerPage } from './Drawer';
import { DrawingPage } from './Drawings';
import { FeedbackPage } from './Feedback';
import { FramePage } from './Frame';
import { IconPage } from './Icon';

/** Every page has a name that the address can ask for: `/?gallery=ZynButton`. */
export const groups: Record<string, Record<string, React.JSX.Element>> = {
  Basics: { ZynIcon: <IconPage />, Drawing: <DrawingPage />, ZynButton: <ButtonPage />, HTMLBlock: <HtmlPage /> },
  Frame: { ZynHeader: <FramePage />, ZynNotification: <FeedbackPage /> },
  Drawers: { ZynDrawer: <DrawerPage />, ZynBiometricAsk: <BiometricPage /> },
  Cards: {
    ZynAdvertisingButton: <AdvertisingPage />,
    ZynCardElencoPuntato: <FeatureCardPage />,
    ZynCardRate: <PlanCardPage />,
    ZynCardStepProgress: <ProgressPage />,
  },
  Lists: { ZynTransactionAccordion: <AccordionPage />, ZynPieChart: <PiePage /> },
};
