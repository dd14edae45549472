import type { ContoType, GenericProduct } from '../genericProducts';
import { lastDigits, toCents } from './face';
import type { Dot, Face, Fact } from './face';
import { texts } from './texts';

const looks = {
  C_COR: { name: texts.account.current, icon: 'icon-zyner-contocorrente' },
  C_DEP: { name: texts.account.deposit, icon: 'icon-zyner-contodeposito' },
} as const;

const dots: Record<string, Dot> = {
  REQUEST_IN_PROGRESS: { text: 'Richiesta in corso', variant: 'temporary' },
  CLOSED: { text: 'Chiuso', variant: 'paused' },
};

export function accountFace({ type, product, state }: GenericProduct<ContoType>, small: boolean): Face {
  const { iban, availableBalance } = product;
  const isActive = state === 'ACTIVE';
  const isThere = isActive || state === 'CLOSED';
  const balance: Fact = { label: texts.balance, cents: toCents(availableBalance), big: true, hiddenWith: 'cards' };
  return {
    ...looks[type],
    ending: lastDigits(iban),
    rows: [
      isActive ? [balance] : [],
      iban && isThere && !small ? [{ label: texts.account.iban, text: iban, long: true, silent: true }] : [],
    ],
    state: small ? undefined : dots[state ?? ''],
    stateTitle: state === 'CLOSED' ? texts.state : undefined,
    disabled: state === 'CLOSED' || state === 'INACTIVE' || state === 'REQUEST_IN_PROGRESS',
    arrow: !small && isThere,
    settings: !small && isThere,
  };
}
