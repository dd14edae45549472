/** Sent with a request so that the bank's monitoring can group the steps of an operation by `uuid`. */
export interface MonitoringTag {
  uuid: string;
  productName?: string;
  serviceName?: string;
  subServiceName?: string;
  operationDetail?: string;
}
