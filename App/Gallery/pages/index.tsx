import { ButtonPage } from './Button';
import { CardPage } from './Card';
import { AccordionPage, AdvertisingPage, FeatureCardPage, PlanCardPage, ProgressPage } from './Cards';
import { CarouselPage } from './Carousel';
import { ChoicePage } from './Choice';
import { ConfirmationPage } from './Confirmation';
import { BiometricPage, HtmlPage, PiePage } from './Content';
import { DatePage } from './Dates';
import { DocumentsPage } from './Documents';
import { DrawerPage } from './Drawer';
import { DrawingPage } from './Drawings';
import { FeedbackPage } from './Feedback';
import { FlowPage, OutcomePage } from './Flow';
import { FormPage } from './Form';
import { ContainerPage, FramePage } from './Frame';
import { IconPage } from './Icon';
import { InputTextPage } from './InputText';
import { ListPage } from './List';
import { CalendarPage, OperationsPage } from './Operations';
import { AccountCardPage, InsuranceCardPage, LoanCardPage, PaymentCardPage, ShortcutPage } from './Products';
import { ReadPage, TextPage } from './Text';

/** The gallery's pages, by group and name. `/?gallery=ZynButton` opens a page by its name. */
export const groups: Record<string, Record<string, React.JSX.Element>> = {
  Basics: {
    ZynText: <TextPage />,
    ZynIcon: <IconPage />,
    Drawing: <DrawingPage />,
    ZynButton: <ButtonPage />,
    HTMLBlock: <HtmlPage />,
  },
  Frame: {
    ZynHeader: <FramePage />,
    ZynContainer: <ContainerPage />,
    ZynNotification: <FeedbackPage />,
    ZynStepFlow: <FlowPage />,
    ConfirmationPage: <OutcomePage />,
  },
  Drawers: { ZynDrawer: <DrawerPage />, ZynBiometricAsk: <BiometricPage />, Confirmation: <ConfirmationPage /> },
  Forms: {
    ZynInputText: <InputTextPage />,
    FormController: <FormPage />,
    ZynRadioGroup: <ChoicePage />,
    ZynCalendar: <CalendarPage />,
    ZynDatePicker: <DatePage />,
  },
  Cards: {
    ZynCard: <CardPage />,
    ZynCarousel: <CarouselPage />,
    ZynAdvertisingButton: <AdvertisingPage />,
    ZynCardElencoPuntato: <FeatureCardPage />,
    ZynCardRate: <PlanCardPage />,
    ZynCardStepProgress: <ProgressPage />,
  },
  Products: {
    'Account cards': <AccountCardPage />,
    'Payment cards': <PaymentCardPage />,
    'Loan cards': <LoanCardPage />,
    'Insurance cards': <InsuranceCardPage />,
    ZynSmallCard: <ShortcutPage />,
    Documents: <DocumentsPage />,
  },
  Lists: {
    ReadState: <ReadPage />,
    ZynList: <ListPage />,
    ZynTransactionAccordion: <AccordionPage />,
    ZynPieChart: <PiePage />,
    'Payment lists': <OperationsPage />,
  },
};
