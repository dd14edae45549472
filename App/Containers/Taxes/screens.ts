export { F23Screen as NuovoF23 } from './F23/F23Screen';
export { F24Screen as NuovoF24 } from './F24/F24Screen';
export { F23F24DetailScreen as F23F24Detail } from './TaxDetail/F23F24DetailScreen';
export { F23F24IndexScreen as F23F24Index } from './TaxesHome/F23F24IndexScreen';
export { F23F24InfoScreen as F23F24Info } from './TaxesHome/F23F24InfoScreen';
export { F23F24ListScreen as F23F24List } from './TaxesHome/F23F24ListScreen';
