import type { DeviceRecord } from '../../Models/device';
import type { MonitoringTag } from '../../Models/monitoring';
import { store } from '../../Store';
import { editionVersion, isTrivexApp } from '../../Utils/settings';

export type Headers = Record<string, string>;

/** The phone's identifiers and device data. Empty until the app has collected them after its start. */
export const deviceRecord = (): DeviceRecord => store.getState().user.deviceInfo ?? {};

/** The bank recognises the Trivex edition by a version prefix: "QZT_" on service calls, "QZS_" on log records. */
const appVersion = (trivexPrefix = 'QZT_') =>
  (isTrivexApp() ? trivexPrefix : '') + (deviceRecord().appVersion ?? editionVersion);

export const channelHeaders = (requestId: string, trivexPrefix?: string): Headers => ({
  'X-TechnicalDataCall-RequestId': requestId,
  'X-TechnicalDataCall-CallerReference': 'BD-HB',
  'Cache-control': 'no-cache no-store',
  Expires: '0',
  Pragma: 'no-cache',
  'X-Channel': 'App',
  'X-AppVersion': appVersion(trivexPrefix),
  'X-RivedoSdkData': deviceRecord().rivedoSdkData ?? '',
  'X-Device-Identifier': deviceRecord().hashedDeviceIdentifier ?? '',
  Accept: '*/*',
});

export const servletHeaders = (requestId: string): Headers => ({
  'Content-Type': 'application/x-www-form-urlencoded',
  'X-TechnicalDataCall-RequestId': requestId,
  'X-TechnicalDataCall-CallerReference': 'BAU-HB',
  'X-Channel': 'App',
  'X-AppVersion': appVersion(),
  Accept: '*/*',
});

export function monitoringHeaders(tag?: MonitoringTag): Headers {
  if (!tag) return {};
  return {
    'X-monitoring-uuid': tag.uuid,
    'X-monitoring-product-id': tag.productName ?? '',
    'X-monitoring-service-id': tag.serviceName ?? '',
    'X-monitoring-sub-service-id': tag.subServiceName ?? '',
    ...(tag.operationDetail && { 'X-OperationDetail': tag.operationDetail }),
  };
}
