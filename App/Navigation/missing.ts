import type { Navigator } from '../Services/navigation';

/**
 * Screens that are still to come, by the area that will have them. Each has its route, so that whoever names it is
 * checked, and shows one shared page. Building a screen moves its line to its area's `routes.ts`.
 */
const areas = {
  TopUps: ['PhoneRechargeIndex', 'PhoneRechargeList', 'PhoneRechargeNew', 'PhoneRechargeDetail'],
} as const;

type Absent = (typeof areas)[keyof typeof areas][number];

export const missing: Record<Navigator, readonly string[]> = {
  Auth: Object.values(areas).flat(),
  Login: [],
  Token: [],
  Startup: [],
};

type Missing = Record<Absent, Record<string, unknown> | undefined>;

declare module '../Services/navigation' {
  interface Routes extends Missing {}
}
