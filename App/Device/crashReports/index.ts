import { takeNote, writeNote } from './note';

const attributes: Record<string, string> = {};

export function setAttribute(name: string, value: string): void {
  attributes[name] = value;
}

/** Keeps what ended the app for its next start: nothing sent now would still arrive. */
export function keepReport(error: string): void {
  try {
    writeNote(JSON.stringify({ ...attributes, error }));
  } catch {
    // A report is not worth a second crash.
  }
}

/** What ended an earlier run, once. */
export function takeReport(): string | null {
  try {
    return takeNote();
  } catch {
    return null;
  }
}
