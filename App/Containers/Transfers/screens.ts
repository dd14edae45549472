export { BonificoSepaScreen as BonificoSepa } from './SepaTransfer/BonificoSepaScreen';
