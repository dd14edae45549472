import { isZyneraApp } from '../../Utils/settings';

const isGerman = Intl.DateTimeFormat().resolvedOptions().locale.toLowerCase().startsWith('de');

const loginTitle = isGerman ? 'Accedi a zyner' : 'Accedi a Zynera Rivedo';

export const promptTexts = {
  title: isZyneraApp() ? loginTitle : 'Accedi a Brivelto Trivex',
  cancelLabel: 'ANNULLA',
  /** The instruction in the fingerprint prompt. iPhones show this text instead of the title. */
  actionGuide: 'Tocca il sensore dell’impronta digitale',
};
