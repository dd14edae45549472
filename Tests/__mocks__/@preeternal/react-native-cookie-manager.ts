/** The phone's cookies by host. Each test file starts without cookies. */
const jar = new Map<string, Record<string, { name: string; value: string }>>();

const CookieManager = {
  get: async (address: string) => jar.get(new URL(address).host) ?? {},
  async set(address: string, cookie: { name: string; value: string }) {
    const { host } = new URL(address);
    jar.set(host, { ...jar.get(host), [cookie.name]: cookie });
    return true;
  },
  async clearAllStores() {
    jar.clear();
    return true;
  },
};

export default CookieManager;
