import { productScreens } from '../productPages';
import { NotificationSms } from './NotificationSms';
import { smsPages } from './smsPages';

export const screens = productScreens(smsPages, NotificationSms);
