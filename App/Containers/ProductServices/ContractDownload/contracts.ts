import type { ServiceKey } from '../../../Utils/productCatalog';
import { texts } from './texts';

interface Contract {
  title: string;
  /** The product's name in analytics. */
  product: string;
  /** The contract is hidden if the bank has switched this service off. */
  service?: ServiceKey;
}

export const contracts = {
  CONTO_CORRENTE: { title: texts.contoCorrente, product: 'Conto corrente' },
  CONTO_DEPOSITO: { title: texts.contoDeposito, product: 'Conto deposito' },
  /** A debit card has no contract of its own: its account's contract is downloaded. */
  DEBIT_CARD: { title: texts.cartaDebito, product: 'Carta di debito' },
  LOAN: { title: texts.prestitoPersonale, product: 'Prestito personale', service: 'PP_CONTRATTO' },
  CREDIT_CARD: { title: texts.cartaCredito, product: 'Carta di credito', service: 'CA_CONTRATTO' },
  CQS: { title: texts.cqs, product: 'Cessione del quinto', service: 'CQS_CONTRATTO' },
  ROTATIVE_CREDIT: { title: texts.creditoRotativo, product: 'Credito rotativo', service: 'CR_CONTRATTO' },
  INSURANCE: { title: texts.insurance, product: 'Assicurazione' },
  LCP: { title: texts.lcp, product: 'Linea di credito privativa', service: 'LCP_CONTRATTO' },
  VQ: { title: texts.trivex, product: 'Trivex', service: 'VQ_CONTRATTO' },
} satisfies Record<string, Contract>;

export type ContractType = keyof typeof contracts;

/** Contracts kept by the digital bank. The older servlets keep all others. */
export type DigitalContractType = 'CONTO_CORRENTE' | 'CONTO_DEPOSITO' | 'DEBIT_CARD';

export const isDigital = (type: ContractType): type is DigitalContractType =>
  type === 'CONTO_CORRENTE' || type === 'CONTO_DEPOSITO' || type === 'DEBIT_CARD';
