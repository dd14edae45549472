import { saveReport, takeSavedReport } from './savedReport';

const attributes: Record<string, string> = {};

export function setAttribute(name: string, value: string): void {
  attributes[name] = value;
}

/**
 * Stores the error that is crashing the app. The next start reports it: a request sent during a crash wouldn't arrive.
 */
export function keepReport(error: string): void {
  try {
    saveReport(JSON.stringify({ ...attributes, error }));
  } catch {
    // If the crash report can't be saved, ignore that: a second error must not hide the first.
  }
}

/** Returns the error that crashed the app in an earlier run, and deletes it. */
export function takeReport(): string | null {
  try {
    return takeSavedReport();
  } catch {
    return null;
  }
}
