import type { ZynStateDotProps } from '../../../Components/ZynStateDot';
import type { DatiCarta } from '../../../Models/customer';

export function cardState(card: DatiCarta | null | undefined): Pick<ZynStateDotProps, 'text' | 'variant'> {
  const { bloccoCarta, cartaScaduta, cartaSbloccabile, causaleBloccoCarta } = card ?? {};
  const isWaiting = causaleBloccoCarta === 'W';
  if (cartaScaduta) return { text: isWaiting ? 'Scaduta' : 'Bloccata', variant: 'blocked' };
  if (!bloccoCarta) return { text: 'Attiva', variant: 'active' };
  // Without a text of its own, the state is shown as "Non attivo".
  return isWaiting && cartaSbloccabile ? { text: 'Da attivare', variant: 'temporary' } : {};
}
