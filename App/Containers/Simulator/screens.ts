export { SimulatorePPScreen as SimulatorePP } from './SimulatorePP/SimulatorePPScreen';
export { SimulatorePPPromoScreen } from './SimulatorePPPromo/SimulatorePPPromoScreen';
