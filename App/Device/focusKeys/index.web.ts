import { isUsingTabKey } from './isUsingTabKey';

/** What the space bar presses as well as Enter; the browser itself presses buttons. */
const chosen = ['radio', 'checkbox', 'switch', 'tab', 'combobox'];

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/**
 * From one option or tab to the next, and round. Only the focus moves, since a choice can close the sheet that it stands
 * in.
 */
function walk(from: Element, step: number): boolean {
  const group = from.closest('[role="radiogroup"], [role="tablist"]');
  const options = [...(group?.querySelectorAll<HTMLElement>('[role="radio"], [role="tab"]') ?? [])];
  const at = options.findIndex((option) => option === from);
  if (at < 0) return false;
  options[(at + step + options.length) % options.length]?.focus();
  return true;
}

const WEEK = 7;

/** The days of a calendar, those that can't be chosen too. */
const daysAround = (day: Element) => [
  ...(day.closest('[aria-label="Calendario"]')?.querySelectorAll<HTMLButtonElement>('button') ?? []),
];

/** From one day to the next that can be chosen; up and down by weeks. */
function walkDays(from: Element, key: string): boolean {
  const days = daysAround(from);
  const step = (steps[key] ?? 0) * (key === 'ArrowUp' || key === 'ArrowDown' ? WEEK : 1);
  let at = days.findIndex((day) => day === from);
  if (at < 0 || !step) return false;
  do at += step;
  while (days[at]?.disabled);
  days[at]?.focus();
  return true;
}

let isLeavingDays = false;

/** Months of days are one stop on the way through a page: the browser goes on from their end. */
function leaveDays(from: Element, back: boolean): void {
  const open = daysAround(from).filter((day) => !day.disabled);
  isLeavingDays = true;
  open.at(back ? 0 : -1)?.focus({ preventScroll: true });
  isLeavingDays = false;
}

function isSeen(day: Element): boolean {
  const { x, y, width, height } = day.getBoundingClientRect();
  return day.contains(document.elementFromPoint(x + width / 2, y + height / 2));
}

/** The first day that showed when the Tab key was pressed. */
let firstSeen: HTMLElement | undefined;

function seeDays(): void {
  const open = document.querySelectorAll<HTMLElement>('[aria-label="Calendario"] button:enabled');
  firstSeen = [...open].find(isSeen);
}

/** Who comes to the days begins with those that show: the browser goes to the first that it knows of, months before. */
function enterDays(day: HTMLElement, from: EventTarget | null): boolean {
  const days: EventTarget[] = daysAround(day);
  if (!firstSeen || firstSeen === day || !days.includes(firstSeen) || (from && days.includes(from))) return false;
  firstSeen.focus();
  return true;
}

function press(control: HTMLElement, { key, repeat }: KeyboardEvent): boolean {
  const role = control.getAttribute('role') ?? '';
  // Without an address a link is none to the browser.
  const isPressed = key === ' ' ? chosen.includes(role) : key === 'Enter' && control.matches('a:not([href])');
  // Held down it presses once, and scrolls nothing.
  if (isPressed && !repeat) control.click();
  return isPressed;
}

function setLedByKeys(now: boolean): void {
  if (now !== isUsingTabKey.get()) isUsingTabKey.set(now);
}

const notByKeys = () => setLedByKeys(false);

/** By the time a mouse presses, all has to be there for it. When a page scrolls beneath it, it hasn't moved. */
const seeMouse = ({ movementX, movementY }: PointerEvent) => (movementX || movementY) && notByKeys();

function answer(event: KeyboardEvent): void {
  const { target, key } = event;
  if (key === 'Tab') {
    setLedByKeys(true);
    seeDays();
  }
  if (!(target instanceof HTMLElement) || target.matches('input, textarea')) return;
  if (key === 'Tab') leaveDays(target, event.shiftKey);
  const step = steps[key];
  if (step ? walk(target, step) || walkDays(target, key) : press(target, event)) event.preventDefault();
}

/** Browsers leave a control where it is as long as its edge shows. */
function show({ target, relatedTarget }: FocusEvent): void {
  if (isLeavingDays || !(target instanceof HTMLElement) || target.tabIndex < 0 || !target.matches(':focus-visible'))
    return;
  if (!enterDays(target, relatedTarget)) target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/**
 * Gives choices, tabs and links the keys that people know from every page. On the way down: what is pressed keeps its keys
 * to itself on the way up.
 */
export function startFocusKeys(): () => void {
  document.addEventListener('keydown', answer, true);
  document.addEventListener('pointermove', seeMouse, true);
  document.addEventListener('pointerdown', notByKeys, true);
  document.addEventListener('focusin', show);
  return () => {
    document.removeEventListener('keydown', answer, true);
    document.removeEventListener('pointermove', seeMouse, true);
    document.removeEventListener('pointerdown', notByKeys, true);
    document.removeEventListener('focusin', show);
  };
}
