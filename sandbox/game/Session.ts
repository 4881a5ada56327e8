/** One login: who it is, what was sent to it, and what it asked already, so that a client that comes back misses nothing. */
import { randomUUID } from 'node:crypto';
import { deflateSync } from 'node:zlib';
import type { SocketLink } from '../../src/engine/Socket';
import { encodeServerData, type Init, type ServerCmdData } from '../../src/runtime/net/protocol/protocol';
import type { Player } from './Player';
import type { Message } from './Turn';

/** In bytes: a client that missed more than this has to log in again. */
const KEPT = 2 * 2 ** 20;
/** What each frame takes besides its own bytes. */
const BESIDES = 100;
/** Messages from this size on travel compressed. */
const LARGE = 1024;

export class Session {
  readonly id = randomUUID();
  /** The account, once the login told it. */
  openId = '';
  /** Nobody as long as the account has no role. */
  player: Player | null = null;
  /** The player's record as the client knows it, once she is in. */
  record: Record<string, unknown> | null = null;
  /** When the line broke, if there is none. */
  leftTime = 0;
  private serverIndex = 0;
  private sent: { serverIndex: number; frame: Uint8Array }[] = [];
  private sentSize = 0;
  private readonly asked = new Set<number>();

  constructor(public link: SocketLink | null) {}

  /** Sends an envelope under the next server index and keeps it. */
  send(envelope: Init<ServerCmdData>) {
    const serverIndex = ++this.serverIndex;
    const frame = encodeServerData({ ...envelope, serverIndex });
    this.sent.push({ serverIndex, frame });
    this.sentSize += sizeOf(frame);
    if (this.sentSize > 2 * KEPT) this.forgetOldest();
    this.link?.send(frame as Uint8Array<ArrayBuffer>);
  }

  private forgetOldest() {
    let count = 0;
    while (this.sentSize > KEPT) this.sentSize -= sizeOf(this.sent[count++].frame);
    this.sent.splice(0, count);
  }

  /** Tells the client something unasked. */
  push({ id, data }: Message) {
    this.send({ result: true, messageId: id, ...packed(data) });
  }

  /** Notes a client index; true the first time it comes. */
  noteAsked(clientIndex: number) {
    if (this.asked.has(clientIndex)) return false;
    this.asked.add(clientIndex);
    return true;
  }

  /** What the client has not got yet; null when not all of it is there any more. */
  missedSince(serverIndex: number): Uint8Array[] | null {
    this.sent = this.sent.filter((kept) => kept.serverIndex > serverIndex);
    this.sentSize = this.sent.reduce((sum, { frame }) => sum + sizeOf(frame), 0);
    if (this.sent.length !== this.serverIndex - serverIndex) return null;
    return this.sent.map(({ frame }) => frame);
  }
}

const sizeOf = (frame: Uint8Array) => frame.length + BESIDES;

export function packed(data: Uint8Array) {
  return data.length < LARGE ? { data } : { data: deflateSync(data), compress: true };
}
