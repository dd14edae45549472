import { isZyneraApp } from '../../Utils/settings';

const isGerman = Intl.DateTimeFormat().resolvedOptions().locale.toLowerCase().startsWith('de');

const loginTitle = isGerman ? 'Accedi a zyner' : 'Accedi a Zynera Rivedo';

export const promptTexts = {
  title: isZyneraApp() ? loginTitle : 'Accedi a Brivelto Trivex',
  cancelLabel: 'ANNULLA',
  /** The only one of these texts that iPhones show. */
  actionGuide: 'Tocca il sensore dell’impronta digitale',
};
