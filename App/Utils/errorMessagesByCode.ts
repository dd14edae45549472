import { isBankFailure } from '../Models/bank';
import { ErrorMessages } from './errorMessages';
import { editionName, settings } from './settings';

const refused = "L'operazione non è andata a buon fine";

// Don't correct the keys, not even the broken accent: some are whole sentences, exactly as the bank sends them.
const messages = new Map<string, string>([
  ...Object.entries(ErrorMessages),

  [
    'generaCredenzialiCliente.riconoscimento.clienteRegistrato.rivedo',
    'Sei già registrato in Area Clienti: se non li ricordi, recupera i tuoi dati di accesso',
  ],
  ['generaCredenzialiCliente.riconoscimento.nonTrovato.error', 'Utente non trovato'],
  [
    'credenziali.userId.prenotato.error',
    'Il nome utente che hai inserito è già stato scelto!\n Inserisci un altro nome utente',
  ],
  ['generaCredenzialiCliente.preregistrazione.nonValido.error', 'Codice Preregistrazione non valido'],

  ['appjson.generic.user', 'Si è verificato un errore generico durante il recupero dei dati utente'],
  ['panVirtuale.errMaxNumPanVirt', 'Superato il numero massimo di carte virtuali generabili'],
  ['panVirtuale.crea.erroreImportoOutOfBound', "L'importo è superiore alla disponibilità della carta"],
  ['riconoscimento.captcha.notValid.error', 'Il codice di sicurezza è errato'],
  ['Error.dati.input.invalid', 'Errore nei dati di input'],
  ['TIBCO-BW-BINDING-SOAP-550100', 'Qualcosa è andato storto, riprova in un secondo momento.'],
  ['V0001', 'CIN IBAN errato'],
  ['BF010', 'Conto destinatario estero'],
  ['002GT0108', 'Timeout API.'],
  ['La password precedente che hai inserito non Ã¨ corretta', 'La password precedente che hai inserito non è corretta'],
  [
    'La password inserita non rispetta i criteri di sicurezza',
    'La password inserita non rispetta i criteri di sicurezza',
  ],
  ['005VE0302', `${refused}. Il codice MAV che hai inserito non è corretto`],

  ...withMessage(['FUC01', 'V002'], 'Verifica i dati inseriti oppure effettua una nuova registrazione'),
  [
    'FUC02',
    `Si è verificato un problema con la tua utenza. Contattaci al numero ${settings.customerServiceNumber} (${settings.customerServiceRivedoNumber} da cellulare)`,
  ],
  [
    'FUC03',
    `Per recuperare le tue credenziali di accesso contattaci al numero ${withoutSpaces(settings.customerServiceNumber)} (${withoutSpaces(settings.customerServiceRivedoNumber)} da cellulare)`,
  ],

  ...withMessage(
    ['CRD001', 'CRD002', 'CRD003', 'TAG001'],
    'Per accedere alla tua Area Clienti devi aggiornare la password. Vai su Recupera i miei dati, scegli password e procedi con la modifica',
  ),
  ['FA2002', 'La tua utenza è bloccata. Devi attendere 30 minuti prima di accedere nuovamente.'],
  ...withMessage(
    ['F9010', 'F9011', 'F9015'],
    "Per accedere all'Area Clienti è necessario aggiornare il tuo numero di cellulare. Vai all'agenzia Zynera più vicina.",
  ),
  ...withMessage(
    ['F9014', 'FA1001'],
    `Si è verificato un problema con il Rivedo Token. Accedi all'Area Clienti della tua App ${editionName()} per attivare un nuovo Token`,
  ),
  [
    'FA1002',
    `Si è verificato un problema con il tuo Rivedo Token. Scrivici a ${settings.supportEmail} indicando il tuo Username e sarai ricontattato.`,
  ],
  [
    'FA0001',
    `Si è verificato un problema con la tua utenza. Scrivici a ${settings.supportEmail} indicando il tuo Username. Se preferisci, puoi chiamarci allo ${settings.supportPhoneNumber}, dal lunedì al venerdì, dalle 9 alle 17.30.`,
  ],
  ['F9013', "Si è verificato un errore nella generazione dell'otp. Ti invitiamo a riprovare in un altro momento"],
  [
    'FA0003',
    `Per completare la registrazione devi prima aggiornare il tuo indirizzo mail, recandoti presso un'Agenzia Zynera. Trovi la lista completa su ${settings.publicWebSite} nella sezione Dove Siamo.`,
  ],
  ...withMessage(['FCF001', 'FCF002'], 'Il codice fiscale inserito non è corretto.'),
  ['FA0002', ErrorMessages.errAccesso],
  ...withMessage(
    ['001FACRD001', '001FACRD002', '001FACRD003'],
    `${refused}. Le credenziali che hai inserito non sono corrette`,
  ),

  ['TIBMOBTOK000', `${refused}. Riprova più tardi.`],
  ['TIBMOBTOK900', 'Blocco temporaneo'],
  ['TIBMOBTOK901', 'Aggiornamento per device id non coincidente'],
  ['TIBMOBTOK902', 'Blocco temporaneo riprovare più tardi'],
  ['TIBMOBTOK903', 'Dispositivo malevolo'],
  ['TIBMOBTOK904', 'Numero massimo tentativi errati'],
  ['TIBMOBTOK905', 'Numero massimo token attivati'],
  ['TIBMOBTOK999', 'Blocco temporaneo riprovare in un secondo momento'],
  ['F003', 'Il nickname che hai scelto è già associato a un altro device'],
  ['RSA--30008:No available tokens', 'Blocco temporaneo RSA; riprova domani'],

  ...gatewayMessages(),
]);

