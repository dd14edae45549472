import type { UserState } from '../Store/userSlice';
import { editionVersion, isZyneraApp } from '../Utils/settings';
import { pages } from './trackingPages';
import type { Page } from './trackingPages';

type PagesOf<Tree> = {
  [Key in keyof Tree & string]: Key | (Tree[Key] extends { pages: infer Below } ? `${Key}.${PagesOf<Below>}` : never);
}[keyof Tree & string];

/** The keys of a page in the tree, from the top: "homebanking.prodotti.cartaDiCredito.attivaCarta". */
export type PageName = PagesOf<typeof pages>;

type Context = Record<string, unknown>;

export interface TrackingOptions {
  /** The product that the page is about. By default the one set with `useTrackingSelectedDossierNumber`. */
  dossierNumber?: string | null;
  step?: 'inizio' | 'fine' | number;
  step_name?: string;
  /** Fields that are added to the page's analytics fields, or replace them. */
  overrideConfig?: Context | null;
  /** Added to the page's name in analytics for something that is shown over the page. */
  pageNameSuffix?: string | null;
}

export interface StateOptions extends TrackingOptions {
  /** On an operation's first and last step: also reports to analytics that the operation has begun or ended. */
  withAction?: boolean;
  actionName?: string;
  /** Options for the report of the action that differ from those for the page. */
  actionOptions?: TrackingOptions;
}

export interface ErrorOptions {
  step_number?: string | number;
  step_name?: string;
  errorMessage?: string | null;
  errorName?: string | null;
  extra?: Context;
}

export interface TrackingReport {
  kind: 'state' | 'action';
  name: string;
  data: Context;
}

export interface Moment {
  user: UserState;
  now: number;
}

/** The analytics fields of every page. `all` in the tree of pages can replace them, `own` can't. */
const COMMON_FIELDS = { is_app: 'true', currencyCode: 'EUR', id_piano_finanziario: '', id_lead: '' };
/** Further fields of every page, which `own` can replace, too. */
const SCREEN = { isVirtual: false, content_type: 'altro' };

const dashed = (key: string) => key.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

function describePage(name: PageName) {
  const keys = name.split('.');
  let below: Record<string, Page> | undefined = pages;
  let page: Page | undefined;
  let inherited: Context = COMMON_FIELDS;
  let unnamed = false;
  for (const key of keys) {
    page = below?.[key];
    below = page?.pages;
    inherited = { ...inherited, ...page?.all };
    unnamed ||= !!page?.unnamed;
  }
  const path = keys.map(dashed);
  const [contesto = '', site_section = '', site_subsection = ''] = path;
  const pageFields = Object.entries({ ...SCREEN, ...page?.own, ...inherited }).filter(([, value]) => value !== null);
  return {
    path: path.join(':'),
    service_name: path.at(-1)?.replaceAll('-', ' '),
    fields: { ...Object.fromEntries(pageFields), contesto, site_section, site_subsection },
    unnamed,
  };
}

const oneLine = (text: string) => text.replace(/\r\n|\r|\n/g, ' ');

/** The fields about the customer and the page's product. Callers can replace none of them except `tvei`. */
function commonData({ user, now }: Moment, { dossierNumber, overrideConfig }: TrackingOptions): Context {
  const tracked = dossierNumber || user.trackingSelectedDossierNumber;
  const product = Object.values(user.products)
    .flat()
    .flatMap((one) => ('dossierNumber' in one ? one : []))
    .find((one) => tracked && one.dossierNumber === tracked);
  const dealer = product?.dealerCompany && product.dealerCode ? product.dealerCompany + product.dealerCode : '';
  return {
    app_version: editionVersion,
    ndg: user.ndg,
    cid: user.agreement + user.customerIdentifier,
    tvei: overrideConfig?.tvei || dealer,
    dat_brows: user.sessionId && now + user.sessionId.replaceAll('-', '').slice(0, 27),
    id_pratica: user.bauProducts.some(({ idPratica }) => idPratica === tracked) ? tracked : '',
    ...(isZyneraApp() ? undefined : { partner_app_vq: 'brivelto' }),
  };
}

const STEPS = { inizio: ':step1:inizio', fine: ':fine' };

function describe(page: PageName, options: TrackingOptions, moment: Moment): { name: string; data: Context } {
  const { step, step_name, overrideConfig, pageNameSuffix } = options;
  const { path, service_name, fields, unnamed } = describePage(page);
  const data: Context = { service_name, ...fields, ...overrideConfig, ...commonData(moment, options) };
  if (unnamed) delete data.service_name;
  if (step === 'fine') data.process_esit ||= 'ok';
  else if (step !== undefined) data.step_number = step === 'inizio' ? 1 : step;
  if (step_name) data.step_name = oneLine(step_name);
  const stepName = typeof step === 'string' ? STEPS[step] : step ? `:step${step}` : '';
  return { name: path + stepName + (pageNameSuffix ? `:${pageNameSuffix}` : ''), data };
}

export const actionReport = (
  page: PageName,
  options: TrackingOptions,
  actionName: string | undefined,
  moment: Moment,
): TrackingReport => {
  const { name, data } = describe(page, options, moment);
  return { kind: 'action', name: actionName || name, data };
};

export function stateReports(page: PageName, options: StateOptions, moment: Moment): TrackingReport[] {
  const { withAction, actionName, actionOptions, ...own } = options;
  const state: TrackingReport = { kind: 'state', ...describe(page, own, moment) };
  if (!withAction || typeof own.step !== 'string') return [state];
  const outcome = own.step === 'fine' ? { process_esit: 'ok' } : { step_number: 1 };
  // Prefer the step name in the action's `overrideConfig`: `describe` would replace it by the page's.
  const { step_name } = { ...own, ...actionOptions?.overrideConfig } as TrackingOptions;
  const merged = {
    ...own,
    step_name,
    ...actionOptions,
    overrideConfig: { ...own.overrideConfig, ...actionOptions?.overrideConfig, ...outcome },
  };
  const name = actionName || (own.step === 'fine' ? 'fine_richieste_ac' : 'inizio_richieste_ac');
  return [state, actionReport(page, merged, name, moment)];
}

export function errorReport(page: PageName, options: ErrorOptions, moment: Moment): TrackingReport {
  const { step_number, step_name = '', errorMessage, errorName, extra } = options;
  const overrideConfig = {
    tipo_errore: 'servizio',
    process_esit: 'ko',
    step_number,
    step_name,
    messaggio_errore: errorMessage ?? '',
    nome_errore: errorName ?? '',
    ...extra,
  };
  return actionReport(page, { overrideConfig }, 'errore', moment);
}
