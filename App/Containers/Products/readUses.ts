import type { CardUse } from '../../Models/loans';
import { getListaMovimenti } from '../../Services/movements';

/** The latest uses of a credit card or a credit line. */
export async function readUses(dossierNumber: string): Promise<CardUse[]> {
  const movements = await getListaMovimenti<{ listaUtilizziCarta?: CardUse[] | null }>(dossierNumber);
  return movements?.listaUtilizziCarta ?? [];
}
