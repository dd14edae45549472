import { useEffect, useState } from 'react';
import { leavePage } from '../../../Components/InfoPage';
import { useCms, useTexts } from '../../../Services/content';
import { showMessage } from '../../../Services/feedback';
import { navigate } from '../../../Services/navigation';
import { useRead } from '../../../Services/reads';
import { thisSession } from '../../../Services/thisSession';
import { trackAction, trackState } from '../../../Services/tracking';
import type { PageName } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { formatAmount, formatPercent } from '../../../Utils/amounts';
import { getAgeFromBirthDate } from '../../../Utils/dates';
import { settings } from '../../../Utils/settings';
import { useSpin } from '../DurationChoice/useSpin';
import { useLoanOffer } from '../useLoanOffer';
import { legalText } from './legalText';
import type { SimulatorePPMaterial, SimulatorePPPlan } from './records';
import { categoriesOf, isAdoption, isGreen, purposesOf, suggestedAmounts, validEmail } from './rules';
import { getCustomCssStyle, getRules } from './SimulatorePPService';
import type { Insured } from './SimulatorePPService';
import { texts } from './texts';
import { useQuote } from './useQuote';
import { reportSimulatorFailure, useSimulatedPlans } from './useSimulatedPlans';

/** The bank's financing option for visitors, and for customers without a loan offer. */
const DEFAULT_OPTION = '679';

export const ageRanges = ['18 - 40', '41 - 50', '51 - 60', '61 - 70'];
export const lossJob = ['Sì', 'No'];

const UNKNOWN_PERSON: Insured = { age: '', lossJob: false };

/** The insured person's age and job. Customers' data comes from the bank, and visitors enter theirs in a drawer. */
function useInsured() {
  const isLogged = useSelector(userSelectors.getIsLogged);
  const registry = useSelector(userSelectors.getPersonaBD)?.registry;
  const job = useSelector(userSelectors.getBauPersonaCliente)?.professione;
  const [selectedRange, setSelectedRange] = useState<string>();
  const [contractType, setContractType] = useState<string>();
  /** The visitor's confirmed answers. Until the visitor confirms, the premium is computed without age and job. */
  const [confirmed, setConfirmed] = useState<Insured>(UNKNOWN_PERSON);
  const insured: Insured = isLogged
    ? {
        age: registry?.birthDate ? String(getAgeFromBirthDate(registry.birthDate)) : '',
        lossJob: !!job?.perditaImpiego,
      }
    : confirmed;
  return {
    isLogged,
    insured,
    answers: { selectedRange, setSelectedRange, contractType, setContractType },
    /** Whether age and job are known: the insurance premium depends on both. */
    isKnown: isLogged || (!!selectedRange && !!contractType),
    confirm: () => setConfirmed({ age: selectedRange?.slice(0, 2) ?? '', lossJob: contractType === 'Sì' }),
    forget: () => {
      setSelectedRange(undefined);
      setContractType(undefined);
      setConfirmed(UNKNOWN_PERSON);
    },
  };
}

interface Amount {
  euros: number;
  isTyped: boolean;
}

const analyticsContext = (isLogged: boolean) => ({
  contesto: isLogged ? 'homebanking' : 'areaPubblica',
  site_section: '',
  product_name: 'prestito personale',
  service_name: 'simulazione richiesta',
  tvei: `100${settings.simulatorVendorCode}`,
});

const figuresOf = ({ durata, rata, tan, taeg, assRata, assicurazioni }: SimulatorePPPlan) => ({
  tasso_prestito: `${formatPercent(tan, true)}|${formatPercent(taeg, true)}`,
  mensilita_prestito: String(durata),
  importo_rata: formatAmount(rata),
  prestito_assicurazione: assRata ? 'true' : null,
  cod_assicurazione: assicurazioni?.[0]?.code,
});

type SimulatorStep = 'category' | 'purpose' | 'amount' | 'insurance' | 'summary';

