import type { MonitoringTag } from '../Models/monitoring';
import { createGUID } from '../Utils/identifiers';
import { products } from './monitoringNames';
import type { Service } from './monitoringNames';

type Products = typeof products;
type ServiceOf<Product extends keyof Products> = keyof Products[Product]['services'] & string;

type Step<Entry> = Entry extends readonly [string, infer Steps, ...unknown[]] ? keyof Steps & string : never;
/** A detail that the bank has a name for, or any other text as it is. */
type Detail<Entry> = Entry extends readonly [string, object, infer Details]
  ? (keyof Details & string) | (string & {})
  : string;

const table: Record<string, { name: string; services: Record<string, Service> }> = products;

/**
 * Marks the calls of one business operation, so that the bank can follow it from its first step to its last. A service's
 * file makes one, `const transfer = monitor('HB_CONTO_CORRENTE', 'bonifico_sepa')`, and its calls take the option
 * `monitoring`: `transfer.first('prepare_new')`, then `transfer.next('execute_new')`.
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
    /** Starts an operation. */
    first(step: Step<Entry>, detail?: Detail<Entry>): MonitoringTag {
      uuid = createGUID();
      return next(step, detail);
    },
    /** Belongs to the operation that `first` started. */
    next,
  };
}
