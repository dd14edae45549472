import { createSlice } from '@reduxjs/toolkit';
import type { PayloadAction } from '@reduxjs/toolkit';
import type { CardLimits, CardRaise } from '../Models/cardLimits';
import { userSlice } from './userSlice';

export type MessageType = 'success' | 'error' | 'warning';
export type LoaderType = 'transparent' | 'raised';

/** The card services that the home raises as drawers. Links from outside ask for them by these names. */
export type DrawerType =
  | 'ATTIVA_CA'
  | 'ATTIVA_C_DEB'
  | 'CA_PAUSE_RESUME'
  | 'C_DEB_PAUSE_RESUME'
  | 'CA_RIEMISSIONE_PIN'
  | 'C_DEB_RIEMISSIONE_PIN';

export interface InControlSetting {
  /** "N" while the card is paused. */
  account?: string | null;
  ecommerce?: string | null;
  geoControl?: string | null;
  gambling?: string | null;
  /** Of a debit card. */
  limit?: CardLimits | null;
  grevo?: CardRaise | null;
}

export interface ServiceDrawerParameters {
  dossierNumberOrId?: string | null;
  inControlSetting?: InControlSetting | null;
  error?: unknown;
  maskedPan?: string | null;
  expirationDate?: string | number | null;
}

export interface ServiceDrawer {
  type: DrawerType | null;
  open: boolean;
  isLastPauseResumeDrawerSuccess?: boolean;
  isLastActivationDrawerSuccess?: boolean;
  parameters?: ServiceDrawerParameters;
}

export interface TimeLeft {
  /** Seconds. */
  timeoutTimeLeft: number;
  dateBackgroundApp: number;
}

interface FeedbackState {
  open: boolean;
  type: MessageType;
  mainMessage: string;
  subMessage: string;
  /** How many messages there have been: the same one can come twice. */
  messages: number;
  /** Who needs the loader, each by a name of its own, and how it shall look. */
  loaders: Record<string, LoaderType>;
  /** The inline error of the registration forms; empty texts mean none. */
  apiError: { type: string; message: string };
  permissionsDrawerOpen: boolean;
  sessionDrawerState: 'init' | 'alert' | 'expired';
  webViewOpen: boolean;
  timeLeftSessionTimeout: TimeLeft | null;
  cardAndAccountsOverviewSelectedTab: number;
  homeTabSelectedIndex: number;
  promotionsOverviewSelectedTab: number;
  isEditingFavoriteOperations: boolean;
  webViewSignatureCompleted: unknown;
  hasGrantedAllRequiredPermissions: boolean;
  operationsDrawerOpenFromDeeplink: boolean;
  menuDrawerOpenFromDeeplink: boolean;
  isPreLoginLoaded: boolean;
  serviceDrawer: ServiceDrawer;
  unreadMessagesCount: number;
  selectedPlanIndex: number;
}

const initialState: FeedbackState = {
  open: false,
  type: 'success',
  mainMessage: '',
  subMessage: '',
  messages: 0,
  loaders: {},
  apiError: { type: '', message: '' },
  permissionsDrawerOpen: false,
  sessionDrawerState: 'init',
  webViewOpen: false,
  timeLeftSessionTimeout: null,
  cardAndAccountsOverviewSelectedTab: 0,
  homeTabSelectedIndex: 0,
  promotionsOverviewSelectedTab: 0,
  isEditingFavoriteOperations: false,
  webViewSignatureCompleted: null,
  hasGrantedAllRequiredPermissions: false,
  operationsDrawerOpenFromDeeplink: false,
  menuDrawerOpenFromDeeplink: false,
  isPreLoginLoaded: false,
  serviceDrawer: {
    type: null,
    open: false,
    isLastPauseResumeDrawerSuccess: false,
    isLastActivationDrawerSuccess: false,
    parameters: {},
  },
  unreadMessagesCount: 0,
  selectedPlanIndex: 0,
};

interface Feedback {
  type?: MessageType;
  mainMessage?: string;
  subMessage?: string;
}

/** A reducer that stores its payload in the field of the same meaning. */
const set =
  <Field extends keyof FeedbackState>(field: Field) =>
  (state: FeedbackState, { payload }: PayloadAction<FeedbackState[Field]>) => {
    state[field] = payload;
  };

