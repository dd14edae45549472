import { takeSavedReport, saveReport } from './savedReport';

const attributes: Record<string, string> = {};

export function setAttribute(name: string, value: string): void {
  attributes[name] = value;
}

/** Keeps what ended the app for its next start: nothing sent now would still arrive. */
export function keepReport(error: string): void {
  try {
    saveReport(JSON.stringify({ ...attributes, error }));
  } catch {
    // A report is not worth a second crash.
  }
}

/** What ended an earlier run, once. */
export function takeReport(): string | null {
  try {
    return takeSavedReport();
  } catch {
    return null;
  }
}
