import type { PushMessage } from '../../App/Models/push';
import { createGUID } from '../../App/Utils/identifiers';
import { json } from '../answers';
import type { Bank, Module } from '../bank';

/** A push message. `ndg` is the customer who receives it; without `ndg`, all phones do. */
interface SentPush extends PushMessage {
  at: number;
  ndg?: string;
}

const KEY = Symbol('push messages');

/** All push messages since the sandbox's last reset, oldest first. */
export const pushesOf = (bank: Bank) => bank.moduleState(KEY, (): SentPush[] => []);

export function sendPush(bank: Bank, message: PushMessage, ndg?: string): SentPush {
  const sent = { notificationId: createGUID(), ...message, at: bank.now(), ndg };
  pushesOf(bank).push(sent);
  return sent;
}

export const push: Module = {
  open: {
    /**
     * Phones poll this service for new push messages. They send the `count` of the last answer back as `after`. Without
     * `after`, the answer has no messages.
     */
    'GET /sandbox/push': (call, bank) => {
      const pushes = pushesOf(bank);
      return json({ count: pushes.length, messages: pushes.slice(Number(call.query.get('after') ?? pushes.length)) });
    },
  },
};
