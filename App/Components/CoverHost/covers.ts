import type { ReactNode } from 'react';

/** Something that the app shows above every screen, such as a drawer. */
export interface ShownCover {
  key: string;
  content: ReactNode;
  blocking: boolean;
  /** Set by drawers, which hide while the app asks a question. The question appears once this cover has unmounted. */
  hidesForQuestions: boolean;
}

/** A question that the app shows above every screen, such as the request for the password. */
export interface Question {
  id: string;
  draw: (visible: boolean) => ReactNode;
  /** The keys of the drawers that were open when the app asked the question. They hide before the question appears. */
  drawersToHide: string[];
  /** The customer has answered or cancelled the question. It stays mounted while its drawer slides away. */
  isOver: boolean;
}

interface Covers {
  shown: ShownCover[];
  question?: Question;
}

let covers: Covers = { shown: [] };
const listeners = new Set<() => void>();

export const getCovers = () => covers;

export function changeCovers(change: Partial<Covers>): void {
  covers = { ...covers, ...change };
  for (const redraw of listeners) redraw();
}

export function subscribeToCovers(redraw: () => void) {
  listeners.add(redraw);
  return () => void listeners.delete(redraw);
}
