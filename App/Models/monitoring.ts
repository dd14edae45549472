/** Tells the bank's monitoring which step of which operation a call is. Prepare and execute share one `uuid`. */
export interface MonitoringTag {
  uuid: string;
  productName?: string;
  serviceName?: string;
  subServiceName?: string;
  operationDetail?: string;
}
