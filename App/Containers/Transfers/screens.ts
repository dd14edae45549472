export { BonificoSepaScreen as BonificoSepa } from './SepaTransfer/BonificoSepaScreen';
export { BonificoDetailScreen as BonificoDetail } from './TransferDetail/BonificoDetailScreen';
export { BonificiIndexScreen as BonificiIndex } from './TransfersHome/BonificiIndexScreen';
export { BonificiListScreen as BonificiList } from './TransfersHome/BonificiListScreen';
export { BonificiSepa, BonificoAgevolazioniFiscali, BonificoExtraSepa, BonificoRicorrente } from './Wizard/entries';
