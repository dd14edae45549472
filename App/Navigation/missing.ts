import type { Navigator } from '../Services/navigation';

/** Screens that are still to come show one shared page. There are none. */
export const missing: Record<Navigator, readonly string[]> = { Auth: [], Login: [], Token: [], Startup: [] };
