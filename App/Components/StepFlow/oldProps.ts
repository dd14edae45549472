import type { ReactElement, ReactNode, RefObject } from 'react';
import type { ScrollView, StyleProp, ViewStyle } from 'react-native';
import type { PageName } from '../../Services/tracking';
import type { IconName } from '../ZynIcon';
import type { Moves } from './moves';

/**
 * The flow moves when it has ended, and stays when it fails: what the customer reads then is the action's own business.
 * It has to end: until then nothing else can be pressed. One that only opens a drawer throws `StepNotDone`.
 */
export type StepAction = () => unknown;

/** What a step is told by the screen's controller, which also holds everything that the customer types. */
export interface StepFlowItem extends Moves {
  /** Of a step with several pages: which one shows. Each begins at its top. */
  part?: string;
  title?: string;
  /** Beside the header's arrow. */
  back?: string;
  fadingTitle?: boolean;
  /** Without a title it stands in its place, and leaves the room to the body. */
  smallTitle?: string;
  hasHeaderChildren?: boolean;
  headerChildren?: ReactNode;
  headerChildrenStyle?: StyleProp<ViewStyle>;
  hideProgressBar?: boolean;
  /** Stands still between the header and the body. */
  child?: ReactNode;

  /** The main button's text; without one there is no button. */
  next?: string;
  nextCTAIcon?: IconName;
  disableCTA?: boolean;
  /** The main button says how this phone confirms an operation. */
  biometricsAuthentication?: boolean;
  actionNext?: StepAction;
  secondaryNext?: string;
  disableSecondaryCTA?: boolean;
  secondaryNextAction?: StepAction;
  /** The second button goes forward as well. */
  changeStepSecondaryCTA?: boolean;
  /** A note above the buttons. */
  nextOuterLabel?: string;
  /** On the first step it leaves the screen. */
  actionBack?: () => void;

  /** The body fills the height, and what scrolls is its own business. */
  scrollDisabled?: boolean;
  /** Neither scrolling nor buttons: the step brings its own. */
  disableZynContainer?: boolean;
  containerCustomStyle?: StyleProp<ViewStyle>;
  ref?: RefObject<ScrollView | null>;
}

/** `null` is no step. Anything else that draws nothing would be one, with a number and a blank page. */
type Step = ReactElement | null;

export interface OldStepFlowProps {
  /** One view for each step. Only the one that shows is drawn, so none can keep anything to itself. */
  children: Step | Step[];
  items: StepFlowItem[];
  /** The customer has confirmed that they want to leave. */
  cancel?: () => void;
  /** The flow's texts: the question of the way out is asked in them. Its button has the same words everywhere. */
  context?: { cancelDrawer?: { title?: string; text?: string; button?: string } };
  /** Offers the way out in the header. */
  rightElement?: boolean;
  startStep?: number;
  /** A step to show now, whatever the rules say; `setForcedStep` then takes it back. */
  forcedStep?: number | null;
  setForcedStep?: () => void;
  trackingPath?: PageName;
  /** The buttons stand in a panel of their own at the bottom edge. */
  shadowedButton?: boolean;
  /** Stands above the main button. */
  childrenCta?: ReactNode;
}