export function useSimulatorePPScreen() {
  const option = useLoanOffer()?.details?.detailsArea?.page?.head?.prf || DEFAULT_OPTION;
  const t = useTexts('Simulatore', texts);
  /** The content document with its markup, for the texts that need it. */
  const components = useCms('Simulatore', { html: true });
  const at = useState<SimulatorStep>('category');
  const [, goTo] = at;
  const insuredPerson = useInsured();
  const { isLogged, insured } = insuredPerson;
  const { registry, contacts } = useSelector(userSelectors.getPersonaBD) ?? {};

  const rules = useRead(['simulatorRules', option], () => getRules(option), {
    staysFresh: true,
    onFail: reportSimulatorFailure('SimulatorePP: rules error', texts.purpose.notLoaded),
  });
  const style = useRead(['simulatorStyle'], getCustomCssStyle, { staysFresh: true });
  const materials = rules.data ?? [];

  const [category, setCategory] = useState<string>();
  const [purpose, setPurpose] = useState<number>();
  const [amount, setAmount] = useState<Amount>();
  const [months, setMonths] = useState<number>();
  const [isInsured, setIsInsured] = useState(false);
  const [drawer, setDrawer] = useState<'amount' | 'insurance' | 'email'>();
  const [isSent, setIsSent] = useState(false);

  const purposes = purposesOf(materials, category);
  const material = purposes.find(({ id }) => id === purpose);
  const simulated = useSimulatedPlans({ option, material, amount: amount?.euros, insured, isInsured, months });
  const { plan, insuredPlan } = simulated;
  const isSpinning = useSpin(simulated.isLoading && !isInsured);

  const trackedData = {
    ...analyticsContext(isLogged),
    ...(amount && {
      finalita_prestito: material?.description,
      importo_prestito: `${amount.euros},00`,
      tipologia_importo: amount.isTyped ? 'manuale' : 'predefinito',
    }),
  };
  const trackPage = (page: PageName, step_name?: string | null, more?: object) =>
    trackState(page, { step_name: step_name ?? undefined, overrideConfig: { ...trackedData, ...more } });

  const quote = useQuote({
    request: simulated.request,
    months: plan?.durata,
    onSent: (address) => {
      setDrawer(undefined);
      if (!isLogged) setIsSent(true);
      else showMessage('success', `Il preventivo è stato inviato a ${address}`);
    },
  });

  useEffect(() => {
    const overrideConfig = analyticsContext(isLogged);
    trackState('simulatorePp.finalita', { step_name: texts.category.title.builtIn, overrideConfig });
    trackAction('simulatorePp.finalita', { overrideConfig }, 'simulazione_richiesta_prestito_inizio');
  }, [isLogged]);

  /** Resets the amount and the plan, because each purpose has limits of its own. */
  function choosePurpose(chosen: SimulatorePPMaterial | undefined): void {
    setPurpose(chosen?.id);
    setAmount(undefined);
    setMonths(undefined);
    setIsInsured(false);
    insuredPerson.forget();
  }

  function chooseAmount(euros: number, isTyped: boolean): void {
    setDrawer(undefined);
    if (euros === amount?.euros && isTyped === amount.isTyped) return;
    setAmount({ euros, isTyped });
    setMonths(undefined);
    trackAction(
      'simulatorePp.importoDurata',
      {
        step_name: material?.description ?? undefined,
        overrideConfig: {
          ...trackedData,
          finalita_prestito: material?.description,
          importo_prestito: `${euros},00`,
          tipologia_importo: isTyped ? 'manuale' : 'predefinito',
        },
      },
      'simulazione_pp_scelta_importo',
    );
  }

  const costOfInsurance = { prestito_assicurazione: insuredPlan?.assRata ? 'true' : null };

  function insure(): void {
    setIsInsured(true);
    trackAction(
      'simulatorePp.proteggiIlTuoPrestito',
      { step: 4, overrideConfig: { ...trackedData, ...costOfInsurance } },
      'simulazione_pp_scelta_assicurazione',
    );
  }

  return {
    t,
    at,
    isSent,
    isLogged,
    components,
    rules,
    categories: categoriesOf(materials),
    category,
    chooseCategory: (name: string) => {
      if (name === category && material) return;
      setCategory(name);
      const [only, ...others] = purposesOf(materials, name);
      choosePurpose(others.length === 0 ? only : undefined);
    },
    purposes,
    material,
    choosePurpose: (id: number) => {
      if (id !== material?.id) choosePurpose(purposes.find((one) => one.id === id));
    },
    amount,
    chooseAmount,
    suggested: suggestedAmounts(material),
    ...simulated,
    isSpinning,
    isReady: !isSpinning && !!plan && !simulated.hasFailed,
    choosePlan: (chosen: SimulatorePPPlan) => {
      setMonths(chosen.durata);
      trackAction(
        'simulatorePp.importoDurata',
        {
          step_name: material?.description ?? undefined,
          overrideConfig: { ...trackedData, ...figuresOf(chosen), importo_prestito: formatAmount(chosen.finanziato) },
        },
        'simulazione_pp_scelta_durata',
      );
    },
    legalText: legalText(components[1], plan, { isGreen: isGreen(material), isAdoption: isAdoption(material) }),
    isInsured,
    /** The insurance premium in each instalment, in cents. */
    premium: insuredPlan?.assRata ?? 0,
    insurance: {
      ...insuredPerson.answers,
      isKnown: insuredPerson.isKnown,
      confirm: () => {
        setDrawer(undefined);
        insuredPerson.confirm();
        insure();
      },
    },
    drawer,
    open: (which: typeof drawer) => {
      setDrawer(which);
      if (which === 'insurance') trackPage('simulatorePp.importoDurata', undefined, costOfInsurance);
    },
    close: () => setDrawer(undefined),
    quote,

    toPurposes: () => trackPage('simulatorePp.progetto', category),
    toAmount: () => trackPage('simulatorePp.importoDurata', material?.description),
    toInsurance: async () => {
      // Keeps the duration on the screen when the plans with insurance replace the list.
      setMonths(plan?.durata);
      await quote.prepare();
      const figures = plan && { ...figuresOf(plan), process_esit: 'ok' };
      trackPage('simulatorePp.proteggiIlTuoPrestito', 'Proteggi il tuo Prestito', figures);
    },
    backToAmount: () => setIsInsured(false),
    toSummary: (withInsurance: boolean) => () => {
      if (withInsurance && !isInsured) insure();
      if (!withInsurance) setIsInsured(false);
      const chosen = withInsurance ? insuredPlan : plan;
      trackPage('simulatorePp.riepilogo', 'Riepilogo', {
        ...(chosen && figuresOf(chosen)),
        prestito_assicurazione: String(withInsurance),
      });
      goTo('summary');
    },
    send: () => {
      const email = isLogged && validEmail(contacts);
      if (email) void quote.send(registry?.name ?? '', email);
      else setDrawer('email');
    },
    openLoanRequest: async () => {
      const isCurrent = thisSession();
      const selectedPlan = await quote.getSelectedPlan();
      if (!isCurrent()) return;
      const uri =
        `${settings.baseURL}/clienti/webapp/web-loan-request/#/data-request?selectedplan=${selectedPlan}` +
        `&etaClienteRecuperata=${insured.age}&perditaImpiegoRecuperato=${insured.lossJob}`;
      navigate('WebView', {
        props: { uri, backButtonText: 'Torna al preventivo', sharedCookiesEnabled: true, customCssStyle: style.data },
      });
    },
    leave: leavePage,
  };
}

export type Simulator = ReturnType<typeof useSimulatorePPScreen>;
