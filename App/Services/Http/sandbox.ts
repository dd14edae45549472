import type { InboxMessage, PushMessage } from '../../Models/push';
import { settings } from '../../Utils/settings';
import { send } from './transport';

/** What outside SDKs would send to their makers on their own. */
type Report = 'analytics' | 'events' | 'fraud' | 'push' | 'survey';

/** Rejects when nobody has taken it: in production there is nobody to. */
export async function sendReport(kind: Report, content: object): Promise<void> {
  if (!settings.sandboxURL) throw new Error(`No SDK takes reports on ${kind}`);
  const { respInfo } = await send({
    method: 'POST',
    url: `${settings.sandboxURL}/reports/${kind}`,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(content),
  });
  if (respInfo.status >= 400) throw new Error(`The sandbox refused a report: ${respInfo.status}`);
}

interface Pushes {
  /** What to ask after next time. */
  count: number;
  messages: (PushMessage & { ndg?: string })[];
}

/** The push messages since the first `after` ones; without it none, only their count. */
export async function fetchPushes(after?: number): Promise<Pushes> {
  const query = after === undefined ? '' : `?after=${after}`;
  return (await send({ method: 'GET', url: `${settings.sandboxURL}/push${query}` })).json<Pushes>();
}

async function askInbox(method: 'GET' | 'POST' | 'DELETE', path: string, user: string) {
  const url = `${settings.sandboxURL}/inbox${path}?user=${encodeURIComponent(user)}`;
  const answer = await send({ method, url });
  if (answer.respInfo.status >= 400) throw new Error(`The sandbox refused the inbox: ${answer.respInfo.status}`);
  return answer;
}

/** The messages kept for the customer whose phone this is, the latest first. */
export const fetchInbox = async (user: string): Promise<InboxMessage[]> =>
  (await askInbox('GET', '', user)).json<InboxMessage[]>();

export const readFromInbox = (user: string, id: string) => askInbox('POST', `/${encodeURIComponent(id)}/read`, user);

export const deleteFromInbox = (user: string, id: string) => askInbox('DELETE', `/${encodeURIComponent(id)}`, user);
