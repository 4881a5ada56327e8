/**
 * Server side of the payment multiplier, a timed activity: players draw a ball from a machine. The ball multiplies the
 * diamonds that they get for their next payment.
 */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { RechargeEggState } from '../../../src/core/defs/RechargeEggState';
import type { CmdDyRechargeEggInfo } from '../../../src/gen/proto/rechargeEgg_pb';
import type { RechargeEggCostRef, RechargeEggRef } from '../../../src/model/rechargeEgg/DyRechargeEggProxy';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRedPointType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { stack } from '../../tables/support/stacks';
import { checkRound, findRound, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import { cast } from '../cast';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLOSED } from '../refusals';
import { weighted } from '../weighted';
import { isOpen } from './funcOpen';

const { rechargeEgg } = CmdEnumActivityType;
const { notLottery, isLottery, isRecharge } = RechargeEggState;
const HAS_ONE = 6101;
const NONE_LEFT = 6102;
const NOT_PAID = 6103;

/** Multiplier of 1. All multipliers are in ten-thousandths. */
const ONCE = 10_000;
/** How many balls the machine shows at a time. */
const PLACES = 10;
/** How many balls a player can draw in one activity round. */
const IN_ALL = 60;
/** Diamonds for each hundredth of a yuan that the player pays. */
const PER_PAID = 0.1;
/** Length of the list on the activity's screen that shows the latest draws by all players. */
const KEPT = 30;

/**
 * Balls in the machine, which multiply the diamonds for a payment. `rate` is the multiplier in ten-thousandths,
 * `weight` is the average number of such balls among ten.
 */
const rates = [
  { rate: 11_000, weight: 4 },
  { rate: 12_000, weight: 3 },
  { rate: 15_000, weight: 1.8 },
  { rate: 20_000, weight: 0.9 },
  { rate: 30_000, weight: 0.3 },
];
const rechargeEggRef: RechargeEggRef[] = rates.map(({ rate }, index) => ({ refId: index + 1, rate }));
const prices = [0, 0, 30, 50, 80, 120];
const rechargeEggCostRef: RechargeEggCostRef[] = prices.map((price, index) => ({
  refId: index + 1,
  cost: price ? stack(eItem.DIAMONDS, price) : '',
}));
const CHANGE = 'eggChange';

export const activities: Feature['activities'] = {
  rechargeEgg: {
    type: rechargeEgg,
    shown: { activityName: '充值扭蛋', extend: String(IN_ALL) },
    played: 3 * Day,
    // The activity's dialog opens by itself at the first login of each day. This pause gives players some days without
    // the dialog.
    pause: 4 * Day,
    /** Returns the extra diamonds that the player has earned with a payment, but hasn't claimed. */
    unclaimed(server, player, round) {
      const machine = machineIn(server, player, round);
      return machine.state === isRecharge ? stack(eItem.DIAMONDS, prizeOf(machine)) : undefined;
    },
    tables: { rechargeEggRef, rechargeEggCostRef },
  },
};

interface Machine {
  state: RechargeEggState;
  balls: number[];
  drawn: number;
  draws: number;
  /** Diamonds for the payment itself, without the bonus from the drawn ball. 0 until the player has paid. */
  base: number;
}

interface Log {
  playerName: string;
  ballId: number;
}

function anyBall() {
  return rates.indexOf(weighted(rates)) + 1;
}

/** Returns how many diamonds the drawn ball adds to those of the payment. */
const prizeOf = ({ base, drawn }: Machine) => Math.floor((base * (rechargeEggRef[drawn - 1].rate - ONCE)) / ONCE);

const fresh = (draws: number) => Array.from({ length: Math.min(PLACES, IN_ALL - draws) }, anyBall);

const machineIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Machine>(server, player, round, () => ({ state: notLottery, balls: fresh(0), drawn: 0, draws: 0, base: 0 }));

function infoOf(server: GameServer, player: Player, round: Round): Init<CmdDyRechargeEggInfo> {
  const { state, balls, drawn, draws, base } = machineIn(server, player, round);
  return {
    activityId: round.activityId,
    state,
    curBallIds: balls,
    curBallId: drawn,
    changeCount: server.used(player, CHANGE),
    lotteryCount: draws,
    rewardNum: base,
  };
}

// ---- list of recent draws

/**
 * The latest draws by all players, and the ids of the players who have this list on their screen. At first, the list
 * contains draws by simulated players.
 */
