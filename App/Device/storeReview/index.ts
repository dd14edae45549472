import * as StoreReview from 'expo-store-review';

/** Asks the customer to rate the app in the app store. The phone itself decides whether it shows the question. */
export async function askForReview(): Promise<void> {
  if (await StoreReview.isAvailableAsync()) await StoreReview.requestReview();
}
