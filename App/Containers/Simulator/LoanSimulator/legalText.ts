import type { CmsComponent } from '../../../Models/content';
import { formatAmount, formatPercent } from '../../../Utils/amounts';
import type { SimulatorePPPlan } from './records';

interface Marks {
  isGreen: boolean;
  isAdoption: boolean;
}

/** The legally required text for the plan: the bank's text with the plan's figures filled in. */
export function legalText(
  { customParameters }: CmsComponent = {},
  plan: SimulatorePPPlan | undefined,
  { isGreen, isAdoption }: Marks,
): string {
  if (!plan) return '';
  const [plain, insured, green, adoption] = [0, 1, 2, 3].map((place) => customParameters?.[place]?.value ?? '');
  const { rata, durata, finanziato, tan, taeg, taegMax } = plan;
  const assRata = plan.assRata ?? 0;
  const figures: Record<string, string> = {
    importoDovutoDalCliente: formatAmount(plan.importoDovutoDalCliente),
    nRateBase: String(durata),
    rataBase: formatAmount(rata),
    rataSoloCredito: formatAmount(rata - assRata),
    rataSoloAssicurazione: formatAmount(assRata),
    tanFisso: formatPercent(tan) ?? '',
    taegFisso: formatPercent(taeg) ?? '',
    importoTotaleDelCredito: formatAmount(finanziato),
    importoRichiesto: formatAmount(finanziato),
    taegMaxApp: formatPercent(taegMax) ?? '',
  };
  const whole = [plan.assicurazioni?.length ? insured : plain, isGreen && green, isAdoption && adoption]
    .filter(Boolean)
    .join('\n\n');
  return whole.replaceAll(/\$\{(\w+)\}/g, (mark, name: string) => figures[name] ?? mark).replaceAll(/<[^>]*>/g, '');
}
