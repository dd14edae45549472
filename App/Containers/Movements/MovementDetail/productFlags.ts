import type { IdProduct } from '../../../Models/products';
import type { PageName } from '../../../Services/tracking';

/** The product that a movement belongs to: callers set one of these flags. */
interface ProductFlags {
  conto?: boolean;
  loan?: boolean;
  contoDeposito?: boolean;
  creditLine?: boolean;
  rotativeCredit?: boolean;
  trivex?: boolean;
  privativeCreditLine?: boolean;
  carta?: boolean;
}

interface Product {
  type: IdProduct;
  page: PageName;
}

/** The order matters: if several flags are set, `productOf` returns the first of these products. */
const products: Record<keyof ProductFlags, Product> = {
  conto: { type: 'C_COR', page: 'homebanking.prodotti.contoCorrente.listaMovimenti.dettaglioMovimento' },
  loan: { type: 'PP', page: 'homebanking.prodotti.prestitoPersonale.listaMovimenti.dettaglioMovimento' },
  contoDeposito: { type: 'C_DEP', page: 'homebanking.prodotti.contoDeposito.listaMovimenti.dettaglioMovimento' },
  creditLine: { type: 'LC', page: 'homebanking.prodotti.lineaDiCredito.listaMovimenti.dettaglioMovimento' },
  rotativeCredit: { type: 'CR', page: 'homebanking.prodotti.creditoRotativo.listaMovimenti.dettaglioMovimento' },
  trivex: { type: 'VQ', page: 'homebanking.prodotti.trivex.listaMovimenti.dettaglioMovimento' },
  privativeCreditLine: { type: 'LCP', page: 'homebanking.prodotti.lcp.listaMovimenti.dettaglioMovimento' },
  carta: { type: 'CA', page: 'homebanking.prodotti.cartaDiCredito.listaMovimenti.dettaglioMovimento' },
};

const flags = Object.keys(products) as (keyof ProductFlags)[];

export function productOf(props: ProductFlags): Product | undefined {
  const flag = flags.find((name) => props[name]);
  return flag && products[flag];
}

export const flagsOf = (type: IdProduct): ProductFlags =>
  Object.fromEntries(flags.filter((name) => products[name].type === type).map((name) => [name, true]));

export type { ProductFlags };
