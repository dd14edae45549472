import type { ZynStateDotProps } from '../../../Components/ZynStateDot';
import type { DatiCarta } from '../../../Models/customer';

export function cardState(card: DatiCarta | null | undefined): Pick<ZynStateDotProps, 'text' | 'variant'> {
  const { bloccoCarta, cartaScaduta, cartaSbloccabile, causaleBloccoCarta } = card ?? {};
  const isWaiting = causaleBloccoCarta === 'W';
  if (cartaScaduta) return { text: isWaiting ? 'Scaduta' : 'Bloccata', variant: 'blocked' };
  if (!bloccoCarta) return { text: 'Attiva', variant: 'active' };
  // `ZynStateDot` shows a state without a text as "Non attivo".
  return isWaiting && cartaSbloccabile ? { text: 'Da attivare', variant: 'temporary' } : {};
}
