import type { MonitoringTag } from '../Models/monitoring';
import { createGUID } from '../Utils/identifiers';
import { products } from './monitoringNames';
import type { Service } from './monitoringNames';

type Products = typeof products;
type ServiceOf<Product extends keyof Products> = keyof Products[Product]['services'] & string;

type Step<Entry> = Entry extends readonly [string, infer Steps, ...unknown[]] ? keyof Steps & string : never;
/** The detail of a monitored step: a key of the service's table, or any other text, which is sent unchanged. */
type Detail<Entry> = Entry extends readonly [string, object, infer Details]
  ? (keyof Details & string) | (string & {})
  : string;

const table: Record<string, { name: string; services: Record<string, Service> }> = products;

/**
 * Labels the requests of one business operation, so that the bank's monitoring can follow it from the first step to the
 * last. A service's file declares `const transfer = monitor('HB_CONTO_CORRENTE', 'bonifico_sepa')`. Its requests pass
 * the option `monitoring`: `transfer.first('prepare_new')`, then `transfer.next('execute_new')`.
 */
export function monitor<Product extends keyof Products, Name extends ServiceOf<Product>>(product: Product, name: Name) {
  type Entry = Products[Product]['services'][Name];

  const [serviceName, steps, details] = table[product]?.services[name] ?? ['', {}];
  let uuid = createGUID();

  const next = (step: Step<Entry>, detail?: Detail<Entry>): MonitoringTag => ({
    uuid,
    productName: table[product]?.name,
    serviceName,
    subServiceName: steps[step],
    operationDetail: detail && (details?.[detail] ?? detail),
  });

  return {
    /** Labels an operation's first request, with a new identifier. */
    first(step: Step<Entry>, detail?: Detail<Entry>): MonitoringTag {
      uuid = createGUID();
      return next(step, detail);
    },
    /** Labels the later requests of the operation that `first` started, with the same identifier. */
    next,
  };
}
