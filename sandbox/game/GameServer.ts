/** The stand-in game server: it speaks the real one's envelopes over a WebSocket, or inside a test, and keeps what the main road needs. */
import type { Server } from 'node:http';
import { deflateSync } from 'node:zlib';
import { WebSocketServer } from 'ws';
import type { SocketLink } from '../../src/engine/Socket';
import { socketPair } from '../../src/engine/testing/socketPair';
import type { CmdPlayerVO } from '../../src/gen/proto/player_pb';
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
import { dueOf, each, joined, loadFeatures } from './allFeatures';
import { Call, type Handlers } from './Call';
import { checkCounts } from './checkCounts';
import { GameError } from './GameError';
import { type Goods, give, take } from './goods';
import { incomeOf } from './income';
import type { Deed, Figure } from './kinds';
import { type Period, use, used } from './limits';
import type { Player } from './Player';
import { Session } from './Session';
import { hourOf } from './serverZone';
import { Timetable } from './Timetable';
import { type Message, Turn } from './Turn';
import { add, sum } from './tally';
import { World } from './World';

type Code = keyof CommandTypes;
type Answer = object | GameError | ((request: any, call: Call) => object);

const PATH = '/server';
/** Replies from this size on travel compressed. */
const LARGE = 1024;
const SERVER_FAULT = 1;
const BANNED = 154;

await loadFeatures();

export interface GameServerOptions {
  /** Where players are kept between two runs. */
  file?: string;
  now?: () => number;
  /** Whether the back office has checked an account's login; without one everybody is believed. */
  isChecked?: (openId: string, sign: string, checkTime: number) => boolean;
}

export class GameServer {
  readonly world: World;
  readonly isChecked: NonNullable<GameServerOptions['isChecked']>;
  /** By session id. */
  private readonly sessions = new Map<string, Session>();
  private readonly answers = new Map<string, Answer>();
  private readonly timetable: Timetable;
  /** What is happening right now. */
  private turn: Turn | null = null;

  constructor({ file, now = Date.now, isChecked = () => true }: GameServerOptions = {}) {
    this.isChecked = isChecked;
    this.world = new World(now(), file);
    this.timetable = new Timetable(this.world.times, now);
  }

  // ---- ways in