const board = (server: GameServer) =>
  server.world.state('eggs', () => ({
    log: cast.slice(0, 8).map(({ name }): Log => ({ playerName: name, ballId: anyBall() })),
    lookers: [] as number[],
  }));

function announce(server: GameServer, log: Log) {
  const { log: kept, lookers } = board(server);
  kept.push(log);
  if (kept.length > KEPT) kept.shift();
  for (const id of lookers) {
    const looker = server.world.byId(id);
    if (looker) server.tell(looker, CmdCode.DyRechargeEggLotteryBc, { log });
  }
}

export const neighbours: Feature['neighbours'] = (server, _neighbour, { name }) => {
  if (!board(server).lookers.some((id) => server.isOnline(id))) return false;
  announce(server, { playerName: name, ballId: anyBall() });
  return true;
};

// ---- requests

function enter({ server, player }: Call, activityId?: string) {
  if (!isOpen(server, player, eFnId.rechargeEgg)) throw error(CLOSED);
  const round = checkRound(server, rechargeEgg, activityId);
  return { round, machine: machineIn(server, player, round) };
}

export const handlers: Handlers = {
  [CmdCode.DyRechargeEggInfo]({ activityId }, call) {
    const { server, player } = call;
    // Also replies if the feature isn't open for the player yet, because the top-up screen sends this request even
    // then.
    const round = findRound(server, rechargeEgg, activityId);
    if (!round) return {};
    const { log, lookers } = board(server);
    if (!lookers.includes(player.playerId)) lookers.push(player.playerId);
    return { info: infoOf(server, player, round), lotteryLog: log };
  },

  [CmdCode.DyRechargeEggExit](_, { server, player }) {
    const { lookers } = board(server);
    if (lookers.includes(player.playerId)) lookers.splice(lookers.indexOf(player.playerId), 1);
    return {};
  },

  [CmdCode.DyRechargeEggLottery]({ activityId }, call) {
    const { server, player } = call;
    const { round, machine } = enter(call, activityId);
    if (machine.state !== notLottery) throw error(HAS_ONE);
    const places = [...machine.balls.keys()].filter((place) => machine.balls[place]);
    if (!places.length) throw error(NONE_LEFT);
    const place = places[Math.floor(Math.random() * places.length)];
    Object.assign(machine, { state: isLottery, drawn: machine.balls[place], draws: machine.draws + 1 });
    machine.balls[place] = 0;
    announce(server, { playerName: player.nickname, ballId: machine.drawn });
    return { info: infoOf(server, player, round) };
  },

  /** Replaces the balls in the machine. The player keeps the ball that was drawn before. */
  [CmdCode.DyRechargeEggChange]({ activityId }, call) {
    const { round, machine } = enter(call, activityId);
    if (machine.draws >= IN_ALL) throw error(NONE_LEFT);
    const price = rechargeEggCostRef[call.used(CHANGE)]?.cost;
    call.use(CHANGE, rechargeEggCostRef.length);
    if (price) call.take(price);
    machine.balls = fresh(machine.draws);
    return { info: infoOf(call.server, call.player, round) };
  },

  [CmdCode.DyRechargeEggTake]({ activityId }, call) {
    const { round, machine } = enter(call, activityId);
    if (machine.state !== isRecharge) throw error(NOT_PAID);
    const reward = call.give([[eItem.DIAMONDS, prizeOf(machine)]]);
    Object.assign(machine, { state: notLottery, drawn: 0, base: 0 });
    return { info: infoOf(call.server, call.player, round), reward };
  },
};

/**
 * Players draw a ball that multiplies the diamonds of their next payment. This function stores how many diamonds the
 * payment gave, so that the player can claim the bonus.
 */
export const onCount: Feature['onCount'] = (server, player, kind, amount) => {
  if (kind !== 'pay') return;
  for (const round of roundsOf(server, rechargeEgg)) {
    const machine = machineIn(server, player, round);
    if (machine.state !== isLottery || !isPlayed(server, round)) continue;
    Object.assign(machine, { state: isRecharge, base: Math.floor(amount * PER_PAID) });
    server.tell(player, CmdCode.DyRechargeEggRechargeBc, { info: infoOf(server, player, round) });
  }
};

export const badges: Feature['badges'] = {
  [CmdRedPointType.DyRechargeEgg]: (server, player) =>
    isOpen(server, player, eFnId.rechargeEgg) &&
    roundsOf(server, rechargeEgg).some((round) => {
      const { state, balls } = machineIn(server, player, round);
      return state === isRecharge || (state === notLottery && balls.some(Boolean));
    }),
};
