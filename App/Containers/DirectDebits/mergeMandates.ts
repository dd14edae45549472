import type { SepaDirectDebits } from '../../Models/payments';
import { isClosed } from '../../Utils/mandates';

type Entry = SepaDirectDebits;

const upper = (text: string | null | undefined) => text?.toUpperCase() ?? '';

const hasStatus = (...statuses: string[]) => {
  return ({ status }: Entry) => statuses.includes(upper(status));
};

const isListed = hasStatus('ACTIVE', 'REVOKED', 'CANCELED', 'BLOCKED', 'UNBLOCKED');
const isBlocked = hasStatus('BLOCKED');
const isOpen = hasStatus('BOOKED', 'RUNNING', 'FORWARDED');
const isExecuted = hasStatus('EXECUTED');
const isRefused = hasStatus('REFUSED');

/** Whether both records are about the same mandate. The reference can come in upper or lower case. */
const isSameMandate = (one: Entry) => (other: Entry) =>
  !!one.mandateId && upper(one.mandateId) === upper(other.mandateId) && one.accountNumber === other.accountNumber;

const timeOf = ({ insertDate }: Entry) => insertDate ?? 0;

const earliest = (requests: Entry[]): Entry | undefined => requests.toSorted((a, b) => timeOf(a) - timeOf(b))[0];

/**
 * Returns what the list shows for a mandate: an open request to revoke it (or, if it is closed, to set it up again),
 * otherwise the mandate itself.
 */
function entryFor(mandate: Entry, executions: Entry[], revocations: Entry[]): Entry {
  const own = executions.filter(isSameMandate(mandate));
  if (isClosed(mandate)) return earliest(own.filter(isOpen)) ?? mandate;
  const ends = isBlocked(mandate) ? [] : revocations.filter(isSameMandate(mandate)).filter(isOpen);
  const entry = earliest(ends) ?? mandate;
  const asked = own.filter((request) => isOpen(request) || isExecuted(request)).map(timeOf);
  return asked.length > 0 ? { ...entry, lastInsertDate: Math.max(...asked) } : entry;
}

/**
 * Whether a request replaces another one in the list. Open requests win over settled ones, later ones over earlier
 * ones.
 */
function replaces(listed: Entry, request: Entry): boolean {
  const isLater = timeOf(request) > timeOf(listed);
  return isOpen(listed) ? isOpen(request) && isLater : isOpen(request) || isLater;
}

/**
 * The open and refused requests for mandates that don't exist yet. Of several requests for the same mandate, only one
 * is returned: see `replaces`.
 */
function requestsWithoutMandate(executions: Entry[], mandates: Entry[]): Entry[] {
  const places: Entry[] = [];
  for (const request of executions) {
    if (mandates.some(isSameMandate(request))) continue;
    const place = places.findIndex(isSameMandate(request));
    const listed = places[place];
    if (!listed) places.push(request);
    else if (replaces(listed, request)) places[place] = request;
  }
  return places.filter((request) => isOpen(request) || isRefused(request));
}

const dateOf = ({ lastInsertDate, insertDate, executionDate }: Entry) =>
  lastInsertDate || insertDate || executionDate || 0;

const isRequest = ({ type }: Entry) => type === 'REQ REVOKE' || type === 'REQ EXECUTION';

/** If two requests have the same date, the newer one has the larger key. */
const byKey = (a: Entry, b: Entry) =>
  isRequest(a) && isRequest(b) ? Number(b.identificationKey) - Number(a.identificationKey) : 0;

/**
 * The bank keeps separate records for a mandate and for each request about it. The list shows each mandate once, the
 * newest first.
 */
export function mergeMandates(records: Entry[]): Entry[] {
  const mandates = records.filter((record) => record.type?.trim() === 'MAN' && isListed(record));
  const executions = records.filter(({ type }) => upper(type) === 'REQ EXECUTION');
  const revocations = records.filter(({ type }) => upper(type) === 'REQ REVOKE');
  return [
    ...mandates.map((mandate) => entryFor(mandate, executions, revocations)),
    ...requestsWithoutMandate(executions, mandates),
  ].toSorted((a, b) => dateOf(b) - dateOf(a) || byKey(a, b));
}
