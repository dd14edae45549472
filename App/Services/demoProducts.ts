import type { ChannelResponse } from '../Models/bank';
import type { DebitCard, Dossier, RevolvingAccount } from '../Models/products';
import type { ListedProducts } from '../Utils/productList';

const YEAR = 365 * 86_400_000;
const opened = Date.UTC(2023, 4, 15);

const iban = 'IT81S3605401600000000123456';

const dossier = (dossierNumber: string, dossierPosition = 'OK') =>
  ({
    customerIdentifier: '10000001',
    agreement: '100',
    dossierNumber,
    dossierNumber_enc: dossierNumber,
    dossierPosition,
    holder: 'ANNA DIMOSTRAZIONE',
    ownership: 'CLT',
    activationDate: opened,
    positionDate: opened,
  }) satisfies Dossier;

const newCard: DebitCard = {
  dossierNumber: '200000000002',
  amount: 0,
  expirationDate: 1230,
  reference: 'DEB',
  status: 'W',
  cardId: '300000000001',
  maskedPan: '**** **** **** 4821',
};

const line = (dossierNumber: string, given: Partial<RevolvingAccount>): RevolvingAccount => ({
  ...dossier(dossierNumber),
  iban,
  blockReason: '00',
  expirationDate: opened + 20 * YEAR,
  maxAvailableAmount: 300_000,
  availableAmount: 214_500,
  totalAmount: 85_500,
  monthlyAmount: 9_000,
  installment: 9_000,
  revolvingCard: [],
  ...given,
});

export const demoProducts: ChannelResponse<{ customerProductsLight: ListedProducts[] }> = {
  data: {
    customerProductsLight: [
      {
        bankAccountLight: [
          {
            ...dossier('200000000001'),
            productType: 'CC',
            iban,
            iban_enc: iban,
            balancingItem: 348_260,
            availableBalance: 348_260,
            activeHoldersNumber: 1,
            dossierInstallmentNumber: '200000000003',
          },
        ],
        debitCardLight: [{ ...dossier('200000000002'), iban, debitCard: [newCard] }],
        revolvingAccountLight: [
          line('200000000003', { contGener: { reference: 'XBD', cardType: '000', cardDescription: 'TOLVENA' } }),
          line('200000000004', { contGener: { reference: 'LQZ', trivex: 'S', cardDescription: 'TRIVEX' } }),
        ],
      },
    ],
  },
};
