/**
 * Game server of the sandbox: answers requests, saves the players' data, and runs planned events, such as the end of a
 * contest.
 */
import type { Server } from 'node:http';
import { Hour } from '../../src/core/defs/Constants';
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

/** Session of the request that is being answered, and the messages that are sent together with the reply. */
interface Asking {
  session: Session;
  appendItem: Message[];
}

/** Commands that are allowed before the login. */
const BEFORE_LOGIN: readonly Code[] = [CmdCode.PlayerLogin, CmdCode.PlayerReg, CmdCode.HeartBeat];

await loadFeatures();

export interface GameServerOptions {
  /** Path of the file in which the players are saved. If left out, nothing is saved. */
  file?: string;
  now?: () => number;
  /** Returns true if `sign` proves that the login server has accepted the player. If left out, everybody may log in. */
  isChecked?: (openId: string, sign: string, checkTime: number) => boolean;
  /** Returns true if the account may use the test console (commands for testers). If left out, nobody may. */
  isGm?: (openId: string) => boolean;
  /** Level and items of new accounts, if they differ from the normal ones. */
  start?: Outfit;
  /** True if similar activities alternate week by week instead of running at the same time. See `turns.ts`. */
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
  /** The request or event that is being processed; null if there is none. */
  private turn: Turn | null = null;
  /** False in tests whose players are in the same process: a power cut ends them, too, so nobody waits for the disk. */
  private isAttached = false;

  constructor(options: GameServerOptions = {}) {
    const { file, now = Date.now, isChecked = () => true, isGm = () => false, start, takesTurns = false } = options;
    super();
    this.takesTurns = takesTurns;
    this.isChecked = isChecked;
    this.isGm = isGm;
    this.start = start;
    this.world = new World(now(), file);
    const { times, deadlines, players } = this.world;
    const latest = Math.max(times.nextHour - Hour, ...players.map(({ lastSeenTime }) => lastSeenTime));
    this.timetable = new Timetable(times, deadlines, now, latest);
    this.neighbours = new Neighbours(this);
    // If a feature was added after an account was created, the account gets the feature's start items now. The player
    // couldn't use the feature without them.
    for (const player of this.world.players) if (player.openId) this.giveStartItems(player);
    for (const begin of each('begin')) begin(this);
  }

  /**
   * Lets players connect through an HTTP server. Checks every second whether a planned event is due, and whether
   * something must be saved again: because the disk was full, or because somebody has deleted the files.
   */
  override attach(httpServer: Server) {
    super.attach(httpServer);
    this.isAttached = true;
    const time = setInterval(() => {
      this.catchUp();
      this.world.keep();
    }, 1000);
    httpServer.on('close', () => clearInterval(time));
  }

  // ---- player data

  /**
   * Takes items from the player as payment; `times` multiplies the cost. If the player doesn't have enough, refuses the
   * request and takes nothing.
   */
  take(player: Player, costs: Goods, times?: number) {
    return this.inTurn(() => take(this, player, costs, times));
  }

  /**
   * Gives items to any player; `times` multiplies their numbers. Returns the items in the form that a reply's reward
   * field needs.
   */
  give(player: Player, goods: Goods, times?: number) {
    return this.inTurn(() => give(this, player, goods, times));
  }

  /** Changes the number of an item in the bag directly. Only for features that hand out items in their own way. */
  stack(player: Player, refId: number, count: number) {
    this.inTurn((turn) => {
      player.items[refId] = (player.items[refId] ?? 0) + count;
      turn.changed(player, refId);
    });
  }

  /**
   * Sends a push (a message that answers no request): together with a reply if the player is just getting one,
   * otherwise by itself. Does nothing if the player isn't logged in, because the client loads all data at login.
   */
  tell<C extends keyof PushTypes>(player: Player, code: C, body: Init<PushTypes[C]>) {
    if (!this.sessionOf(player.playerId)) return;
    this.inTurn((turn) => turn.tell(player, code, body));
  }

  /**
   * Returns the data that a feature stores for a player; `make` creates it at first use. It is saved as JSON, so it
   * must not contain a `bigint`.
   */
  stateOf<T>(player: Player, feature: string, make: () => T): T {
    const { features } = player;
    features[feature] ??= make();
    return features[feature];
  }

  /**
   * Returns the fields of the player's record that can change after login. If a feature can't provide its fields
   * because of an error, they are left out.
   */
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

  /** Returns how many coins the player earns each minute. */
  income(player: Player) {
    return incomeOf(this, player);
  }

  /** Creates a player, who gets the start items of all features. */
  newPlayer(openId: string, own: Partial<Player> = {}): Player {
    const player = this.world.add(openId, this.now(), own);
    this.figure(player, 'level', player.level);
    this.figure(player, 'identity', player.identityRefId);
    this.giveStartItems(player);
    if (openId && this.start) outfit(this, openId, this.start);
    return player;
  }

  /**
   * Gives the player all start items that they have never owned. Used-up items stay in the bag with the count 0, so
   * they aren't given again.
   */
  private giveStartItems(player: Player) {
    const missing = Object.entries(joined.startItems).filter(([refId]) => !(refId in player.items));
    this.give(
      player,
      missing.map(([refId, count]) => [Number(refId), count]),
    );
  }

  /**
   * Returns the count that `use` keeps under this name, for example how many free prize draws the player has made
   * today.
   */
  used(player: Player, name: string, period: Period = 'day') {
    return used(this, player, name, period);
  }

  /**
   * Counts something that players may do only a few times, such as a free prize draw. Refuses the request if the limit
   * is reached.
   */
  use(player: Player, name: string, limit: number, period: Period = 'day', times = 1) {
    return use(this, player, name, limit, period, times);
  }