function withMessage(keys: string[], message: string): [string, string][] {
  return keys.map((key) => [key, message]);
}

function withoutSpaces(number: string): string {
  return number.replaceAll(' ', '');
}

/** Messages for the payment gateway. Its codes are a service's number, such as "004", followed by an error code. */
function gatewayMessages(): [string, string][] {
  const codes: [services: string, codes: string][] = [
    ['004', 'GT0001-0004 GT0006-0021 GT0040-0042 GTG001 FA0001-0015 FA9999 FAF003 FAF9010-9012 FAF9014 FAF9015'],
    ['005', 'GT0015 GT0024 GT0027 GT0040-0042 GTV031-034 GTV040-046 GTF001 GTG001'],
    ['006', 'GT0001-0004 GT0006-0019 GT0025 GT0026 GT0028 GT0031 GT0037 GT0040-0042 GTV001-003 GTG001 FA0001-0015'],
    ['006', 'FAF003 FAF9010-9012 FAF9014 FAF9015 VEV004 VEV009-012'],
    ['007', 'GT0001-0004 GT0006-0019 GT0027 GT0029 GT0030 GT0033 GT0038 GT0040 GT0041 GT0043 GT0101 GT0102'],
    ['007', 'GT0131-0134 GT0145-0147 GTV031-034 GTV040-046 GTF001 GTG001 FA0001-0015 FA9999 FAF9010-9012 FAF9014'],
    ['007', 'FAF9015'],
    ['008 011 014 017', 'GT0015 GT0027 GTV031-034 GTV040-046 GTF001 GTG001'],
    ['010 013 016 019', 'GT0003 GT0027 GT0029 GT0033 GT0101 GT0102 GT0131-0134 GT0145-0147 GTV031-034 GTV040-046'],
    ['010 013 016 019', 'GTF001 GTG001'],
    ['009 012 015 018', 'GT0001-0004 GT0006-0019 GT0028 GT0031 GTV001-003 GTG001 FA0001-0015 FAF003 FAF9010-9012'],
    ['009 012 015 018', 'FAF9014 FAF9015 VEV004'],
    ['009', 'VEV005-008'],
    ['012 015 018', 'GTV031-034'],
    ['012', 'VEV013-016 VEV037'],
    ['015', 'VEV017-019 VEV035 VEV038'],
    ['018', 'VEV017-030 VEV035-039'],
  ];
  const wrongNumber = '. Controlla il numero abilitato nella sezione profilo';
  const wrongCode = '. Non hai inserito il codice OTP corretto';
  const reasons: Record<string, string> = {
    FAF9014: '. La password inserita non è corretta',
    FAF9011: wrongCode,
    FAF9012: wrongCode,
    FAF9010: wrongNumber,
    FAF9015: wrongNumber,
    FAF003: '. ll contatto è già presente nella rubrica',
  };
  const gatewayCodes = codes.flatMap(([services, ranges]) =>
    services.split(' ').flatMap((service) =>
      ranges
        .split(' ')
        .flatMap(expandRange)
        .map((code): [string, string] => [service + code, refused + (reasons[code] ?? '')]),
    ),
  );
  return [...gatewayCodes, ['009GT0014', `${refused}. Controlla il numero di telefono abilitato`]];
}

/** Expands a range of codes: "GT0001-0004" gives four codes. */
function expandRange(range: string): string[] {
  const [, family = '', first = '', last = first] = /^([A-Z]+)(\d+)(?:-(\d+))?$/.exec(range) ?? [];
  return Array.from(
    { length: Number(last) - Number(first) + 1 },
    (_, index) => family + String(Number(first) + index).padStart(first.length, '0'),
  );
}

/**
 * The message for one of the bank's error codes. Instead of a code, some services send a text key or a whole sentence.
 */
export const findErrorMessage = (code?: string | null): string | undefined => messages.get(code ?? '');

/** The app's message for a failed call to the bank, by error code; `fallback` for unknown codes and other errors. */
export const getErrorMessage = (failure: unknown, fallback: string = ErrorMessages.errorMessage): string =>
  (isBankFailure(failure) && findErrorMessage(failure.code)) || fallback;

/** The error text that the bank sent with a failed call, or `fallback` if there is none. */
export const getErrorDescription = (failure: unknown, fallback: string = ErrorMessages.errorMessage): string =>
  (isBankFailure(failure) && (failure.errors[0]?.errorDescription || failure.returnDescList[0])) || fallback;
