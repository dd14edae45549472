import { OverviewSmallCard } from '../../Components/OverviewSmallCard';
import { ZynSmallCard } from '../../Components/ZynSmallCard';
import { ZynProductOndevaPack } from '../../Containers/Insurance/PolicyDetail/ZynProductOndevaPack';
import { noProduct } from '../../Containers/Products/genericProducts';
import type { GenericProduct, ProductLoanState } from '../../Containers/Products/genericProducts';
import { ProductCard } from '../../Containers/Products/ProductCard/ProductCard';
import type { OndevaDetails } from '../../Models/insurance';
import type { StatoPratica } from '../../Models/loans';
import type {
  CreditCardStatusDeliveryUiStatus,
  ProductBankAccountState,
  ProductCreditDebitCardState,
  RevolvingAccount,
} from '../../Models/products';
import { Example } from '../Example';

const press = () => {};

function account(state: ProductBankAccountState, type: 'C_COR' | 'C_DEP' = 'C_COR'): GenericProduct {
  const product = { ...noProduct, iban: 'IT60X0542811101000000123456', availableBalance: 612_437 };
  return { type, id: state, state, product: state === 'INACTIVE' ? noProduct : product };
}

interface CreditCard {
  state: ProductCreditDebitCardState;
  brand?: string;
  delivery?: CreditCardStatusDeliveryUiStatus;
  renewed?: boolean;
}

function creditCard({ state, brand = 'M', delivery, renewed }: CreditCard): GenericProduct {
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

const debitCard = (state: ProductCreditDebitCardState): GenericProduct => ({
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
  products: [title: string, product: GenericProduct][];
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
        onLinkPress={press}
        onInfoPress={press}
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
        ['state being asked', { ...creditCard({ state: 'ACTIVE' }), setting: undefined } as GenericProduct],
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

const line = (reference?: string): RevolvingAccount => ({
  ...noProduct,
  availableAmount: '214500',
  maxAvailableAmount: 300_000,
  expirationDate: Date.UTC(2029, 4, 31),
  contGener: { reference, cardDescription: 'CARTA NEGOZIO BELLAVISTA' },
});

const statoPratica: StatoPratica = {
  deze: 742_310,
  insegna: 'Filiale di Como',
  dataScadenza: { time: Date.UTC(2026, 1, 5) },
  dataUltScadenza: { time: Date.UTC(2029, 1, 5) },
  statoClassico: { tan: 7.9, importoMensile: 21_480, descrizionePosizione: 'IN CORSO' },
};

const rate = { scadenzaRiferimento: { time: Date.UTC(2026, 1, 5) }, composizioneRata: { totale: 8_000 } };

const loan = (state: ProductLoanState, known?: StatoPratica): GenericProduct => ({
  type: 'PP',
  id: state,
  state,
  statoPratica: known,
  product: { ...noProduct, fundedAmount: 1_200_000 },
});

const loans: Examples['products'] = [
  ['personal loan', loan('ACTIVE', statoPratica)],
  ['personal loan before its details', loan('ACTIVE')],
  ['credit line', { type: 'LC', id: 'LC', product: line() }],
  ['revolving credit', { type: 'CR', id: 'CR', state: 'IN_PROGRESS', product: line() }],
  [
    'salary-backed loan',
    {
      type: 'CQS',
      id: 'CQS',
      statoPratica,
      product: { ...noProduct, grossAmount: 1_800_000, activationDate: Date.UTC(2024, 2, 1) },
    },
  ],
  ['privative line', { type: 'LCP', id: 'LCP', state: 'ACTIVE', product: line() }],
  ['Trivex line', { type: 'VQ', id: 'VQ', state: 'ACTIVE', rate, product: line('LQZ') }],
];

export const LoanCardPage = () => (
  <>
    <Cards
      products={[
        ...loans,
        ['closed', loan('CLOSED', statoPratica)],
        ['sold', loan('SOLD')],
        ['to ask for', loan('INACTIVE')],
        ['blocked Trivex line', { type: 'VQ', id: 'VQ', state: 'BLOCKED', product: line() }],
      ]}
    />
    <Cards small products={loans} />
  </>
);

const details: OndevaDetails = {
  allCoverages: [
    { coverage: 'DG01', price: 'Base', priceCost: 5, actualDescription: '' },
    { coverage: 'DG06', price: 'Medio', priceCost: 7.5, actualDescription: '' },
  ],
  monthlyPriceValue: 1_250,
  infoPolicy: { startStandbyDate: Date.UTC(2026, 2, 31) },
  service: { ondevaPolicy: null },
};

const policy = (status: string, known?: OndevaDetails): GenericProduct => ({
  type: 'POLIZ_LIB',
  id: status,
  details: known,
  product: { dossierNumber: '00012345678', status },
});

const insurance = (state: 'ACTIVE' | 'EXPIRED'): GenericProduct => ({
  type: 'ASS',
  id: state,
  state,
  product: { procedureType: 'carta', insuranceCode: '412', product: 'Carta Oro', validityExpiryDate: '20270131' },
});

export const InsuranceCardPage = () => (
  <>
    <Cards
      products={[
        ['policy', policy('OK', details)],
        ['policy before its details', policy('OK')],
        ['unpaid', policy('OK', { ...details, unresolvedReasonType: 'ALTRO', paymentList: { titleList: [{}] } })],
        ['about to end', policy('IND', details)],
        ['stand by', policy('STB', details)],
        ['ended', policy('CLO', details)],
        ['insurance', insurance('ACTIVE')],
        ['expired insurance', insurance('EXPIRED')],
        [
          'requested',
          {
            type: 'REQUEST_IN_PROGRESS',
            id: '',
            product: { summary: 'Conto Corrente con Tolvena', productType: 'C_COR' },
          },
        ],
      ]}
    />
    <Cards
      small
      products={[
        ['policy', policy('OK', details)],
        ['insurance', insurance('ACTIVE')],
      ]}
    />
  </>
);

export const ShortcutPage = () => (
  <>
    <Example title="row of shortcuts">
      <OverviewSmallCard
        operations={[
          { title: 'Rimborsi e rate', icon: 'icon-zyner-rimborsi-e-rate' },
          { title: 'Estratto conto e Documenti', icon: 'icon-documenti-green' },
        ]}
      />
    </Example>
    <Example title="the first one stands out">
      <OverviewSmallCard
        alternateTypes
        operations={[{ title: 'Riattiva polizza', icon: 'icon-zyner-emergenzacovidwhite' }, { title: 'Sinistro' }]}
      />
    </Example>
    <Example title="coverage">
      <ZynSmallCard
        iconName="icon-zyner-assicurazionecasa"
        textFirstLine="Contenuto"
        textSecondLine="della casa"
        ondeva={{ price: 'Medio', priceCost: 7.5 }}
      />
    </Example>
    <Example title="coverage about to end">
      <ZynProductOndevaPack
        title="Infortuni"
        coverage="Medio - 4,50 € al mese"
        endDate={Date.UTC(2027, 2, 31)}
        onPressDetail={press}
        onProductNamePress={press}
        onSettingsIconPress={press}
      />
    </Example>
    <Example title="coverage that can't be chosen">
      <ZynSmallCard
        unselectable
        iconName="icon-zyner-assicurazionefamiglia"
        textFirstLine="RC Famiglia"
        textSecondLine="Non selezionabile"
      />
    </Example>
  </>
);
