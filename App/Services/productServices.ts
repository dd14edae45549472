import { store, useSelector } from '../Store';
import { getServiceOption } from '../Utils/productCatalog';
import type { ServiceKey, ServiceRequest } from '../Utils/productCatalog';
import { navigateByName } from './navigation';

/** Whether a service is switched on for the customer's agreement. */
export function getIsServiceEnabled(service: ServiceKey): boolean {
  const { disabledServices, agreement } = store.getState().user;
  return getServiceOption(service, { disabledServices, agreement, open: navigateByName }) !== null;
}

/**
 * The menu entries of those that are switched on. What asks by this hook is drawn anew when the bank switches a service
 * off or on.
 */
export function useProductServices() {
  const disabledServices = useSelector(({ user }) => user.disabledServices);
  const agreement = useSelector(({ user }) => user.agreement);
  const optionOf = (service: ServiceKey | ServiceRequest) =>
    getServiceOption(service, { disabledServices, agreement, open: navigateByName });
  return {
    getEnabledServices: (services: (ServiceKey | ServiceRequest)[]) => services.flatMap((one) => optionOf(one) ?? []),
    getIsServiceEnabled: (service: ServiceKey) => optionOf(service) !== null,
  };
}
