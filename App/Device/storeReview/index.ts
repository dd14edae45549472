import * as StoreReview from 'expo-store-review';

/** Asks for stars in the app shop, where the phone offers that and thinks it is time. */
export async function askForReview(): Promise<void> {
  if (await StoreReview.isAvailableAsync()) await StoreReview.requestReview();
}