  /** Counts something that the player has done, such as hiring a worker. */
  count(player: Player, deed: Deed, amount = 1, detail?: number | string) {
    this.inTurn(() => add(this, player, deed, amount, detail));
  }

  /** Saves a current value of the player, such as income. */
  figure(player: Player, figure: Figure, value: number, detail?: number | string) {
    this.inTurn(() => add(this, player, figure, value - this.sum(player, figure, detail), detail));
  }

  /** Returns how often the player has done something, or a current value such as income. */
  sum(player: Player, kind: Deed | Figure, detail?: number | string) {
    return sum(this, player, kind, detail);
  }

  // ---- clock and planned events

  now() {
    noteRead(this.timetable);
    return this.timetable.now();
  }

  /**
   * Calls a function of a feature at `time`. For example, the `name` "invest.ends" stands for the function `due.ends`
   * of the feature `invest`. `player` is null if the call isn't about one player.
   */
  later(time: number, name: string, player: Player | null, payload?: unknown) {
    dueOf(name);
    this.inTurn(() => this.timetable.add({ time, name, playerId: player?.playerId ?? 0, payload }));
  }

  /** Sets the clock forward, and runs everything that becomes due, in the right order. */
  ahead(ms: number) {
    this.timetable.setAhead(ms);
    this.catchUp();
    this.world.keep();
  }

  /** Runs everything that is due by now. */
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

  /** Runs code that may fail. An error is reported, but doesn't stop the server. */
  attempt<T>(name: string, run: () => T): T | undefined {
    try {
      return this.inTurn(run);
    } catch (error) {
      reportFault(name, error);
      return undefined;
    }
  }

  // ---- logins and requests

  /**
   * For tests: logs in another player, without a client. The returned object's `ask` sends a request as this player;
   * its `heard` returns messages that the server has sent to the player.
   */
  async join(openId: string, start?: Outfit) {
    if (start) outfit(this, openId, start);
    const other = new OtherPlayer(this.connect());
    await other.enter(openId);
    return other;
  }

  /**
   * For tests: replaces a command's handler by a fixed reply, an error reply or another handler. Null restores the
   * original.
   */
  answer<C extends Code>(code: C, answer: Init<CommandTypes[C]['rsp']> | GameError | NonNullable<Handlers[C]> | null) {
    if (answer) this.answers.set(code, answer as Answer);
    else this.answers.delete(code);
  }

  /** Makes this session the only one of its account, and finds the account's player. */
  enter(session: Session, openId: string) {
    this.endOther(session, openId);
    this.sessions.delete(session.openId);
    session.openId = openId;
    session.player = this.world.byOpenId(openId);
    this.sessions.set(openId, session);
  }

  /**
   * Processes something that comes from outside the game, such as a payment. Planned events that are already due run
   * first.
   */
  atOnce<T>(run: () => T): T {
    this.catchUp();
    return this.inTurn((turn) => {
      turn.isAwaited = true;
      return run();
    });
  }

  /** Restores the player's data if `run` fails. */
  allOrNothing<T>(player: Player, run: () => T): T {
    return this.inTurn((turn) => this.wholly(turn, player, run));
  }

  /** Returns the encoded reply to a request. */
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
    // After reconnecting, a client repeats its unanswered requests. Skips those that have arrived before, because
    // `resume` has sent their replies already.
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

  /** Restores the player's data if `run` fails or refuses the request. */
  private wholly<T>(turn: Turn, player: Player | null, run: () => T): T {
    // When `wholly` is called inside another call of `wholly`, such as for a payment within a request, only the outer
    // call restores the data after a failure.
    if (turn.isWhole) return run();
    turn.isWhole = true;
    // Saves earlier changes first, such as those that a test made without a request, so that a failure of `run` doesn't
    // undo them.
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

  /**
   * Runs a request or an event, then sends its changes to all affected players. The player who sent the request gets
   * them together with the reply.
   */
  private inTurn<T>(run: (turn: Turn) => T, asking?: Asking): T {
    // `reckon` repeats calculations whose input has changed. A calculation that changes its own input would be repeated
    // forever.
    if (isReckoning()) throw new Error('a calculation of reckon() must not change data');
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

  /**
   * Sends the changes to all affected players. If a feature's `follow` or `record` fails here, the request or event
   * still counts as done. Only that feature's part of the messages is missing.
   */
  private tellChanges(turn: Turn, asking?: Asking) {
    const players = new Set([...this.world.changedPlayers(), ...turn.told()]);
    if (asking?.session.player) players.add(asking.session.player);
    const concerned: { session: Session; player: Player }[] = [];
    for (const player of players) {
      const session = this.sessionOf(player.playerId);
      if (!session) continue;
      concerned.push({ session, player });
      for (const follow of each('follow')) this.attempt('follow', () => follow(this, player));
      // `follow` may have caused messages for other players. Adds these players to the loop.
      for (const other of turn.told()) players.add(other);
    }
    const told = concerned.map(({ session, player }) => ({
      session,
      messages: turn.messagesFor(player, session, { ...this.record(player) }),
    }));
    // Saves all changes before anybody gets a message about them.
    this.world.keep(this.isAttached && (turn.isAwaited || concerned.length > 0));
    if (asking?.session.player) {
      asking.session.player.lastSeenTime = this.now();
      // Doesn't wait for the disk, because each request changes this time.
      this.world.keep();
    }
    for (const { session, messages } of told) {
      if (session === asking?.session) asking.appendItem.push(...messages);
      else for (const message of messages) session.push(message);
    }
  }
}
