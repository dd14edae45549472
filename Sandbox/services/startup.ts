import { trivexVersion, version } from '../../App/Utils/settings';
import { json } from '../answers';
import type { Bank, Module, OpenService } from '../bank';
import { editions } from '../content';

interface LogRecord {
  at: number;
  appLogLevel?: string;
  message?: string;
  messageObj?: string;
  [field: string]: unknown;
}

const LOGS = Symbol('logs');
const MAX_LOGS = 1000;

/** The last `MAX_LOGS` log entries that the app has sent, latest first. */
export const logsOf = (bank: Bank) => bank.moduleState(LOGS, (): LogRecord[] => []);

const everything = {
  configurationObj: {
    item: [
      { key: 'enable', value: 'true' },
      { key: 'levels', value: 'DEBUG INFO WARNING ERROR GRADLS' },
    ],
  },
};

const startUpDocument: OpenService = (_, bank) =>
  json({
    maintenanceText: 'Stiamo lavorando per te: l’app torna disponibile tra poco. Le tue carte funzionano come sempre.',
    iosVersion: bank.minimumVersion,
    androidVersion: bank.minimumVersion,
    appUpdateText:
      'C’è una nuova versione dell’app, più sicura e più veloce. Aggiornala per continuare: bastano pochi secondi.',
  });

export const startup: Module = {
  open: {
    'GET /appBD/config-mapping/configurations.json': () =>
      json({ [version]: everything, [trivexVersion]: everything, DEFAULT: everything }),

    'POST /b2c/rest/public/logApp/V1/logs': (call, bank) => {
      const logs = logsOf(bank);
      logs.unshift({ ...call.json<LogRecord>(), at: bank.now() });
      logs.length = Math.min(logs.length, MAX_LOGS);
      return json({});
    },

    // The real bank's gateway replaces the app's fraud-detection cookie: the app must restore its own.
    'GET /appBD/environment.json': () =>
      json({ disableAppleWallet: 'false' }, 200, { 'set-cookie': 'dint-id=other; Path=/' }),

    'GET /appBD/config-mapping/disabledServices.json': () => json({ DEFAULT_PARTNER: { disabledServices: [] } }),

    ...Object.fromEntries(
      Object.keys(editions).map((folder) => [`GET ${folder}/public/app-startup.menu.json`, startUpDocument]),
    ),
  },
};
