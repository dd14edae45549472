import { store, useSelector } from '../Store';
import { getServiceOption } from '../Utils/productCatalog';
import type { ServiceKey, ServiceRequest } from '../Utils/productCatalog';
import { navigateByName } from './navigation';

export function getIsServiceEnabled(service: ServiceKey): boolean {
  const { disabledServices, agreement } = store.getState().user;
  return getServiceOption(service, { disabledServices, agreement, open: navigateByName }) !== null;
}

/**
 * Like `getIsServiceEnabled`, but the component rerenders when the bank switches a service on or off.
 * `getEnabledServices` returns menu entries for the services that are switched on.
 */
export function useProductServices() {
  const disabledServices = useSelector(({ user }) => user.disabledServices);
  const agreement = useSelector(({ user }) => user.agreement);
  const optionOf = (service: ServiceKey | ServiceRequest) =>
    getServiceOption(service, { disabledServices, agreement, open: navigateByName });
  return {
    getEnabledServices: (services: (ServiceKey | ServiceRequest)[]) =>
      services.flatMap((service) => optionOf(service) ?? []),
    getIsServiceEnabled: (service: ServiceKey) => optionOf(service) !== null,
  };
}
