import { InfoPage } from '../../Components/InfoPage';

export const DirectCharges = () => (
  <InfoPage drawing="maintenance" title="Addebiti diretti" text="Il servizio non è disponibile. Riprova più tardi." />
);
export const DirectChargesDetail = DirectCharges;
