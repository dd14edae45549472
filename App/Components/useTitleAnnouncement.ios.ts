// iPhones ignore `aria-live`.
export { useAnnouncement as useTitleAnnouncement } from './useAnnouncement';
