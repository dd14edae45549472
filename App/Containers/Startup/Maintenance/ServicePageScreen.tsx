import type { ScreenProps } from '../../../Services/navigation';
import { StartupPage } from '../StartupPage';

const texts = [
  'Sono in corso delle attività di manutenzione sui nostri sistemi.',
  'Per questo, non puoi accedere alla tua Area Clienti.',
];

/** Shown while the bank is under maintenance. Customers have to restart the app to leave this page. */
export function ServicePageScreen({ route }: ScreenProps<'ServicePage'>) {
  const text = route.params?.cmsText;
  return <StartupPage title="Lavori in corso" texts={text ? [text] : texts} />;
}
