import { store, useSelector } from '../Store';
import { getServiceOption } from '../Utils/productCatalog';
import type { ServiceKey, ServiceOption, ServiceRequest } from '../Utils/productCatalog';
import { navigateByName } from './navigation';

/** A service's menu entry, or null while it is switched off for the customer's agreement. */
export function getSingleServiceOption(service: ServiceKey | ServiceRequest): ServiceOption | null {
  const { disabledServices, agreement } = store.getState().user;
  return getServiceOption(service, { disabledServices, agreement, open: navigateByName });
}

/** The entries of those that are switched on. */
export const getEnabledServices = (services: (ServiceKey | ServiceRequest)[]): ServiceOption[] =>
  services.flatMap((service) => getSingleServiceOption(service) ?? []);

export const getIsServiceEnabled = (service: ServiceKey): boolean => getSingleServiceOption(service) !== null;

/** The same for what stays on the screen: it is drawn anew when the bank switches a service off or on. */
export function useProductServices() {
  const { disabledServices, agreement } = useSelector(({ user }) => user);
  const optionOf = (service: ServiceKey | ServiceRequest) =>
    getServiceOption(service, { disabledServices, agreement, open: navigateByName });
  return {
    getEnabledServices: (services: (ServiceKey | ServiceRequest)[]) => services.flatMap((one) => optionOf(one) ?? []),
    getIsServiceEnabled: (service: ServiceKey) => optionOf(service) !== null,
  };
}
