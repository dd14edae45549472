import { useLayoutEffect } from 'react';
import { actions, store } from '../Store';
import { sendReport } from './Http/sandbox';
import type { ErrorOptions, Moment, PageName, StateOptions, TrackingOptions, TrackingReport } from './trackingReports';

export type { PageName } from './trackingReports';

type Reports = typeof import('./trackingReports');

/** Whether the customer allows analytics. `undefined` until the stored consent has been read. */
let allowed: boolean | undefined;
/** Reports for analytics from before the stored consent was read. They are sent only if the customer has agreed. */
let waiting: (() => void)[] = [];

export const isTrackingAllowed = (): boolean => allowed === true;

export function allowTracking(allow: boolean): void {
  allowed = allow;
  if (allow) for (const report of waiting) report();
  waiting = [];
}

/** Sends analytics reports. They describe the moment of this call, even if they have to wait for the stored consent. */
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
 * Reports that the customer sees a page: `trackState('homebanking.prodotti.cartaDiCredito.attivaCarta')`. An operation
 * with several steps passes its `step`, and `withAction` on the first and the last one.
 */
export const trackState = (page: PageName, options: StateOptions = {}): void =>
  send((reports, moment) => reports.stateReports(page, options, moment));

/** Reports an action on a page. Without `actionName` the action gets the page's name. */
export const trackAction = (page: PageName, options: TrackingOptions = {}, actionName?: string): void =>
  send((reports, moment) => [reports.actionReport(page, options, actionName, moment)]);

export const trackError = (page: PageName, options: ErrorOptions): void =>
  send((reports, moment) => [reports.errorReport(page, options, moment)]);

export function trackLeadInteraction(
  page: PageName | undefined,
  lead: { idLead?: string; subType?: string; descr?: string } = {},
): void {
  if (!page) return;
  const id_lead = lead.idLead ? [lead.idLead, lead.subType, lead.descr].join('|') : '';
  trackAction(page, { overrideConfig: { id_lead } }, 'interazione_lead');
}

/**
 * For a product's screen: all analytics reports are about this product while the screen is open. Uses layout effects,
 * because React runs a parent's `useEffect` after those of its children, which report the page view.
 */
export function useTrackingSelectedDossierNumber(dossierNumber?: string | null): void {
  useLayoutEffect(() => {
    if (dossierNumber) store.dispatch(actions.setTrackingSelectedDossierNumber(dossierNumber));
  }, [dossierNumber]);
  useLayoutEffect(() => () => void store.dispatch(actions.setTrackingSelectedDossierNumber(null)), []);
}
