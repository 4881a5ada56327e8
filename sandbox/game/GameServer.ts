/** The stand-in game server: it answers requests, keeps what the players have, and has come due what is due. */
import type { Server } from 'node:http';
import type { CmdPlayerVO } from '../../src/gen/proto/player_pb';
import { CmdCode, cmdName } from '../../src/runtime/net/CmdCode';
import {
  type ClientCmdData,
  type CommandTypes,
  decodeRequest,
  encodeReply,
  type Init,
  type PushTypes,
} from '../../src/runtime/net/protocol/protocol';
import { dueOf, each, joined, loadFeatures } from './allFeatures';
import { Call, type Handlers } from './Call';
import { checkCounts } from './checkCounts';
import type { Feature } from './Feature';
import { error, GameError } from './GameError';
import { type Goods, give, take } from './goods';
import { incomeOf } from './income';
import type { Deed, Figure } from './kinds';
import { type Period, use, used } from './limits';
import { Neighbours } from './Neighbours';
import { OtherPlayer } from './OtherPlayer';
import { type Outfit, outfit } from './outfit';
import type { Player } from './Player';
import { isReckoning, noteRead } from './reckon';
import { BAD_REQUEST } from './refusals';
import { reportFault } from './reportFault';
import { packed, type Session } from './Session';
import { refusal, SessionServer } from './SessionServer';
import { hourOf } from './serverZone';
import { Timetable } from './Timetable';
import { type Message, Turn } from './Turn';
import { add, sum } from './tally';
import { World } from './World';

type Code = keyof CommandTypes;
type Answer = object | GameError | ((request: any, call: Call) => object);

/** Whose request is being answered, and what travels with the reply. */
interface Asking {
  session: Session;
  appendItem: Message[];
}

/** All else asks who it is. */
const BEFORE_LOGIN: readonly Code[] = [CmdCode.PlayerLogin, CmdCode.PlayerReg, CmdCode.HeartBeat];

await loadFeatures();

export interface GameServerOptions {
  /** Where players are kept between two runs. */
  file?: string;
  now?: () => number;
  /** Whether the back office has checked an account's login; without one everybody is believed. */
  isChecked?: (openId: string, sign: string, checkTime: number) => boolean;
  /** Whether an account may use the game master's commands; without one nobody may. */
  isGm?: (openId: string) => boolean;
  /** How new accounts begin, where not with what everybody starts with. */
  start?: Outfit;
  /** Whether activities that are alike take turns. */
  takesTurns?: boolean;
}

export class GameServer extends SessionServer {
  readonly world: World;
  readonly isChecked: NonNullable<GameServerOptions['isChecked']>;
  isGm: NonNullable<GameServerOptions['isGm']>;
  private readonly answers = new Map<string, Answer>();
  readonly neighbours: Neighbours;
  readonly takesTurns: boolean;
  private readonly start?: Outfit;
  private readonly timetable: Timetable;
  /** What is happening right now. */
  private turn: Turn | null = null;

  constructor(options: GameServerOptions = {}) {
    const { file, now = Date.now, isChecked = () => true, isGm = () => false, start, takesTurns = false } = options;
    super();
    this.takesTurns = takesTurns;
    this.isChecked = isChecked;
    this.isGm = isGm;
    this.start = start;
    this.world = new World(now(), file);
    this.timetable = new Timetable(this.world.times, this.world.deadlines, now);
    this.neighbours = new Neighbours(this);
    // Features that are newer than a kept account bring theirs: without it she could never begin there.
    for (const player of this.world.players) if (player.openId) this.giveStartItems(player);
    for (const begin of each('begin')) begin(this);
  }

  /** Serves an HTTP server's players, and keeps the time. */
  override attach(httpServer: Server) {
    super.attach(httpServer);
    const time = setInterval(() => this.catchUp(), 1000);
    httpServer.on('close', () => clearInterval(time));
  }

