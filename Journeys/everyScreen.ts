/**
 * Who has something to see on which screens, by edition. The first line that fits a route counts, so a new screen needs
 * one only when nobody here has what it shows. What no line fits, the edition doesn't lead to.
 */
export const visitors: Record<'ZYNERA' | 'TRIVEX', [customer: string, screens: RegExp][]> = {
  ZYNERA: [
    ['anna.neri', /Trivex/],
    ['carla.riva', /SupportScreenCA|CreditCardIssuing/],
    ['luca.ferri', /SupportScreenC_DEB|DebitCardIssuing/],
    ['giulia.conti', /DebitCard|EditLimits/],
    ['dario.luce', /CreditCard|CardLock|^NextRate|^NotificationSms|^EconomicConditions|PinRequest|TransactionDetails/],
    ['sara.galli', /Loan|CreditLine|Rotative|FifthOfSalary/],
    ['paolo.serra', /Insurance|Polizze|Ondeva|Sinistri|^BankAccountModify/],
    ['nadia.costa', /Doconomy|Lifestyle|Request|Richiest|ArchivioDocumenti/],
    ['irene.marini', /Message|Promotion|ZyneraClub/],
    ['tina.fabbri', /^UserProfileEditToken$/],
    ['marta.serra', /^(UserProfile\w+|ThirdPart\w*|ChangeBankInfo)$/],
    ['bianca.sala', /./],
  ],
  TRIVEX: [
    [
      'anna.neri',
      /Trivex|^(Home|UserProfile(?!BankAccount|EditToken)\w*|ChangePassword|Recovery|Assistenza|MessageCenterScreen|WebView|Deeplink.*)$/,
    ],
  ],
};

interface Way {
  params?: object;
  /** For a screen that is handed what it shows: the one before, and the button that leads on from there. */
  from?: string;
  press?: RegExp;
  /** The same screen once more, with other parameters. */
  also?: object[];
}

/** Screens that need more than their name. `bank`: its address. */
export const waysTo = (bank: string): Record<string, Way> => ({
  Home: {
    also: [
      { goToTab: 'contiCards', initialSelectedTab: 0 },
      { goToTab: 'contiCards', initialSelectedTab: 1 },
      { goToTab: 'loan' },
      { goToTab: 'menu' },
      { goToTab: 'menu', menuScreen: 'INSURANCES' },
      { goToTab: 'menu', menuScreen: 'PROMOTIONS' },
    ],
  },
  MessageCenterDetail: { from: 'MessageCenterScreen', press: /\d{4}$/ },
  TransactionDetails: { from: 'CreditCardTransactionHistory', press: /€/ },
  ThirdPartAuthorizationDetail: { from: 'ThirdPartAuthorization', press: /\d{4}/ },
  EditLimits: { from: 'DebitCardLimit', press: /^Modifica/ },
  GirocontoDetail: { from: 'GirocontiList', press: /€/ },
  DettaglioRichiesta: { from: 'LeTueRichieste', press: /./ },
  PinRequestConfirmation: { params: { numeroPratica: '1', credit: true } },
  Doconomy: { params: { numeroPratica: '1' } },
  RivedoTokenComplete: { params: { tokenName: 'Casa' } },
  Biometrics: { params: { biodataType: 'Fingerprint' } },
  BiometricsEnrollment: { params: { biodataType: 'Face ID' } },
  WebView: { params: { props: { uri: `${bank}/prova/aiuto`, bigTitle: 'Aiuto', backButtonText: 'Indietro' } } },
});