  /** Serves the WebSocket at "/server" of an HTTP server, and has come due what is due. */
  attach(httpServer: Server) {
    const hours = setInterval(() => this.catchUp(), 1000);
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

  // ---- what features call

  /** Takes a cost, so many times, or refuses the request and takes nothing. */
  take(player: Player, costs: Goods, times?: number) {
    return this.inTurn(() => take(this, player, costs, times));
  }

  /** Gives goods, so many times, to anybody; the answer is for a reply's reward field. */
  give(player: Player, goods: Goods, times?: number) {
    return this.inTurn(() => give(this, player, goods, times));
  }

  /** Puts items into the bag as they are, or takes them out: for the features that hand out goods in their own way. */
  stack(player: Player, refId: number, count: number) {
    this.inTurn((turn) => {
      player.items[refId] = (player.items[refId] ?? 0) + count;
      turn.changed(player, refId);
    });
  }

  /** With the reply if the player asks right now, else as a push. Who is away gets the state at her next login. */
  tell<C extends keyof PushTypes>(player: Player, code: C, body: Init<PushTypes[C]>) {
    this.inTurn((turn) => turn.tell(player, code, body));
  }

  /** What a feature keeps for a player, made at its first use: plain data without 64-bit values. */
  stateOf<T>(player: Player, feature: string, make: () => T): T {
    player.features[feature] ??= make();
    return player.features[feature];
  }

  /** The player's record, as far as it can change while she is there. */
  record(player: Player): Init<CmdPlayerVO> {
    return Object.assign({}, ...each('record').map((record) => record(player, this)));
  }

  /** Coins a minute. */
  income(player: Player) {
    return incomeOf(this, player);
  }

  newPlayer(openId: string, gender: number) {
    const player = this.world.add(openId, gender, this.now());
    this.figure(player, 'level', player.level);
    this.give(
      player,
      Object.entries(joined.startItems).map(([refId, count]) => [Number(refId), count]),
    );
    return player;
  }

  /** How often the player did something in this period. */
  used(player: Player, name: string, period: Period = 'day') {
    return used(this, player, name, period);
  }

  /** Counts it, or refuses the request when the limit is reached. */
  use(player: Player, name: string, limit: number, period: Period = 'day', times = 1) {
    return use(this, player, name, limit, period, times);
  }

  /** The player has done something. */
  count(player: Player, deed: Deed, amount = 1, detail?: number | string) {
    this.inTurn(() => add(this, player, deed, amount, detail));
  }

  /** The player has so much of something now. */
  figure(player: Player, figure: Figure, value: number, detail?: number | string) {
    this.inTurn(() => add(this, player, figure, value - this.sum(player, figure, detail), detail));
  }

  /** How much of something the player has or has done. */
  sum(player: Player, kind: Deed | Figure, detail?: number | string) {
    return sum(this, player, kind, detail);
  }

  // ---- time

  now() {
    return this.timetable.now();
  }

  /** Calls a feature's function when its time has come, such as "mail.letterEnds"; null for what is no player's. */
  later(time: number, name: string, player: Player | null, payload?: unknown) {
    dueOf(name);
    this.timetable.add({ time, name, playerId: player?.playerId ?? 0, payload });
    this.world.saveSoon();
  }

  /** Sets the clock ahead. What falls due meanwhile happens in its order. */
  ahead(ms: number) {
    this.timetable.setAhead(ms);
    this.catchUp();
  }

  /** Has everything happen that came due. */
  catchUp() {
    this.timetable.catchUp(
      ({ name, playerId, payload }) =>
        this.attempt(name, () => dueOf(name)(this, this.world.byId(playerId) as Player, payload)),
      () => this.beginHour(),
    );
  }

  private beginHour() {
    const hour = hourOf(this.now());
    this.inTurn(() => {
      for (const hourly of each('hourly')) this.attempt('hourly', () => hourly(this, hour));
      for (const player of this.world.players) {
        if (hour === 0) for (const daily of each('daily')) this.attempt('daily', () => daily(this, player));
        this.tell(player, CmdCode.HourRefreshBc, { hour });
      }
    });
  }

  /** What fails is reported; all else goes on. */
  private attempt(name: string, run: () => void) {
    try {
      this.inTurn(run);
    } catch (error) {
      console.error(`${name} failed:`, error);
    }
  }

  // ---- what tests call

  /** Sends something unasked; a player who is away gets it on coming back. */
  push<C extends keyof PushTypes>(playerId: number, code: C, body: Init<PushTypes[C]>) {
    const session = this.sessionOf(playerId);
    if (session) sendPush(session, { id: Number(code), data: encodePush(code, body) });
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
    const answer = this.answers.get(code) ?? joined.handlers[code] ?? {};
    if (answer instanceof GameError) throw answer;
    if (typeof answer !== 'function') return encodeReply(code, answer);
    const request = decodeRequest(code, body);
    checkCounts(request);
    return encodeReply(code, answer(request, call));
  }

  /** Everybody who is there hears at the end what changed for her; who asks, together with the reply. */
  private inTurn<T>(run: (turn: Turn) => T, asking?: Session, appendItem: Message[] = []): T {
    if (this.turn) return run(this.turn);
    const turn = new Turn();
    this.turn = turn;
    try {
      return run(turn);
    } finally {
      for (const session of this.sessions.values()) {
        if (!session.player) continue;
        const messages = turn.messagesFor(session.player, session, this.record(session.player));
        if (session === asking) appendItem.push(...messages);
        else for (const message of messages) sendPush(session, message);
      }
      this.turn = null;
      this.world.saveSoon();
    }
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
    this.catchUp();
    const call = new Call(this, session);
    const appendItem: Message[] = [];
    try {
      const body = this.inTurn(() => this.reply(String(messageId) as Code, data, call), session, appendItem);
      const appendData = appendItem.length ? { appendItem } : undefined;
      session.send({ clientIndex, result: true, messageId, operationId, appendData, ...packed(body) });
    } catch (error) {
      for (const message of appendItem) sendPush(session, message);
      if (!(error instanceof GameError)) console.error(`${cmdName(String(messageId))} failed:`, error);
      session.send(refusal(messageId, clientIndex, error));
    }
    if (session.player) session.player.lastSeenTime = this.now();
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

function sendPush(session: Session, { id, data }: Message) {
  session.send({ result: true, messageId: id, ...packed(data) });
}

function packed(data: Uint8Array) {
  return data.length < LARGE ? { data } : { data: deflateSync(data), compress: true };
}

function refusal(messageId: number, clientIndex: number, error: unknown) {
  const { code, text } = error instanceof GameError ? error : new GameError(SERVER_FAULT);
  return { clientIndex, result: false, messageId, errorCode: code, data: new TextEncoder().encode(text) };
}