  // ---- what players have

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
    if (!this.sessionOf(player.playerId)) return;
    this.inTurn((turn) => turn.tell(player, code, body));
  }

  /** What a feature keeps for a player, made at its first use: plain data without 64-bit values. */
  stateOf<T>(player: Player, feature: string, make: () => T): T {
    const { features } = player;
    features[feature] ??= make();
    return features[feature];
  }

  /** The player's record, as far as it can change while she is there; without the fields of a feature that fails. */
  record(player: Player): Init<CmdPlayerVO> {
    const fieldsOf = (record: Feature['record']) => {
      try {
        return record(player, this);
      } catch (error) {
        reportFault('record', error);
        return undefined;
      }
    };
    return Object.assign({}, ...each('record').map(fieldsOf));
  }

  /** Coins a minute. */
  income(player: Player) {
    return incomeOf(this, player);
  }

  /** A role with what everybody starts with. */
  newPlayer(openId: string, own: Partial<Player> = {}): Player {
    const player = this.world.add(openId, this.now(), own);
    this.figure(player, 'level', player.level);
    this.figure(player, 'identity', player.identityRefId);
    this.giveStartItems(player);
    if (openId && this.start) outfit(this, openId, this.start);
    return player;
  }

  /** Those that she has never had: what she used up stands in her bag with a 0. */
  private giveStartItems(player: Player) {
    const missing = Object.entries(joined.startItems).filter(([refId]) => !(refId in player.items));
    this.give(
      player,
      missing.map(([refId, count]) => [Number(refId), count]),
    );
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
    noteRead(this.timetable);
    return this.timetable.now();
  }

  /** Calls a feature's function when its time has come, such as "mail.letterEnds"; null for what is no player's. */
  later(time: number, name: string, player: Player | null, payload?: unknown) {
    dueOf(name);
    this.inTurn(() => this.timetable.add({ time, name, playerId: player?.playerId ?? 0, payload }));
  }

  /** Sets the clock ahead. What falls due meanwhile happens in its order. */
  ahead(ms: number) {
    this.timetable.setAhead(ms);
    this.catchUp();
    this.world.keep();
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
    this.endLeft();
    this.inTurn(() => {
      for (const hourly of each('hourly')) this.attempt('hourly', () => hourly(this, hour));
      for (const player of this.world.players) {
        if (hour === 0) for (const daily of each('daily')) this.attempt('daily', () => daily(this, player));
        this.tell(player, CmdCode.HourRefreshBc, { hour });
      }
    });
  }

  /** What fails is reported; all else goes on. */
  attempt<T>(name: string, run: () => T): T | undefined {
    try {
      return this.inTurn(run);
    } catch (error) {
      reportFault(name, error);
      return undefined;
    }
  }

  // ---- requests

  /** A second player, who asks and hears without a client: `await friend.ask(CmdCode.X, { … })`, `friend.heard(CmdCode.XBc)`. */
  async join(openId: string, start?: Outfit) {
    if (start) outfit(this, openId, start);
    const other = new OtherPlayer(this.connect());
    await other.enter(openId);
    return other;
  }

  /** From now on a command gets this reply, or this refusal, whatever its handler would say; null lets the handler speak again. */
  answer<C extends Code>(code: C, answer: Init<CommandTypes[C]['rsp']> | GameError | NonNullable<Handlers[C]> | null) {
    if (answer) this.answers.set(code, answer as Answer);
    else this.answers.delete(code);
  }

  /** Makes a session the account's only one, and finds its player. */
  enter(session: Session, openId: string) {
    this.endOther(session, openId);
    this.sessions.delete(session.openId);
    session.openId = openId;
    session.player = this.world.byOpenId(openId);
    this.sessions.set(openId, session);
  }

  /** What comes from outside the game, such as a payment, happens as a whole, and after all that was due by then. */
  atOnce<T>(run: () => T): T {
    this.catchUp();
    return this.inTurn(run);
  }

  /** All of it happens to a player, or nothing. */
  allOrNothing<T>(player: Player, run: () => T): T {
    return this.inTurn((turn) => this.wholly(turn, player, run));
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

  private answerTo(session: Session, messageId: number, data: Uint8Array) {
    const code = String(messageId) as Code;
    if (!session.player && !BEFORE_LOGIN.includes(code)) throw error(BAD_REQUEST);
    return this.reply(code, data, new Call(this, session));
  }

  protected override handle(session: Session, { clientIndex, messageId, data, operationId }: ClientCmdData) {
    // A client that came back asks again for what it got no answer to: that answer is on its way already.
    if (!session.noteAsked(clientIndex)) return;
    this.catchUp();
    const appendItem: Message[] = [];
    try {
      const reply = () => this.answerTo(session, messageId, data);
      const body = this.inTurn((turn) => this.wholly(turn, session.player, reply), { session, appendItem });
      const appendData = appendItem.length ? { appendItem } : undefined;
      session.send({ clientIndex, result: true, messageId, operationId, appendData, ...packed(body) });
    } catch (error) {
      for (const message of appendItem) session.push(message);
      if (!(error instanceof GameError)) reportFault(cmdName(String(messageId)), error);
      session.send(refusal(messageId, clientIndex, error));
    }
  }

  /** What fails or is refused halfway has changed nothing for who asked. */
  private wholly<T>(turn: Turn, player: Player | null, run: () => T): T {
    // A payment within a request is part of it: nothing stands before all of it does.
    if (turn.isWhole) return run();
    turn.isWhole = true;
    // Also what came by no request, as in tests.
    this.world.keep();
    try {
      return run();
    } catch (error) {
      if (player) {
        this.world.takeBack(player);
        turn.forget(player);
      }
      throw error;
    } finally {
      turn.isWhole = false;
    }
  }

  /** Everybody whom it concerned hears at the end what changed for her; who asks, together with the reply. */
  private inTurn<T>(run: (turn: Turn) => T, asking?: Asking): T {
    // A reckoning that changed what it reads would never come to an end.
    if (isReckoning()) throw new Error('what is being reckoned changes nothing');
    if (this.turn) return run(this.turn);
    const turn = new Turn();
    this.turn = turn;
    try {
      try {
        return run(turn);
      } finally {
        this.tellChanges(turn, asking);
      }
    } finally {
      this.turn = null;
    }
  }

  /** What has happened stands by now: whatever fails here is left out, and all else is told. */
  private tellChanges(turn: Turn, asking?: Asking) {
    const players = new Set([...this.world.changedPlayers(), ...turn.told()]);
    if (asking?.session.player) players.add(asking.session.player);
    const concerned: { session: Session; player: Player }[] = [];
    for (const player of players) {
      const session = this.sessionOf(player.playerId);
      if (!session) continue;
      concerned.push({ session, player });
      for (const follow of each('follow')) this.attempt('follow', () => follow(this, player));
      // What follows for her may be news to others, who then have their turn, too.
      for (const other of turn.told()) players.add(other);
    }
    const told = concerned.map(({ session, player }) => ({
      session,
      messages: turn.messagesFor(player, session, { ...this.record(player) }),
    }));
    if (asking?.session.player) asking.session.player.lastSeenTime = this.now();
    // Whatever anybody hears of stands from then on.
    this.world.keep();
    for (const { session, messages } of told) {
      if (session === asking?.session) asking.appendItem.push(...messages);
      else for (const message of messages) session.push(message);
    }
  }
}