const slice = createSlice({
  name: 'feedback',
  initialState,
  reducers: {
    /** Shows the banner. What is not given stays as it was last; the second line belongs to the first. */
    setFeedback(state, { payload }: PayloadAction<Feedback>) {
      state.open = true;
      state.messages += 1;
      state.type = payload.type || state.type;
      state.subMessage = payload.subMessage || (payload.mainMessage ? '' : state.subMessage);
      state.mainMessage = payload.mainMessage || state.mainMessage;
    },
    closeFeedback(state) {
      state.open = false;
    },
    /** Take it by `showLoader` or `withLoader`, which give it back. It decorates, it protects nothing. */
    setIsLoadingApi(state, { payload }: PayloadAction<{ holder: string; state: boolean; loaderType?: LoaderType }>) {
      if (payload.state) state.loaders[payload.holder] = payload.loaderType ?? 'transparent';
      else delete state.loaders[payload.holder];
    },
    setApiError: set('apiError'),
    setPermissionsDrawerOpen: set('permissionsDrawerOpen'),
    setSessionDrawerState: set('sessionDrawerState'),
    setWebViewOpen: set('webViewOpen'),
    setTimeLeftSessionTimeout: set('timeLeftSessionTimeout'),
    setCardAndAccountsOverviewSelectedTab: set('cardAndAccountsOverviewSelectedTab'),
    setHomeTabSelectedIndex: set('homeTabSelectedIndex'),
    setPromotionsTabSelectedTab: set('promotionsOverviewSelectedTab'),
    setIsEditingFavoriteOperations: set('isEditingFavoriteOperations'),
    setHasGrantedAllRequiredPermissions: set('hasGrantedAllRequiredPermissions'),
    setWebViewSignatureCompleted: set('webViewSignatureCompleted'),
    setOperationsDrawerOpenFromDeeplink: set('operationsDrawerOpenFromDeeplink'),
    setMenuDrawerOpenFromDeeplink: set('menuDrawerOpenFromDeeplink'),
    setIsPreLoginLoaded: set('isPreLoginLoaded'),
    setServiceDrawerOpen(
      state,
      { payload }: PayloadAction<{ type: DrawerType; parameters?: ServiceDrawerParameters }>,
    ) {
      state.serviceDrawer.type = payload.type;
      state.serviceDrawer.parameters = payload.parameters;
      state.serviceDrawer.open = true;
    },
    setServiceDrawerClose(
      state,
      { payload }: PayloadAction<Partial<Omit<ServiceDrawer, 'type' | 'open'>> | undefined>,
    ) {
      state.serviceDrawer.open = false;
      state.serviceDrawer.isLastPauseResumeDrawerSuccess = payload?.isLastPauseResumeDrawerSuccess;
      state.serviceDrawer.isLastActivationDrawerSuccess = payload?.isLastActivationDrawerSuccess;
      if (payload?.parameters) state.serviceDrawer.parameters = payload.parameters;
    },
    setUnreadMessagesCount: set('unreadMessagesCount'),
    setSelectedPlanIndex: set('selectedPlanIndex'),
  },
  extraReducers: (builder) =>
    // Nobody waits for what a session that is over still has under way.
    builder.addCase(userSlice.actions.setLogged, (state, { payload }) => {
      if (!payload) state.loaders = {};
    }),
  selectors: {
    getFeedback: (state) => state,
    getApiError: (state) => state.apiError,
    getIsLoadingApi: (state) => Object.keys(state.loaders).length > 0,
    getLoaderTypeApi: (state): LoaderType =>
      Object.values(state.loaders).includes('raised') ? 'raised' : 'transparent',
    getIsPermissionsDrawerOpen: (state) => state.permissionsDrawerOpen,
    getSessionDrawerState: (state) => state.sessionDrawerState,
    getWebViewOpen: (state) => state.webViewOpen,
    getTimeLeftSessionTimeout: (state) => state.timeLeftSessionTimeout,
    getCardAndAccountsOverviewSelectedTab: (state) => state.cardAndAccountsOverviewSelectedTab,
    getPromotionsOverviewSelectedTab: (state) => state.promotionsOverviewSelectedTab,
    getHomeTabSelectedIndex: (state) => state.homeTabSelectedIndex,
    getIsEditingFavoriteOperations: (state) => state.isEditingFavoriteOperations,
    getHasGrantedAllRequiredPermissions: (state) => state.hasGrantedAllRequiredPermissions,
    getWebViewSignatureCompleted: (state) => state.webViewSignatureCompleted,
    getOperationsDrawerOpenFromDeeplink: (state) => state.operationsDrawerOpenFromDeeplink,
    getMenuDrawerOpenFromDeeplink: (state) => state.menuDrawerOpenFromDeeplink,
    getServiceDrawer: (state) => state.serviceDrawer,
    getIsPreLoginLoaded: (state) => state.isPreLoginLoaded,
    getUnreadMessagesCount: (state) => state.unreadMessagesCount,
    getSelectedPlanIndex: (state) => state.selectedPlanIndex,
  },
});

export const feedbackSlice = slice;
export const feedbackSelectors = slice.selectors;
