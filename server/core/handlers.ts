import type { RequestAddress } from '#data/addresses/address';
import type { Message, Values } from '#data/codec';
import type { TextKey } from '#data/content';
import type { ActionResult } from '#data/messages/common';
import type { Connection, Player } from './state';

/** The fields of the reply. `actionResult` is added: a request is granted unless it was refused. */
export type Answer<Reply> = Values<Reply> | void;

type Answerer = (request: never, asker: never) => Answer<Message>;

export interface Handler {
  address: RequestAddress;
  /** Whether it serves connections that have no character yet. */
  isEntry: boolean;
  answer: Answerer;
}

const handlers = new Map<string, Handler>();

/** Answers a request of a player who is in the game. */
export const handle = <Request extends Message, Reply extends Message>(
  address: RequestAddress<Request, Reply>,
  answer: (request: Request, player: Player) => Answer<Reply>,
): void => add({ address, isEntry: false, answer });

/** Answers a request on the way into the game, when there is a connection but no character yet. */
export const handleEntry = <Request extends Message, Reply extends Message>(
  address: RequestAddress<Request, Reply>,
  answer: (request: Request, session: Connection) => Answer<Reply>,
): void => add({ address, isEntry: true, answer });

export const handlerOf = (dest: number, cmd: number): Handler | undefined => handlers.get(`${dest}-${cmd}`);

function add(handler: Handler): void {
  const { name, dest, cmd } = handler.address;
  if (handlers.has(`${dest}-${cmd}`)) throw new Error(`"${name}" is handled twice.`);
  handlers.set(`${dest}-${cmd}`, handler);
}

/** What a refusal tells besides its code, such as the level that is needed. */
export type Details = Partial<Pick<ActionResult, 'exp' | 'level' | 'gold' | 'orders' | 'coldTime'>>;

/** Why a request is not granted, as a message code. */
export class Refusal extends Error {
  readonly details: Details;

  constructor(code: string, details: Details = {}) {
    super(code);
    this.details = details;
  }
}

/** Words to read, or a code that has some: a key of the texts, or numbers that the client knows. */
type Reason<Code> = Code extends `${string}_${string}` ? TextKey | `${number}_${string}` : Code;

/** Ends the request with what the player reads. Refuse before you change anything. */
export function refuse<const Code extends string>(code: Reason<Code>, details?: Details): never {
  throw new Refusal(code, details);
}
