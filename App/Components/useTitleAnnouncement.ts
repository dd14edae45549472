/** Does nothing: Android and browsers read out titles with `aria-live`. iPhones use `useTitleAnnouncement.ios.ts`. */
export const useTitleAnnouncement = (_title: string | undefined): void => {};
