export interface Province {
  /** Two-letter code, such as "MI". */
  code: string;
  nome: string;
  comuni: string[];
}

/** Provinces and their municipalities, sorted by name. The large table is loaded only when this is first called. */
export async function loadProvinces(): Promise<Province[]> {
  const { table } = await import('./municipalitiesTable');
  return table.map(([code, nome, comuni]) => ({ code, nome, comuni: comuni.split(',') }));
}
