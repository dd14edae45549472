import { createAction, createSlice } from '@reduxjs/toolkit';
import type { PayloadAction } from '@reduxjs/toolkit';
import { REMEMBER_REHYDRATED } from 'redux-remember';

export const MAX_FAVORITE_OPERATIONS = 6;

interface TrackingDVRequestStatus {
  identificationKey?: string | null;
  /** Tells apart the requests under one key. */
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

/** Survives a restart. What an older build stored may lack the newer fields. */
interface CachedDataState {
  showBalanceOnCards: boolean;
  showBalanceOnTrivex: boolean;
  /** Route names by customer and agreement. */
  userFavoriteOperations?: Record<string, string[]>;
  showSustainableLifestyleIntroCarousel?: Record<string, boolean>;
  trackingDVRequestsStatus?: Record<string, FollowUp>;
  /** One list for the device. */
  userPinnedMessages?: string[];
}

const initialState: CachedDataState = { showBalanceOnCards: true, showBalanceOnTrivex: true };

const none: never[] = [];

const rehydrated = createAction<{ cachedData?: CachedDataState }>(REMEMBER_REHYDRATED);

export const favoritesKey = (customerIdentifier?: string | null, agreement?: string | null) =>
  `${customerIdentifier ?? ''}${agreement ?? ''}`;

type FollowUpUpdate = { customerIdentifier: string } & (
  { shouldShowBanner: false } | { reset: true } | { requestsStatus: TrackingDVRequestStatus[] }
);

/** Takes over what the bank says now; gives whether a request is new. */
function merge(followUp: FollowUp, given: TrackingDVRequestStatus[]): boolean {
  let grown = false;
  const known = [...followUp.requestsStatus];
  for (const now of given) {
    const before = known.find(
      (one) => one.identificationKey === now.identificationKey && one.requestId === now.requestId,
    );
    if (!before) {
      followUp.requestsStatus.push(now);
      grown = true;
      continue;
    }
    const news = now.updateNumber - before.updateNumber;
    if (news > 0) {
      before.updateNumber = now.updateNumber;
      before.unseenUpdateNumber = Math.max(before.unseenUpdateNumber, 0) + news;
      before.updateRead = false;
    }
    before.closed = now.closed;
  }
  return grown;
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
        if (merge(followUp, payload.requestsStatus)) followUp.shouldShowBanner = true;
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
      // A stored entry that is no record is as good as none.
      cachedData && typeof cachedData === 'object' ? cachedData : state,
    ),
  selectors: {
    getShowBalanceOnCards: (state) => state.showBalanceOnCards,
    getShowBalanceOnTrivex: (state) => state.showBalanceOnTrivex,
    getFavoritesOf: (state, key: string): string[] => state.userFavoriteOperations?.[key] ?? none,
    getUserPinnedMessages: (state) => state.userPinnedMessages,
    getIsLifestyleIntroDue: (state, customerIdentifier: string) =>
      state.showSustainableLifestyleIntroCarousel?.[customerIdentifier] ?? true,
    getTrackingDVRequestsStatus: (state) => state.trackingDVRequestsStatus,
  },
});

export const cachedDataSelectors = cachedDataSlice.selectors;
