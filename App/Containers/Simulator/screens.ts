export { SimulatorePPScreen as SimulatorePP } from './LoanSimulator/SimulatorePPScreen';
export { SimulatorePPPromoScreen } from './LoanOffer/SimulatorePPPromoScreen';
