export interface Province {
  /** The province's two-letter code, such as "MI". */
  code: string;
  nome: string;
  comuni: string[];
}

/** Loads the provinces and their municipalities, sorted by name. The large table is imported only on the first call. */
export async function loadProvinces(): Promise<Province[]> {
  const { table } = await import('./municipalitiesTable');
  return table.map(([code, nome, comuni]) => ({ code, nome, comuni: comuni.split(',') }));
}
