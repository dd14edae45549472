export interface Province {
  /** Two letters. */
  code: string;
  nome: string;
  comuni: string[];
}

/** The provinces by name, each with its municipalities by name. A large record: it loads when first asked for. */
export async function loadProvinces(): Promise<Province[]> {
  const { table } = await import('./municipalitiesTable');
  return table.map(([code, nome, comuni]) => ({ code, nome, comuni: comuni.split(',') }));
}
