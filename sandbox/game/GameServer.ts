/** The stand-in game server: it speaks the real one's envelopes over a WebSocket, or inside a test, and keeps what the main road needs. */
import { readdirSync } from 'node:fs';
import type { Server } from 'node:http';
import { deflateSync } from 'node:zlib';
import { WebSocketServer } from 'ws';
import type { SocketLink } from '../../src/engine/Socket';
import { socketPair } from '../../src/engine/testing/socketPair';
import { CmdCode, cmdName } from '../../src/runtime/net/CmdCode';
import {
  type ClientCmdData,
  type CommandTypes,
  decodeClientData,
  decodeRequest,
  encodePush,
  encodeReply,
  encodeServerData,
  type Init,
  type PushTypes,
} from '../../src/runtime/net/protocol/protocol';
import { Call, type Handlers } from './Call';
import { GameError } from './GameError';
import { Session } from './Session';
import { hourOf } from './serverZone';
import { World } from './World';

type Code = keyof CommandTypes;
type Answer = object | GameError | ((request: any, call: Call) => object);

const PATH = '/server';
/** Replies from this size on travel compressed. */
const LARGE = 1024;
const SERVER_FAULT = 1;
const BANNED = 154;

/** Each file of the folder answers the requests of one feature. */
const handlers: Handlers = {};
for (const file of readdirSync(new URL('./features', import.meta.url))) {
  if (!/\.test\.ts$/.test(file)) Object.assign(handlers, (await import(`./features/${file.slice(0, -3)}.ts`)).handlers);
}

export interface GameServerOptions {
  /** Where players are kept between two runs. */
  file?: string;
  now?: () => number;
  /** Whether the back office has checked an account's login; without one everybody is believed. */
  isChecked?: (openId: string, sign: string, checkTime: number) => boolean;
}

export class GameServer {
  readonly world: World;
  readonly now: () => number;
  readonly isChecked: NonNullable<GameServerOptions['isChecked']>;
  /** By session id. */
  private readonly sessions = new Map<string, Session>();
  private readonly answers = new Map<string, Answer>();
  private hour: number;

  constructor({ file, now = Date.now, isChecked = () => true }: GameServerOptions = {}) {
    this.now = now;
    this.isChecked = isChecked;
    this.world = new World(now(), file);
    this.hour = hourOf(now());
  }

  // ---- ways in

  /** Serves the WebSocket at "/server" of an HTTP server, and tells its players of every new hour. */
  attach(httpServer: Server) {
    const hours = setInterval(() => this.tellHour(), 1000);
    httpServer.on('close', () => clearInterval(hours));
    const sockets = new WebSocketServer({ noServer: true });
    httpServer.on('upgrade', (request, socket, head) => {
      if (request.url?.split('?')[0] !== PATH) return;
      sockets.handleUpgrade(request, socket, head, (link) => this.accept(link as unknown as SocketLink));
    });
  }

  /** A client's end of a connection within this process: `Socket.open = () => server.connect()`. */
  connect(): SocketLink {
    const [client, server] = socketPair();
    this.accept(server);
    return client;
  }

  // ---- what tests and features call

  /** Sends something unasked; a player who is away gets it on coming back. */
  push<C extends keyof PushTypes>(playerId: number, code: C, body: Init<PushTypes[C]>) {
    const data = encodePush(code, body);
    this.sessionOf(playerId)?.send({ result: true, messageId: Number(code), ...packed(data) });
  }

  /** Ends a player's session: 0 for a login elsewhere, 1 for a server that can't be reached. */
  kick(playerId: number, type = 0) {
    this.push(playerId, CmdCode.PlayerKick, { type });
    this.end(this.sessionOf(playerId));
  }

  /** Ends a player's session with a ban and its reason. */
  ban(playerId: number, reason = '') {
    const session = this.sessionOf(playerId);
    session?.send(refusal(Number(CmdCode.PlayerKick), 0, new GameError(BANNED, reason)));
    this.end(session);
  }

  /** Cuts a player's line; the session waits for her return. */
  cut(playerId: number) {
    this.sessionOf(playerId)?.link?.close();
  }

  isOnline(playerId: number) {
    return !!this.sessionOf(playerId)?.link;
  }

