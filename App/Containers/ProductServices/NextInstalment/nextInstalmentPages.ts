import type { ContentPage } from '../../../Services/Http';
import type { PageName } from '../../../Services/tracking';
import type { ProductPage, ProductPages } from '../productPages';
import type { NextInstalmentRoute } from '../routes';

type SectionId = 'OCF' | 'PROMO' | 'REVOLVING';

export interface NextInstalmentPage extends ProductPage {
  content: ContentPage;
  productName: string;
  /** The parts that this product's instalment can have, each with its analytics page. */
  sections: Partial<Record<SectionId, PageName>>;
  /** The analytics page of a purchase that is repaid at the end of the month. */
  useNode?: PageName;
  /** The analytics page for a changed repayment type. */
  changed: PageName;
  rateModify?: 'CreditCardRateModify' | 'PrivativeCreditLineRateModify';
  canSkip?: boolean;
}

const ofCreditCard: Omit<NextInstalmentPage, 'product'> = {
  content: 'CreditCardNextRate',
  page: 'homebanking.prodotti.cartaDiCredito.rimborsiERate.totaleProssimaRata',
  productName: 'carta di credito',
  sections: {
    OCF: 'homebanking.prodotti.cartaDiCredito.rimborsiERate.totaleProssimaRata.totaleFineMese',
    PROMO: 'homebanking.prodotti.cartaDiCredito.rimborsiERate.totaleProssimaRata.totalePromozionale',
    REVOLVING: 'homebanking.prodotti.cartaDiCredito.rimborsiERate.totaleProssimaRata.totaleRateale',
  },
  useNode: 'homebanking.prodotti.cartaDiCredito.rimborsiERate.totaleProssimaRata.totaleFineMese.dettaglioMovimento',
  changed: 'homebanking.prodotti.cartaDiCredito.rimborsiERate.modificaRimborso',
  rateModify: 'CreditCardRateModify',
  canSkip: true,
};

export const nextInstalmentPages: ProductPages<NextInstalmentRoute, NextInstalmentPage> = {
  CreditCardNextRate: ofCreditCard,
  // Links to `NextRate` name no product: they mean the credit card.
  NextRate: ofCreditCard,
  PrivativeCreditLineNextRate: {
    content: 'PrivativeCreditLineNextRate',
    page: 'homebanking.prodotti.lcp.serviziEImpostazioni.rimborsiERate.totaleProssimaRata',
    productName: 'linea di credito privativa',
    sections: {
      OCF: 'homebanking.prodotti.lcp.serviziEImpostazioni.rimborsiERate.totaleProssimaRata.totaleFineMese',
      PROMO: 'homebanking.prodotti.lcp.serviziEImpostazioni.rimborsiERate.totaleProssimaRata.totalePromozionale',
      REVOLVING: 'homebanking.prodotti.lcp.serviziEImpostazioni.rimborsiERate.totaleProssimaRata.totaleRateale',
    },
    useNode:
      'homebanking.prodotti.lcp.serviziEImpostazioni.rimborsiERate.totaleProssimaRata.totaleFineMese.dettaglioMovimento',
    changed: 'homebanking.prodotti.lcp.serviziEImpostazioni.rimborsiERate.modificaRimborso',
    rateModify: 'PrivativeCreditLineRateModify',
  },
  TrivexNextRate: {
    content: 'TrivexNextRate',
    page: 'homebanking.prodotti.trivex.serviziEImpostazioni.rimborsiERate.totaleProssimaRata',
    productName: 'trivex',
    sections: {
      PROMO: 'homebanking.prodotti.trivex.serviziEImpostazioni.rimborsiERate.totaleProssimaRata.totalePromozionale',
      REVOLVING: 'homebanking.prodotti.trivex.serviziEImpostazioni.rimborsiERate.totaleProssimaRata.totaleRateale',
    },
    changed: 'homebanking.prodotti.trivex.serviziEImpostazioni.rimborsiERate.modificaRimborso',
  },
};
