import { productScreens } from '../productPages';
import { smsRoutes } from '../routes';
import { NotificationSms } from './NotificationSms';
import { smsPages } from './smsPages';

export const screens = productScreens(smsRoutes, smsPages, NotificationSms);
