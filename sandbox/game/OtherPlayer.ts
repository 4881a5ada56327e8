/** Second player in a test, without a client: sends requests, and collects pushes (messages that answer no request). */
import { unzlibSync } from 'fflate';
import type { SocketLink } from '../../src/engine/Socket';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import {
  type CommandTypes,
  decodePush,
  decodeReply,
  decodeServerData,
  encodeClientData,
  encodeRequest,
  type PushTypes,
  type ServerCmdData,
} from '../../src/runtime/net/protocol/protocol';
import { error } from './GameError';

export class OtherPlayer {
  id = 0;
  private lastIndex = 0;
  private readonly replies = new Map<number, (reply: ServerCmdData) => void>();
  private readonly news: { code: string; data: Uint8Array }[] = [];

  constructor(private readonly link: SocketLink) {
    link.onmessage = ({ data }) => this.take(decodeServerData(new Uint8Array(data)));
  }

  /** Logs in. If the account has no player yet, creates one. */
  async enter(openId: string) {
    if (!this.link.readyState) await new Promise((opened) => Object.assign(this.link, { onopen: opened }));
    const { player } = await this.ask(CmdCode.PlayerReg, { clientVO: { openId } });
    this.id = player?.playerId ?? 0;
  }

  /** Sends a request and returns the reply. Throws a `GameError` if the server refuses the request. */
  async ask<C extends keyof CommandTypes>(code: C, request: CommandTypes[C]['req'] = {}) {
    const clientIndex = ++this.lastIndex;
    const data = encodeRequest(code, request);
    const answer = new Promise<ServerCmdData>((resolve) => this.replies.set(clientIndex, resolve));
    this.link.send(encodeClientData({ messageId: Number(code), clientIndex, data }) as Uint8Array<ArrayBuffer>);
    const reply = await answer;
    if (!reply.result) throw error(reply.errorCode, new TextDecoder().decode(reply.data));
    return decodeReply(code, reply.data);
  }

  /** Returns all pushes with this code that have arrived so far, including those that came together with a reply. */
  heard<C extends keyof PushTypes>(code: C) {
    return this.news.filter((news) => news.code === code).map(({ data }) => decodePush(code, data));
  }

  private take(envelope: ServerCmdData) {
    const { clientIndex, messageId, appendData, compress } = envelope;
    const data = compress ? unzlibSync(envelope.data) : envelope.data;
    if (!clientIndex) this.news.push({ code: String(messageId), data });
    for (const item of appendData?.appendItem ?? []) this.news.push({ code: String(item.id), data: item.data });
    this.replies.get(clientIndex)?.({ ...envelope, data });
    this.replies.delete(clientIndex);
  }
}