  /** From now on a command gets this reply, or this refusal, whatever its handler would say; null lets the handler speak again. */
  answer<C extends Code>(code: C, answer: Init<CommandTypes[C]['rsp']> | GameError | NonNullable<Handlers[C]> | null) {
    if (answer) this.answers.set(code, answer as Answer);
    else this.answers.delete(code);
  }

  /** Makes a session the account's only one. */
  enter(session: Session, openId: string) {
    for (const other of this.sessions.values()) {
      if (other === session || other.openId !== openId) continue;
      if (other.link && other.player) this.kick(other.player.playerId);
      else this.end(other);
    }
    session.openId = openId;
    session.player = this.world.byOpenId(openId);
    this.sessions.set(session.id, session);
  }

  /** The body of the reply to a request. */
  reply(code: Code, body: Uint8Array, call: Call): Uint8Array {
    const answer = this.answers.get(code) ?? handlers[code] ?? {};
    if (answer instanceof GameError) throw answer;
    const fields = typeof answer === 'function' ? answer(decodeRequest(code, body) as never, call) : answer;
    return encodeReply(code, fields);
  }

  // ---- connections

  private accept(link: SocketLink) {
    let session = new Session(link);
    link.binaryType = 'arraybuffer';
    link.onmessage = ({ data }) => {
      if (session.link !== link) return;
      try {
        const request = decodeClientData(new Uint8Array(data));
        if (String(request.messageId) === CmdCode.PlayerReconnect) session = this.resume(session, request);
        else this.handle(session, request);
      } catch (error) {
        console.error('The game server cannot read a request:', error);
        link.close();
      }
    };
    link.onclose = () => {
      if (session.link === link) session.link = null;
    };
    link.onerror = () => {};
  }

  private handle(session: Session, { clientIndex, messageId, data, operationId }: ClientCmdData) {
    // A client that came back asks again for what it got no answer to: that answer is on its way already.
    if (!session.isNew(clientIndex)) return;
    const call = new Call(this, session);
    try {
      const body = this.reply(String(messageId) as Code, data, call);
      const appendData = call.appended.length ? { appendItem: call.appended } : undefined;
      session.send({ clientIndex, result: true, messageId, operationId, appendData, ...packed(body) });
    } catch (error) {
      if (!(error instanceof GameError)) console.error(`${cmdName(String(messageId))} failed:`, error);
      session.send(refusal(messageId, clientIndex, error));
    }
    if (session.player) session.player.lastSeenTime = this.now();
    this.world.saveSoon();
  }

  /** Goes on with an earlier session on a new connection. The answer belongs to this connection alone: it is not kept. */
  private resume(fresh: Session, { clientIndex, messageId, data }: ClientCmdData): Session {
    const request = decodeRequest(CmdCode.PlayerReconnect, data);
    const session = this.sessions.get(request.sessionId ?? '');
    const isOwn = !!session && (session.player?.playerId ?? 0) === Number(request.playerId ?? 0);
    const messages = isOwn ? session.missedSince(request.severIndex ?? 0) : null;
    const { link } = fresh;
    const body = encodeReply(CmdCode.PlayerReconnect, { result: !!messages, messages: messages ?? [] });
    link?.send(encodeServerData({ clientIndex, result: true, messageId, ...packed(body) }) as Uint8Array<ArrayBuffer>);
    if (!session || !messages) return fresh;
    const old = session.link;
    session.link = link;
    old?.close();
    return session;
  }

  private tellHour() {
    const hour = hourOf(this.now());
    if (hour === this.hour) return;
    this.hour = hour;
    for (const { player } of this.sessions.values())
      if (player) this.push(player.playerId, CmdCode.HourRefreshBc, { hour });
  }

  private sessionOf(playerId: number) {
    return [...this.sessions.values()].find(({ player }) => player?.playerId === playerId);
  }

  private end(session: Session | undefined) {
    if (!session) return;
    this.sessions.delete(session.id);
    session.link?.close();
    session.link = null;
  }
}

function packed(data: Uint8Array) {
  return data.length < LARGE ? { data } : { data: deflateSync(data), compress: true };
}

function refusal(messageId: number, clientIndex: number, error: unknown) {
  const { code, text } = error instanceof GameError ? error : new GameError(SERVER_FAULT);
  return { clientIndex, result: false, messageId, errorCode: code, data: new TextEncoder().encode(text) };
}
