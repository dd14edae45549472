import type { HomeParams } from '../App/Services/homeTabs';

/**
 * For each edition, which customer opens which screens in the accessibility test: the first one whose pattern matches
 * the screen's route. A screen without a match isn't part of the edition. `homes`: more tabs of the home to check with
 * this customer.
 */
export const customersByScreen: Record<
  'ZYNERA' | 'TRIVEX',
  [customer: string, screens: RegExp, homes?: HomeParams[]][]
> = {
  ZYNERA: [
    ['anna.neri', /Trivex/],
    ['carla.riva', /SupportScreenCA|CreditCardIssuing/],
    ['luca.ferri', /SupportScreenC_DEB|DebitCardIssuing/],
    ['giulia.conti', /DebitCard|EditLimits/],
    [
      'dario.luce',
      /CreditCard|CardLock|RataZynera|^NextRate|^NotificationSms|^EconomicConditions|PinRequest|TransactionDetails/,
    ],
    ['sara.galli', /Loan|CreditLine|Rotative|FifthOfSalary/, [{ goToTab: 'loan' }]],
    [
      'paolo.serra',
      /Insurance|Polizze|Ondeva|Sinistri|^BankAccountModify/,
      [{ goToTab: 'menu', menuScreen: 'INSURANCES' }],
    ],
    ['nadia.costa', /Doconomy|Lifestyle|Request|Richiest|ArchivioDocumenti/],
    ['irene.marini', /Message|Promotion|ZyneraClub/],
    ['alma.ricci', /Tolvena|Bicanto|Ulvesta/],
    ['nora.ferri', /F23|F24|Bollettino|PhoneRecharge/],
    ['lia.moretti', /^DirectCharges/],
    ['tina.fabbri', /^UserProfileEditToken$/],
    ['marta.serra', /^(UserProfile\w+|ThirdPart\w*|ChangeBankInfo)$/],
    [
      'bianca.sala',
      /./,
      [
        { goToTab: 'contiCards', initialSelectedTab: 0 },
        { goToTab: 'contiCards', initialSelectedTab: 1 },
        { goToTab: 'menu' },
        { goToTab: 'menu', menuScreen: 'PROMOTIONS' },
      ],
    ],
  ],
  TRIVEX: [
    [
      'anna.neri',
      /Trivex|Promotion|^(Home|UserProfile(?!BankAccount|EditToken)\w*|ChangePassword|Recovery|Assistenza|WebView|Deeplink.*)$/,
      [{ goToTab: 'loan' }, { goToTab: 'menu' }, { goToTab: 'menu', menuScreen: 'PROMOTIONS' }],
    ],
  ],
};

interface Opening {
  params?: object;
  /** The screen to open first. `press`: the button there that leads to the wanted screen. */
  from?: string;
  press?: RegExp;
}

/** How to open the screens that need parameters or a previous screen. `bank` is the bank's URL. */
export const waysTo = (bank: string): Record<string, Opening> => ({
  MessageCenterDetail: { from: 'MessageCenterScreen', press: /\d{4}$/ },
  TransactionDetails: { from: 'CreditCardTransactionHistory', press: /€/ },
  // The Bicanto page needs an account, so the test opens it through the deposit account's route.
  Bicanto: { from: 'DepositAccountBicanto' },
  TolvenaDetail: { params: { transaction: { description: 'Libreria', fundedAmount: 12_000, installmentsNumber: 6 } } },
  TolvenaInstallments: { from: 'TolvenaIndex', press: /Rateizza/ },
  BonificoDetail: { from: 'BonificiList', press: /€/ },
  BollettinoDetail: { from: 'BollettinoList', press: /€/ },
  PhoneRechargeDetail: { from: 'PhoneRechargeList', press: /€/ },
  F23F24Detail: { from: 'F23F24List', press: /€/ },
  EditLimits: { from: 'DebitCardLimit', press: /^Modifica/ },
  GirocontoDetail: { from: 'GirocontiList', press: /€/ },
  DirectChargesDetail: { from: 'DirectCharges', press: /\d{4}/ },
  ThirdPartAuthorizationDetail: { from: 'ThirdPartAuthorization', press: /\d{4}/ },
  DettaglioRichiesta: { from: 'LeTueRichieste', press: /./ },
  PinRequestConfirmation: { params: { numeroPratica: '1', credit: true } },
  Doconomy: { params: { numeroPratica: '1' } },
  RivedoTokenComplete: { params: { tokenName: 'Casa' } },
  Biometrics: { params: { biodataType: 'Fingerprint' } },
  BiometricsEnrollment: { params: { biodataType: 'Face ID' } },
  WebView: { params: { props: { uri: `${bank}/prova/aiuto`, bigTitle: 'Aiuto', backButtonText: 'Indietro' } } },
});
