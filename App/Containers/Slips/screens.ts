export { BollettinoDetailScreen as BollettinoDetail } from './BillDetail/BollettinoDetailScreen';
export { RataZyneraScreen as RataZynera } from './InstalmentPayment/RataZyneraScreen';
export { BollettinoMavRavScreen as BollettinoMavRav } from './MavPayment/BollettinoMavRavScreen';
export { BollettinoBiancoScreen as BollettinoBianco } from './SlipPayment/BollettinoBiancoScreen';
export { BollettinoIndexScreen as BollettinoIndex } from './SlipsHome/BollettinoIndexScreen';
export { BollettinoListScreen as BollettinoList } from './SlipsHome/BollettinoListScreen';
