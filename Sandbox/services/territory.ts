/*
 * Answers address and nationality lookups from the app: the handlers take no customer, read their
 * search key from the path or the query and pass it to the lookup functions.
 */
import { data, OK } from '../answers';
import type { Module } from '../bank';
import { branchesIn, nationalities, provincesOf, regions } from '../territory';

const PUBLIC = '/digitalbank/EirMng/rest/public';

/** These services need no login: people type their address before they are customers. */
export const territory: Module = {
  open: {
    [`GET ${PUBLIC}/regionTerritory/V1/provinces/*`]: (call) => data({ province: provincesOf(call.rest[0] ?? '') }),

    [`GET ${PUBLIC}/regionTerritory/V1/regions`]: () => data({ ...OK, regions: regions() }),

    [`GET ${PUBLIC}/nationTerritory/V1/nationalities`]: () => data({ nationalities }),

    // A zip code wins over a region, even an empty one, because ?? skips only a missing parameter.
    [`GET ${PUBLIC}/agency/V1/agencies`]: ({ query }) =>
      data({ response: branchesIn(query.get('zipCode') ?? query.get('region') ?? '') }),
  },
};
