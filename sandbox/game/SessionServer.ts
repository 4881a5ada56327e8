/**
 * Connections and logins of the game server: accepts clients, and lets players come back after their connection broke.
 */
import type { Server } from 'node:http';
import { WebSocketServer } from 'ws';
import { Minute } from '../../src/core/defs/Constants';
import type { SocketLink } from '../../src/engine/Socket';
import { socketPair } from '../../src/engine/testing/socketPair';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import {
  type ClientCmdData,
  decodeClientData,
  decodeRequest,
  encodePush,
  encodeReply,
  encodeServerData,
  type Init,
  type PushTypes,
} from '../../src/runtime/net/protocol/protocol';
import { GameError } from './GameError';
import { reportFault } from './reportFault';
import { packed, Session } from './Session';
import type { World } from './World';

const PATH = '/server';
/** Milliseconds after which a disconnected player has to log in again. */
const AWAY = 30 * Minute;
/** Maximum size of a request in bytes. A larger request closes the connection. */
const LARGEST_REQUEST = 2 ** 18;
const SERVER_FAULT = 1;
const BANNED = 154;

export abstract class SessionServer {
  /** Sessions by account id. */
  protected readonly sessions = new Map<string, Session>();
  abstract readonly world: World;

  /** Runs a request and sends the reply. */
  protected abstract handle(session: Session, request: ClientCmdData): void;

  abstract now(): number;

  // ---- ways to connect

  /** Accepts WebSocket connections at "/server" of an HTTP server. */
  attach(httpServer: Server) {
    const sockets = new WebSocketServer({ noServer: true, maxPayload: LARGEST_REQUEST });
    httpServer.on('upgrade', (request, socket, head) => {
      if (request.url?.split('?')[0] !== PATH) return;
      sockets.handleUpgrade(request, socket, head, (link) => this.accept(link as unknown as SocketLink));
    });
  }

  /** Connects a client in the same process, such as a test: `Socket.open = () => server.connect()`. */
  connect(): SocketLink {
    const [client, server] = socketPair();
    this.accept(server);
    return client;
  }

  // ---- players' sessions

  /**
   * Sends the player a push (a message that answers no request). If the connection is broken, the push arrives when the
   * player reconnects.
   */
  push<C extends keyof PushTypes>(playerId: number, code: C, body: Init<PushTypes[C]>) {
    this.sessionOf(playerId)?.push({ id: Number(code), data: encodePush(code, body) });
  }

  /**
   * Ends a player's session. `type` tells the client why: 0 means a login on another device, 1 that the server can't be
   * reached.
   */
  kick(playerId: number, type = 0) {
    this.push(playerId, CmdCode.PlayerKick, { type });
    this.end(this.sessionOf(playerId));
  }

  /** Ends a player's session, and tells them that they are banned, and why. */
  ban(playerId: number, reason = '') {
    const session = this.sessionOf(playerId);
    session?.send(refusal(Number(CmdCode.PlayerKick), 0, new GameError(BANNED, reason)));
    this.end(session);
  }

  /** Breaks a player's connection immediately. The session remains, so that the player can reconnect. */
  cut(playerId: number) {
    const session = this.sessionOf(playerId);
    const link = session?.link;
    if (session) this.losesLink(session);
    link?.close();
  }

  isOnline(playerId: number) {
    return !!this.sessionOf(playerId)?.link;
  }

  /** Returns true if messages reach the player: now, or when a broken connection is restored. */
  hears(playerId: number) {
    return !!this.sessionOf(playerId);
  }

  /** Returns the id of the player's session, which changes with each login, or undefined if they aren't connected. */
  loginOf(playerId: number) {
    const session = this.sessionOf(playerId);
    return session?.link ? session.id : undefined;
  }

  /** Ends the account's other session, if it has one. */
  protected endOther(session: Session, openId: string) {
    const other = this.sessions.get(openId);
    if (other === session) return;
    if (other?.link && other.player) this.kick(other.player.playerId);
    else this.end(other);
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
        reportFault("a request can't be read", error);
        link.close();
      }
    };
    link.onclose = () => {
      if (session.link === link) this.losesLink(session);
    };
    link.onerror = () => {};
  }

  private losesLink(session: Session) {
    session.link = null;
    session.leftTime = this.now();
  }

  /**
   * Continues an earlier session on a new connection. The reply isn't kept in the session, because it only concerns
   * this connection.
   */
  private resume(fresh: Session, { clientIndex, messageId, data }: ClientCmdData): Session {
    const request = decodeRequest(CmdCode.PlayerReconnect, data);
    const session = [...this.sessions.values()].find(({ id }) => id === request.sessionId);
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

  protected sessionOf(playerId: number) {
    const session = this.sessions.get(this.world.byId(playerId)?.openId ?? '');
    return session?.player ? session : undefined;
  }

  /** Ends the sessions of players who have been disconnected for too long. */
  protected endLeft() {
    for (const session of this.sessions.values()) {
      if (!session.link && this.now() - session.leftTime > AWAY) this.end(session);
    }
  }

  private end(session: Session | undefined) {
    if (!session) return;
    this.sessions.delete(session.openId);
    session.link?.close();
    session.link = null;
  }
}

/** Returns an error reply. If the error isn't a `GameError`, the reply only says that the server has failed. */
export function refusal(messageId: number, clientIndex: number, error: unknown) {
  const { code, text } = error instanceof GameError ? error : new GameError(SERVER_FAULT);
  return { clientIndex, result: false, messageId, errorCode: code, data: new TextEncoder().encode(text) };
}
