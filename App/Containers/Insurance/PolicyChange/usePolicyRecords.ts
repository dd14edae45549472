import { useCurrentPolicy } from '../usePolicy';
import { usePolicyOffer } from './usePolicyOffer';

/** All data that a change of a pack has to send. What isn't loaded or up to date is missing in `records`. */
export function usePolicyRecords(dossierNumber?: string) {
  const { offer, needs, retryFailed } = usePolicyOffer({ staysFresh: true });
  const policy = useCurrentPolicy(dossierNumber);
  return {
    offer,
    records: { ...policy.data, offer: offer.data ?? undefined, needs: needs.data },
    retryFailed: () => {
      retryFailed();
      if (policy.failure) policy.retry();
    },
  };
}
