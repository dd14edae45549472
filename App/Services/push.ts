import { AppState } from 'react-native';
import { allowNotifications, removeNotification } from '../Device/notifications';
import { getNamedUser, setNamedUser } from '../Device/push';
import { isBankFailure } from '../Models/bank';
import type { PushMessage } from '../Models/push';
import { actions, store } from '../Store';
import { isTrivexApp, settings } from '../Utils/settings';
import { sharedValue } from '../Utils/sharedValue';
import { deviceRecord } from './Http/headers';
import { fetchPushes, sendReport } from './Http/sandbox';
import { announceInbox } from './inbox';
import { writeLog } from './logging';

const has = ({ extras = {} }: PushMessage, ...names: string[]) => names.some((name) => !!extras[name]);

/** A push message that is meant to be shown inside the app. */
const isInAppMessage = (message: PushMessage) => has(message, 'com.urbanairship.in_app');

/** A push message that opens something when the customer taps it. */
const isTriggerWithActions = (message: PushMessage) => has(message, 'com.urbanairship.actions', '^d', '^u');

const isRatingAppMessage = ({ extras }: PushMessage) => extras?.ratingApp === 'true';

/** Push messages have their title and text in one of three places. Copies them to the fields that the drawer reads. */
function openPush(message: PushMessage): void {
  const { extras = {}, title, alert } = message;
  const a4stitle = extras['com.urbanairship.title'] || extras.a4stitle || title;
  const a4scontent = extras['com.urbanairship.push.ALERT'] || extras.a4scontent || alert;
  store.dispatch(actions.setPushNotification({ ...message, extras: { ...extras, a4stitle, a4scontent } }));
}

/** Removes a message from the phone's notifications, because the app itself shows the message now. */
export function takeOverPush({ notificationId }: PushMessage): void {
  store.dispatch(actions.unsetPushNotification());
  if (!notificationId) return;
  removeNotification(notificationId).catch((error) => writeLog('ERROR', 'Push: a notification stays listed', error));
}

const notice = sharedValue<PushMessage | null>(null);

export const usePushNotice = notice.useValue;

export const closePushNotice = (): void => notice.set(null);

const askForReview = () => import('../Device/storeReview').then((shop) => shop.askForReview());

export function receivePush(message: PushMessage): void {
  writeLog('INFO', 'RootScreen: PushReceived for push ');
  if (isRatingAppMessage(message)) {
    if (!isTrivexApp()) askForReview().catch((error) => writeLog('ERROR', 'InAppReview: error ', error));
  } else if (isInAppMessage(message) || isTriggerWithActions(message)) {
    notice.set(message);
  } else {
    openPush(message);
  }
}

/** Registers this phone for the customer's push messages. It no longer gets those for the previous customer. */
export async function registerForPush(ndg: string): Promise<void> {
  if ((await getNamedUser()) !== ndg) {
    // Close a push notice that was meant for the previous customer.
    closePushNotice();
    await setNamedUser(ndg);
    announceInbox();
  }
  allowNotifications().catch((error) => writeLog('ERROR', 'Push: the phone does not ask', error));
  const { idfv, deviceInfo } = deviceRecord();
  writeLog('INFO', `RootScreen: Register for push notification ${idfv}`);
  // Huawei phones have a push service of their own, so the bank reaches them in another way.
  const isHuawei = /^huawei$/i.test(String(deviceInfo?.DeviceManufacturer));
  await sendReport('push', { channelId: idfv, namedUser: ndg, tags: isHuawei ? ['huawei_device'] : [] });
}

const POLL_INTERVAL = 2000;

/** Fetches push messages from the sandbox while the app is in the foreground. Returns the function that stops this. */
export function startPush(): () => void {
  if (!settings.sandboxURL) return () => {};
  let seen: number | undefined;
  let asking = false;

  async function ask(): Promise<void> {
    const { count, messages } = await fetchPushes(seen);
    seen = count;
    if (messages.length === 0) return;
    announceInbox();
    const user = await getNamedUser();
    for (const { ndg, ...message } of messages) if (!ndg || ndg === user) receivePush(message);
  }

  const timer = setInterval(() => {
    if (asking || AppState.currentState === 'background') return;
    asking = true;
    void ask()
      .catch((error) => {
        // Keep asking if the sandbox doesn't answer: it may come back. Stop if the answer isn't the sandbox's.
        if (!isBankFailure(error)) clearInterval(timer);
      })
      .finally(() => (asking = false));
  }, POLL_INTERVAL);
  return () => clearInterval(timer);
}
