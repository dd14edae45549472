import { useEffect } from 'react';
import { actions, store } from '../Store';
import { sendReport } from './Http/sandbox';
import type { ErrorOptions, Moment, PageName, StateOptions, TrackingOptions, TrackingReport } from './trackingReports';

export type { PageName } from './trackingReports';

type Reports = typeof import('./trackingReports');

/** `undefined` until the stored consent has been read. */
let allowed: boolean | undefined;
/** The reports until then. They are sent after a yes, and dropped otherwise. */
let waiting: (() => void)[] = [];

export const isTrackingAllowed = (): boolean => allowed === true;

export function allowTracking(allow: boolean): void {
  allowed = allow;
  if (allow) for (const report of waiting) report();
  waiting = [];
}

/** A report describes the moment of this call. The names of pages and steps load with the first report. */
function send(describe: (reports: Reports, moment: Moment) => TrackingReport[]): void {
  if (allowed === false) return;
  const moment = { user: store.getState().user, now: Date.now() };
  const report = () =>
    void import('./trackingReports')
      .then((reports) => sendReport('analytics', describe(reports, moment)))
      .catch(() => {});
  if (allowed) report();
  else waiting.push(report);
}

/**
 * The customer sees a page: `trackState('homebanking.prodotti.cartaDiCredito.attivaCarta')`. An operation of several
 * steps gives its `step`, and `withAction` on the first and the last.
 */
export const trackState = (page: PageName, options: StateOptions = {}): void =>
  send((reports, moment) => reports.stateReports(page, options, moment));

/** The customer does something on a page; without a name of its own the action has the page's. */
export const trackAction = (page: PageName, options: TrackingOptions = {}, actionName?: string): void =>
  send((reports, moment) => [reports.actionReport(page, options, actionName, moment)]);

/** A service has failed on a page. */
export const trackError = (page: PageName, options: ErrorOptions): void =>
  send((reports, moment) => [reports.errorReport(page, options, moment)]);

/** The customer touches an offer made to them. */
export function trackLeadInteraction(
  page: PageName | undefined,
  lead: { idLead?: string; subType?: string; descr?: string } = {},
): void {
  if (!page) return;
  const id_lead = lead.idLead ? [lead.idLead, lead.subType, lead.descr].join('|') : '';
  trackAction(page, { overrideConfig: { id_lead } }, 'interazione_lead');
}

/** For a product's screen: what is tracked while it shows is about this product. */
export function useTrackingSelectedDossierNumber(dossierNumber?: string | null): void {
  useEffect(() => {
    if (dossierNumber) store.dispatch(actions.setTrackingSelectedDossierNumber(dossierNumber));
  }, [dossierNumber]);
  useEffect(() => () => void store.dispatch(actions.setTrackingSelectedDossierNumber(null)), []);
}
