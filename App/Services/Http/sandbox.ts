import type { InboxMessage, PushMessage } from '../../Models/push';
import { settings } from '../../Utils/settings';
import { send } from './transport';

/** The kinds of reports that third-party SDKs would send to their own servers. The sandbox collects them instead. */
type Report = 'analytics' | 'events' | 'fraud' | 'push' | 'survey';

/** Sends a report to the sandbox. Rejects in production, where there is no sandbox. */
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
  /** The number of push messages so far. Pass it as `after` in the next call. */
  count: number;
  messages: (PushMessage & { ndg?: string })[];
}

/** Fetches the push messages after the first `after` ones. Without `after`, fetches only their count. */
export async function fetchPushes(after?: number): Promise<Pushes> {
  const query = after === undefined ? '' : `?after=${after}`;
  return (await send({ method: 'GET', url: `${settings.sandboxURL}/push${query}` })).json<Pushes>();
}

async function callInbox(method: 'GET' | 'POST' | 'DELETE', path: string, user: string) {
  const url = `${settings.sandboxURL}/inbox${path}?user=${encodeURIComponent(user)}`;
  const answer = await send({ method, url });
  if (answer.respInfo.status >= 400) throw new Error(`The sandbox refused the inbox: ${answer.respInfo.status}`);
  return answer;
}

/** Fetches a customer's inbox messages, newest first. `user` is the customer's `ndg`. */
export const fetchInbox = async (user: string): Promise<InboxMessage[]> =>
  (await callInbox('GET', '', user)).json<InboxMessage[]>();

export const readFromInbox = (user: string, id: string) => callInbox('POST', `/${encodeURIComponent(id)}/read`, user);

export const deleteFromInbox = (user: string, id: string) => callInbox('DELETE', `/${encodeURIComponent(id)}`, user);
