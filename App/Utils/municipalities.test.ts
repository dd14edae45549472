import { loadProvinces } from './municipalities';

it('contains the municipalities that existed before the mergers', async () => {
  const provinces = await loadProvinces();
  const counts = Object.fromEntries(provinces.map(({ code, comuni }) => [code, comuni.length]));
  expect(provinces).toHaveLength(110);
  expect(counts).toMatchObject({ CH: 104, AQ: 108, MT: 31, CS: 155, AV: 119, NA: 92, BO: 60, RN: 27, PC: 48, UD: 136 });
  expect(counts).toMatchObject({ CI: 23, VS: 28, OG: 23, OT: 26, MB: 55, FM: 40, BT: 10 });
});

it('sorts provinces and municipalities as in the tax forms', async () => {
  const provinces = await loadProvinces();
  const names = provinces.map(({ nome }) => nome);
  expect(names.slice(names.indexOf("L'Aquila"), names.indexOf('Latina') + 1)).toEqual([
    "L'Aquila",
    'La Spezia',
    'Latina',
  ]);
  expect(provinces.find(({ code }) => code === 'TS')?.comuni).toEqual([
    'Duino-Aurisina',
    'Monrupino',
    'Muggia',
    'San Dorligo della Valle - Dolina',
    'Sgonico',
    'Trieste',
  ]);
  const chieti = provinces.find(({ code }) => code === 'CH')?.comuni ?? [];
  expect(chieti.indexOf('Santa Maria Imbaro')).toBeLessThan(chieti.indexOf("Sant'Eusanio del Sangro"));
});
