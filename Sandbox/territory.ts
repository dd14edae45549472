import { table } from '../App/Utils/municipalitiesTable';
import { isFiscalCode } from './identifiers';

interface Place {
  province: string;
  towns: string[];
}

const postcodes: Record<string, Place> = {
  '00184': { province: 'RM', towns: ['Roma'] },
  '10121': { province: 'TO', towns: ['Torino'] },
  '12010': { province: 'CN', towns: ['Argentera', 'Moiola'] },
  '20121': { province: 'MI', towns: ['Milano'] },
  '20124': { province: 'MI', towns: ['Milano'] },
  '22070': { province: 'CO', towns: ['Cirimido', 'Fenegrò'] },
  '22100': { province: 'CO', towns: ['Como'] },
  '25121': { province: 'BS', towns: ['Brescia'] },
  '50123': { province: 'FI', towns: ['Firenze'] },
  '80133': { province: 'NA', towns: ['Napoli'] },
};

const municipality = (zipCode?: string) => (name: string) => ({ description: name.toUpperCase(), zipCode });

/** The province of a postcode with the postcode's towns. Empty if the postcode is unknown. */
export function provincesOf(postcode: string) {
  const place = postcodes[postcode];
  const found = table.filter(([code]) => code === place?.province);
  return found.map(([acronym, name]) => ({
    acronym,
    description: name.toUpperCase(),
    municipality: place?.towns.map(municipality(postcode)) ?? [],
  }));
}

const regionProvinces: Record<string, string> = {
  Abruzzo: 'AQ CH PE TE',
  Basilicata: 'MT PZ',
  Calabria: 'CS CZ KR RC VV',
  Campania: 'AV BN CE NA SA',
  'Emilia-Romagna': 'BO FC FE MO PC PR RA RE RN',
  'Friuli-Venezia Giulia': 'GO PN TS UD',
  Lazio: 'FR LT RI RM VT',
  Liguria: 'GE IM SP SV',
  Lombardia: 'BG BS CO CR LC LO MB MI MN PV SO VA',
  Marche: 'AN AP FM MC PU',
  Molise: 'CB IS',
  Piemonte: 'AL AT BI CN NO TO VB VC',
  Puglia: 'BA BR BT FG LE TA',
  Sardegna: 'CA CI VS NU OG OR OT SS',
  Sicilia: 'AG CL CT EN ME PA RG SR TP',
  Toscana: 'AR FI GR LI LU MS PI PO PT SI',
  'Trentino-Alto Adige': 'BZ TN',
  Umbria: 'PG TR',
  "Valle d'Aosta": 'AO',
  Veneto: 'BL PD RO TV VE VI VR',
};

export const regions = () =>
  Object.entries(regionProvinces).map(([name, provinces]) => ({
    description: name.toUpperCase(),
    province: table
      .filter(([code]) => provinces.split(' ').includes(code))
      .map(([acronym, province, towns]) => ({
        acronym,
        description: province.toUpperCase(),
        municipality: towns.split(',').map(municipality()),
      })),
  }));

const nations = (text: string) =>
  text.split(',').map((nation) => ({ acronym: nation.slice(0, 3), description: nation.slice(4) }));

/** Countries grouped by nationality: Italian, outside the EU, in the EU. The app reads the groups by their position. */
export const nationalities = [
  { description: 'ITALIANA', nation: nations('ITA ITALIA') },
  {
    description: 'EXTRACOMUNITARIA',
    nation: nations(
      'ALB ALBANIA,ARG ARGENTINA,AUS AUSTRALIA,BRA BRASILE,CAN CANADA,CHN CINA,EGY EGITTO,PHL FILIPPINE,JPN GIAPPONE,IND INDIA,MAR MAROCCO,MDA MOLDAVIA,PER PERU,GBR REGNO UNITO,SMR SAN MARINO,SEN SENEGAL,USA STATI UNITI D’AMERICA,CHE SVIZZERA,TUN TUNISIA,UKR UCRAINA',
    ),
  },
  {
    description: 'COMUNITARIA',
    nation: nations(
      'AUT AUSTRIA,BEL BELGIO,BGR BULGARIA,HRV CROAZIA,FRA FRANCIA,DEU GERMANIA,GRC GRECIA,IRL IRLANDA,MLT MALTA,NLD PAESI BASSI,POL POLONIA,PRT PORTOGALLO,ROU ROMANIA,SVN SLOVENIA,ESP SPAGNA',
    ),
  },
];

const branch = (region: string, zipCode: string, streetAndNumber: string, competenceType = 'DIRETTO') => {
  const city = postcodes[zipCode]?.towns[0]?.toUpperCase() ?? '';
  return {
    region,
    competenceType,
    description: `FILIALE DI ${city}`,
    alternativeDescription: `Filiale di ${city} ${streetAndNumber}`,
    address: { streetAndNumber, zipCode, city },
    contacts: [{ value: `0${zipCode.slice(0, 2)}5550${zipCode.slice(2)}` }],
  };
};

/** Branches of type "NET" belong to an agent. */
const branches = [
  branch('LAZIO', '00184', 'VIA DEI GLICINI 18'),
  branch('LOMBARDIA', '20124', 'VIA DEI TIGLI 40', 'NET'),
  branch('LOMBARDIA', '20124', 'VIALE DELLE ROBINIE 7'),
  branch('LOMBARDIA', '22100', 'VIA DELLE MIMOSE 2'),
  branch('PIEMONTE', '10121', 'CORSO DEI PLATANI 5'),
  branch('TOSCANA', '50123', 'PIAZZA DEGLI ULIVI 3', 'NET'),
];

/** The branches in a place. `place` is a postcode or the name of a region. */
export const branchesIn = (place: string) =>
  branches.filter(({ region, address }) => region === place.toUpperCase() || address.zipCode === place);

/** The customers' birthplaces by their land register code, which is part of the fiscal code. */
const birthplaces: Record<string, Place> = {
  A794: { province: 'BG', towns: ['Bergamo'] },
  A944: { province: 'BO', towns: ['Bologna'] },
  B157: { province: 'BS', towns: ['Brescia'] },
  C933: { province: 'CO', towns: ['Como'] },
  D612: { province: 'FI', towns: ['Firenze'] },
  E507: { province: 'LC', towns: ['Lecco'] },
  F205: { province: 'MI', towns: ['Milano'] },
  F839: { province: 'NA', towns: ['Napoli'] },
  G337: { province: 'PR', towns: ['Parma'] },
  H501: { province: 'RM', towns: ['Roma'] },
  L219: { province: 'TO', towns: ['Torino'] },
  L682: { province: 'VA', towns: ['Varese'] },
  L736: { province: 'VE', towns: ['Venezia'] },
  L781: { province: 'VR', towns: ['Verona'] },
};

/** Reads sex, birth date and birthplace from a fiscal code. Undefined for wrong codes and unknown birthplaces. */
export function birthOf(fiscalCode: string, now: number) {
  const place = birthplaces[fiscalCode.slice(11, 15)];
  if (!isFiscalCode(fiscalCode) || !place) return undefined;
  const day = Number(fiscalCode.slice(9, 11));
  const thisYear = new Date(now).getFullYear();
  const year = thisYear - ((thisYear - Number(fiscalCode.slice(6, 8))) % 100);
  return {
    gender: day > 40 ? 'F' : 'M',
    date: new Date(year, 'ABCDEHLMPRST'.indexOf(fiscalCode.charAt(8)), day % 40).getTime(),
    city: place.towns[0]!.toUpperCase(),
    province: place.province,
    country: 'ITALIA',
  };
}
