import type { ScreenProps } from '../../../Services/navigation';
import { StartupPage } from '../StartupPage';

const texts = [
  'Sono in corso delle attività di manutenzione sui nostri sistemi.',
  'Per questo, non puoi accedere alla tua Area Clienti.',
];

/** The bank is closed for work: only a new start of the app leads on. */
export function ServicePageScreen({ route }: ScreenProps<'ServicePage'>) {
  const text = route.params?.cmsText;
  return <StartupPage brand="Zynera" title="Lavori in corso" texts={text ? [text] : texts} />;
}
