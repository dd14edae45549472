import type { ShownProduct } from '../../Containers/Products/Cards/faces';
import { ProductCard } from '../../Containers/Products/Cards/ProductCard';
import { noProduct } from '../../Containers/Products/genericProducts';
import type {
  CreditCardStatusDeliveryUiStatus,
  ProductBankAccountState,
  ProductCreditDebitCardState,
  RevolvingAccount,
} from '../../Models/products';
import { Example } from '../Example';

const press = () => {};

function account(state: ProductBankAccountState, type: 'C_COR' | 'C_DEP' = 'C_COR'): ShownProduct {
  const product = { ...noProduct, iban: 'IT60X0542811101000000123456', availableBalance: 612_437 };
  return { type, id: state, state, product: state === 'INACTIVE' ? noProduct : product };
}

interface CreditCard {
  state: ProductCreditDebitCardState;
  brand?: string;
  delivery?: CreditCardStatusDeliveryUiStatus;
  renewed?: boolean;
}

function creditCard({ state, brand = 'M', delivery, renewed }: CreditCard): ShownProduct {
  const product: RevolvingAccount = {
    ...noProduct,
    availableAmount: '123456',
    expirationDate: Date.UTC(2027, 1, 28),
    contGener: { cardDescription: 'CARTA ORO', brand },
    revolvingCard: [{ internalIdentifier: { identifier: '************4821' } }],
    customAddedFields: { isCreditCardInRinnovo: renewed },
  };
  return { type: 'CA', id: state, state, delivery, setting: null, product: state === 'INACTIVE' ? noProduct : product };
}

const debitCard = (state: ProductCreditDebitCardState): ShownProduct => ({
  type: 'C_DEB',
  id: state,
  state,
  setting: null,
  account: 'IT60X0542811101000000123456',
  product: {
    ...noProduct,
    contGener: { cardDescription: 'Carta di debito Zynera' },
    debitCard: [{ maskedPan: '************7310' }],
  },
});

interface Examples {
  products: [title: string, product: ShownProduct][];
  small?: boolean;
}

const Cards = ({ products, small }: Examples) =>
  products.map(([title, product]) => (
    <Example key={title} title={small ? `${title}, small` : title}>
      <ProductCard
        product={product}
        smallCard={small}
        onProductNamePress={press}
        onSettingsIconPress={press}
        onChangeProductState={press}
        onButtonPress={press}
      />
    </Example>
  ));

export const AccountCardPage = () => (
  <>
    <Cards
      products={[
        ['current account', account('ACTIVE')],
        ['deposit account', account('ACTIVE', 'C_DEP')],
        ['closed', account('CLOSED')],
        ['requested', account('REQUEST_IN_PROGRESS')],
        ['to ask for', account('INACTIVE')],
      ]}
    />
    <Cards small products={[['current account', account('ACTIVE')]]} />
  </>
);

export const PaymentCardPage = () => (
  <>
    <Cards
      products={[
        ['credit card', creditCard({ state: 'ACTIVE' })],
        ['state being asked', { ...creditCard({ state: 'ACTIVE' }), setting: undefined } as ShownProduct],
        ['paused', creditCard({ state: 'PAUSED', brand: 'V' })],
        ['blocked', creditCard({ state: 'BLOCKED', brand: 'A' })],
        ['expired', creditCard({ state: 'EXPIRED', brand: 'C' })],
        ['to be activated', creditCard({ state: 'TO_BE_ACTIVATED', delivery: 'SPEDITA' })],
        ['renewed', creditCard({ state: 'ACTIVE', renewed: true, delivery: 'RICEVUTA' })],
        ['to ask for', creditCard({ state: 'INACTIVE' })],
        ['debit card', debitCard('ACTIVE')],
        ['debit card to be activated', debitCard('TO_BE_ACTIVATED')],
      ]}
    />
    <Cards
      small
      products={[
        ['credit card', creditCard({ state: 'ACTIVE' })],
        ['on its way', creditCard({ state: 'TO_BE_ACTIVATED', delivery: 'SPEDITA' })],
        ['arrived', creditCard({ state: 'TO_BE_ACTIVATED', delivery: 'RICEVUTA' })],
        ['renewed', creditCard({ state: 'ACTIVE', renewed: true, delivery: 'RICEVUTA' })],
        ['debit card', debitCard('ACTIVE')],
        ['debit card to be activated', debitCard('TO_BE_ACTIVATED')],
      ]}
    />
  </>
);
