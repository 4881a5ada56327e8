/** One login of a player. Remembers messages and requests, so that nothing is lost when the client has to reconnect. */
import { randomUUID } from 'node:crypto';
import { deflateSync } from 'node:zlib';
import type { SocketLink } from '../../src/engine/Socket';
import { encodeServerData, type Init, type ServerCmdData } from '../../src/runtime/net/protocol/protocol';
import type { Player } from './Player';
import type { Message } from './Turn';

/**
 * How many bytes of sent messages are kept for a client that reconnects. If the client missed more, it has to log in
 * again.
 */
const KEPT = 2 * 2 ** 20;
/** Bytes of memory that each kept message needs besides its content. */
const BESIDES = 100;
/** Size in bytes from which messages are compressed. */
const LARGE = 1024;

export class Session {
  readonly id = randomUUID();
  /** Id of the account; empty before the login. */
  openId = '';
  /** Null before the login, and while the account has no player yet. */
  player: Player | null = null;
  /** The player's record as it was last sent to the client, to find what has changed since; null before the login. */
  record: Record<string, unknown> | null = null;
  /** When the connection broke. Only valid while `link` is null. */
  leftTime = 0;
  private serverIndex = 0;
  private sent: { serverIndex: number; frame: Uint8Array }[] = [];
  private sentSize = 0;
  private readonly asked = new Set<number>();

  constructor(public link: SocketLink | null) {}

  /** Sends a message with the next number (server index), and keeps it in case the client has to reconnect. */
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

  /** Sends a message that doesn't answer a request. */
  push({ id, data }: Message) {
    this.send({ result: true, messageId: id, ...packed(data) });
  }

  /** Remembers a request by the number that the client gave it. Returns false if the request has arrived before. */
  noteAsked(clientIndex: number) {
    if (this.asked.has(clientIndex)) return false;
    this.asked.add(clientIndex);
    return true;
  }

  /**
   * Returns all messages that were sent after the one with this server index, or null if some of them aren't kept any
   * more.
   */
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
