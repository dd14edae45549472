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

/** Shown by the push SDK itself. */
const isInAppMessage = (message: PushMessage) => has(message, 'com.urbanairship.in_app');

/** Opens something when it is touched. */
const isTriggerWithActions = (message: PushMessage) => has(message, 'com.urbanairship.actions', '^d', '^u');

const isRatingAppMessage = ({ extras }: PushMessage) => extras?.ratingApp === 'true';

/** Title and text come in three places; the drawer reads one. */
function openPush(message: PushMessage): void {
  const { extras = {}, title, alert } = message;
  const a4stitle = extras['com.urbanairship.title'] || extras.a4stitle || title;
  const a4scontent = extras['com.urbanairship.push.ALERT'] || extras.a4scontent || alert;
  store.dispatch(actions.setPushNotification({ ...message, extras: { ...extras, a4stitle, a4scontent } }));
}

/** The app shows the message itself from now on: it leaves the phone's list. */
export function takeOverPush({ notificationId }: PushMessage): void {
  store.dispatch(actions.unsetPushNotification());
  if (!notificationId) return;
  removeNotification(notificationId).catch((error) => writeLog('ERROR', 'Push: a notification stays listed', error));
}

const notice = sharedValue<PushMessage | null>(null);

/** What the phone shows of such a message while the app is open. */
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

/** From now on this phone gets the customer's messages, and nobody else's. */
export async function registerForPush(ndg: string): Promise<void> {
  if ((await getNamedUser()) !== ndg) {
    // What the one before has not touched is nobody's business now.
    closePushNotice();
    await setNamedUser(ndg);
    announceInbox();
  }
  allowNotifications().catch((error) => writeLog('ERROR', 'Push: the phone does not ask', error));
  const { idfv, deviceInfo } = deviceRecord();
  writeLog('INFO', `RootScreen: Register for push notification ${idfv}`);
  // These have a push service of their own, and the bank's messages take another way to them.
  const isHuawei = /^huawei$/i.test(String(deviceInfo?.DeviceManufacturer));
  await sendReport('push', { channelId: idfv, namedUser: ndg, tags: isHuawei ? ['huawei_device'] : [] });
}

const PAUSE = 2000;

/** Messages come from the sandbox while somebody looks at the app. Gives what ends it. */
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
        // A sandbox that is away may come back; who answers something else is none.
        if (!isBankFailure(error)) clearInterval(timer);
      })
      .finally(() => (asking = false));
  }, PAUSE);
  return () => clearInterval(timer);
}
