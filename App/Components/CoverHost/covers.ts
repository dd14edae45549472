import type { ReactNode } from 'react';

export interface Shown {
  key: string;
  content: ReactNode;
  blocking: boolean;
  /** It hides while the app asks something, and comes back then. */
  makesRoom: boolean;
}

/** What the app asks the customer by itself. */
export interface Question {
  id: string;
  draw: (visible: boolean) => ReactNode;
  /** What was open when it came: it shows when that has left. */
  before: string[];
  /** It has its answer, and leaves. */
  isOver: boolean;
}

interface Covers {
  shown: Shown[];
  question?: Question;
}

let covers: Covers = { shown: [] };
const hosts = new Set<() => void>();

export const getCovers = () => covers;

export function changeCovers(change: Partial<Covers>): void {
  covers = { ...covers, ...change };
  for (const redraw of hosts) redraw();
}

export function subscribeToCovers(redraw: () => void) {
  hosts.add(redraw);
  return () => void hosts.delete(redraw);
}
