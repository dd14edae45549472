import { lazyScreens } from '../../Components/LazyScreen';

interface PolicyParams {
  /** Of the policy. */
  numeroPratica?: string;
  dossierNumber?: string;
}

interface PackParams {
  dossierNumber?: string;
  /** The pack's code, "DG01" to "DG06". */
  coverage?: string;
}

declare module '../../Services/navigation' {
  interface Routes {
    PolizzeLibereDetail: PolicyParams | undefined;
    OndevaDocuments: { dossierNumber?: string } | undefined;
    ModifyOndeva: PolicyParams | undefined;
    /** Links from outside can name the screens of the packs, but no pack. */
    OndevaInfoCoverage: PackParams | undefined;
    OndevaNewCoverage: PackParams | undefined;
    BankAccountModify: PolicyParams | undefined;
    Sinistri: PolicyParams | undefined;
    InsuranceDetails:
      | {
          /** Of the loan or the card that is insured; "0" for insurances that stand alone. */
          numeroPratica?: string;
          insuranceCode?: string | null;
          /** "card" or "PP". */
          productType?: string;
        }
      | undefined;
  }
}

/** What the home's menu shows of insurances. */
export const { OndevaOverview } = lazyScreens(() => import('./screens'), ['OndevaOverview']);

export const insuranceRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    [
      'PolizzeLibereDetail',
      'ModifyOndeva',
      'OndevaInfoCoverage',
      'OndevaNewCoverage',
      'OndevaDocuments',
      'BankAccountModify',
      'Sinistri',
      'InsuranceDetails',
    ],
  ),
};
