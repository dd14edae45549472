import { createAction, createSlice } from '@reduxjs/toolkit';
import type { PayloadAction } from '@reduxjs/toolkit';
import { REMEMBER_REHYDRATED } from 'redux-remember';

export const MAX_FAVORITE_OPERATIONS = 6;

interface TrackingDVRequestStatus {
  identificationKey?: string | null;
  /** Several requests can have the same `identificationKey`; `requestId` distinguishes them. */
  requestId?: string | number | null;
  updateNumber: number;
  unseenUpdateNumber: number;
  updateRead: boolean;
  closed: boolean;
}

interface FollowUp {
  requestsStatus: TrackingDVRequestStatus[];
  firstInsert: boolean;
  shouldShowBanner: boolean;
}

/** Data saved on the phone. Older versions of the app saved fewer fields, so newer fields must be optional. */
interface CachedDataState {
  showBalanceOnCards: boolean;
  showBalanceOnTrivex: boolean;
  /** The customers' favourite operations as route names. `favoritesKey` makes a customer's key. */
  userFavoriteOperations?: Record<string, string[]>;
  showSustainableLifestyleIntroCarousel?: Record<string, boolean>;
  trackingDVRequestsStatus?: Record<string, FollowUp>;
  /** Identifiers of pinned inbox messages. All customers of the phone share this list. */
  userPinnedMessages?: string[];
}

const initialState: CachedDataState = { showBalanceOnCards: true, showBalanceOnTrivex: true };

const emptyList: never[] = [];

const rehydrated = createAction<{ cachedData?: CachedDataState }>(REMEMBER_REHYDRATED);

export const favoritesKey = (customerIdentifier?: string | null, agreement?: string | null) =>
  `${customerIdentifier ?? ''}${agreement ?? ''}`;

type FollowUpUpdate = { customerIdentifier: string } & (
  { shouldShowBanner: false } | { reset: true } | { requestsStatus: TrackingDVRequestStatus[] }
);

/** Updates the saved request statuses with the bank's current ones. Returns true if there is a new request. */
function mergeStatuses(followUp: FollowUp, current: TrackingDVRequestStatus[]): boolean {
  let hasNewRequest = false;
  const saved = [...followUp.requestsStatus];
  for (const request of current) {
    const savedRequest = saved.find(
      (one) => one.identificationKey === request.identificationKey && one.requestId === request.requestId,
    );
    if (!savedRequest) {
      followUp.requestsStatus.push(request);
      hasNewRequest = true;
      continue;
    }
    const newUpdates = request.updateNumber - savedRequest.updateNumber;
    if (newUpdates > 0) {
      savedRequest.updateNumber = request.updateNumber;
      savedRequest.unseenUpdateNumber = Math.max(savedRequest.unseenUpdateNumber, 0) + newUpdates;
      savedRequest.updateRead = false;
    }
    savedRequest.closed = request.closed;
  }
  return hasNewRequest;
}

export const cachedDataSlice = createSlice({
  name: 'cached-data',
  reducerPath: 'cachedData',
  initialState,
  reducers: {
    setShowBalanceOnCards(state, { payload }: PayloadAction<boolean>) {
      state.showBalanceOnCards = payload;
    },
    setShowBalanceOnTrivex(state, { payload }: PayloadAction<boolean>) {
      state.showBalanceOnTrivex = payload;
    },
    setUserFavoriteOperations(
      state,
      { payload }: PayloadAction<{ customerIdentifier: string; agreement?: string; favoriteOperations: string[] }>,
    ) {
      (state.userFavoriteOperations ??= {})[favoritesKey(payload.customerIdentifier, payload.agreement)] =
        payload.favoriteOperations.slice(0, MAX_FAVORITE_OPERATIONS);
    },
    setUserPinnedMessages(state, { payload }: PayloadAction<{ pinnedMessages: string[] }>) {
      state.userPinnedMessages = payload.pinnedMessages;
    },
    setShowSustainableLifestyleIntroCarousel(
      state,
      { payload }: PayloadAction<{ customerIdentifier: string; isActive: boolean }>,
    ) {
      (state.showSustainableLifestyleIntroCarousel ??= {})[payload.customerIdentifier] = payload.isActive;
    },
    setTrackingDVRequestsStatus(state, { payload }: PayloadAction<FollowUpUpdate>) {
      const followUp = state.trackingDVRequestsStatus?.[payload.customerIdentifier];
      if ('shouldShowBanner' in payload) {
        if (followUp) followUp.shouldShowBanner = false;
      } else if ('reset' in payload) {
        for (const status of followUp?.requestsStatus ?? []) {
          status.unseenUpdateNumber = 0;
          status.updateRead = true;
        }
      } else if (followUp) {
        followUp.firstInsert = false;
        if (mergeStatuses(followUp, payload.requestsStatus)) followUp.shouldShowBanner = true;
      } else {
        (state.trackingDVRequestsStatus ??= {})[payload.customerIdentifier] = {
          requestsStatus: payload.requestsStatus,
          firstInsert: true,
          shouldShowBanner: true,
        };
      }
    },
  },
  extraReducers: (builder) =>
    builder.addCase(rehydrated, (state, { payload: { cachedData } }) =>
      // Ignore saved data that isn't an object: the storage may be damaged.
      cachedData && typeof cachedData === 'object' ? cachedData : state,
    ),
  selectors: {
    getShowBalanceOnCards: (state) => state.showBalanceOnCards,
    getShowBalanceOnTrivex: (state) => state.showBalanceOnTrivex,
    getFavoritesOf: (state, key: string): string[] => state.userFavoriteOperations?.[key] ?? emptyList,
    getUserPinnedMessages: (state) => state.userPinnedMessages,
    getIsLifestyleIntroDue: (state, customerIdentifier: string) =>
      state.showSustainableLifestyleIntroCarousel?.[customerIdentifier] ?? true,
    getTrackingDVRequestsStatus: (state) => state.trackingDVRequestsStatus,
  },
});

export const cachedDataSelectors = cachedDataSlice.selectors;
