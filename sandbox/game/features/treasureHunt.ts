/**
 * Server side of the treasure hunt (寻宝), a timed activity: players draw rewards from a ring of slots. The screen also
 * shows which players have recently won the best rewards.
 */
import { Day, Hour } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, TreasureCostType } from '../../../src/runtime/net/protocol/enums';
import { stackOf } from '../../tables/support/stacks';
import { treasureBuyCost, treasureDailyRewardRef, treasureRef, treasureRewardRef } from '../../tables/treasureHunt';
import { checkRound, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import { cast } from '../cast';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { weighted } from '../weighted';

declare global {
  interface Deeds {
    /** Counts the rewards that the player has drawn in the treasure hunt. */
    treasure: true;
  }
}

const { Treasure } = CmdEnumActivityType;
/**
 * The wait runs from the moment a free draw is used, not from a fixed hour of the day: a free draw
 * at 10:00 makes the next one possible at 18:00.
 */
const FREE_EVERY = 8 * Hour;
const KEPT = 6;
/**
 * Names the daily counter that the draws raise. The daily rewards read the same counter to see
 * which of them the player has reached.
 */
const TODAY = 'treasure draws';

/**
 * A player's own state in one round of the activity. `nextFree` is a time in milliseconds, and its
 * starting value of 0 means that the first free draw is available at once.
 */
interface Hunt {
  nextFree: number;
  /** How many draws the player has made since they last won each slot, by the slot's index. */
  missed: Record<number, number>;
  animates: boolean;
}

export const activities: Feature['activities'] = {
  treasure: {
    type: Treasure,
    shown: { activityName: '寻宝' },
    played: 7 * Day,
    counts: ['treasure'],
    // A daily reward is listed if today's draws have reached its `number` and its own counter for
    // today is still 0. Both conditions match the checks in the handler that pays these rewards,
    // so keep the two in step.
    unclaimedToday: (server, player) =>
      treasureDailyRewardRef
        .filter(({ refId, number }) => number <= server.used(player, TODAY) && !server.used(player, rewardKey(refId)))
        .map(({ reward }) => reward)
        .join(','),
    tables: { treasureRef, treasureRewardRef, treasureDailyRewardRef },
  },
};

const huntOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Hunt>(server, player, round, () => ({ nextFree: 0, missed: {}, animates: true }));

/**
 * Gives each daily reward a counter of its own. A count above 0 means that the reward has been
 * claimed.
 */
const rewardKey = (refId: number) => `treasure reward ${refId}`;

// ---- recent wins

const winOf = (playerName: string, reward: string) => {
  const [refId, count] = stackOf(reward);
  return { playerName, refId, count };
};

/**
 * The list starts with four wins by characters from `cast`, paired with the rewards in rows 0, 2,
 * 4 and 6 of the reward table, so the screen isn't empty before anyone has drawn.
 */
const town = (server: GameServer) =>
  /** Recent wins, and the ids of the players who have the treasure hunt's screen open. All players share this data. */
  server.world.state('treasureHunt', () => ({
    wins: cast.slice(3, 7).map(({ name }, index) => winOf(name, treasureRewardRef[index * 2].reward)),
    lookers: [] as number[],
  }));

const shown = ({ playerName, refId, count }: ReturnType<typeof winOf>) => ({
  playerName,
  reward: itemRecord(refId, count),
});

/** Adds a win to the list, and sends it to all players who have the treasure hunt's screen open. */
function announce(server: GameServer, name: string, reward: string) {
  const { wins, lookers } = town(server);
  const win = winOf(name, reward);
  wins.push(win);
  // One win is added per call, so dropping the oldest one is enough to keep the list at six.
  if (wins.length > KEPT) wins.shift();
  for (const id of lookers) {
    const looker = server.world.byId(id);
    // Only the new win is sent. The full list comes with the reply to `DynamicTreasureInfo`.
    if (looker) server.tell(looker, CmdCode.DynamicTreasureShowBc, { showInfo: [shown(win)] });
  }
}

export const neighbours: Feature['neighbours'] = (server, neighbour) => {
  // An id stays in `lookers` until the player sends the exit request, so the list can hold players
  // who have gone offline. Without an online viewer nothing is drawn, and the result is false.
  if (!town(server).lookers.some((id) => server.isOnline(id))) return false;
  announce(server, neighbour.nickname, weighted(treasureRewardRef).reward);
  return true;
};

// ---- requests

/**
 * Chooses the slot whose reward the player wins. Some slots must be won within a certain number of draws
 * (`specialTimes`). If several would be due at the same draw, the player wins one of them earlier.
 */
function drawSlot({ missed }: Hunt) {
  // Counts the draws within which the slot must be won, including the present one. With
  // `specialTimes` 10 and 9 misses, 1 is left, so this draw has to win it.
  const left = ({ index, specialTimes }: (typeof treasureRewardRef)[0]) => specialTimes - (missed[index] ?? 0);
  const sure = treasureRewardRef.filter(({ specialTimes }) => specialTimes).sort((a, b) => left(a) - left(b));
  // After sorting, the slot at `place` has to share its remaining draws with the `place` slots
  // before it. If two slots both have 2 draws left, the second gives 2 <= 1 + 1, so the first is
  // won now and the other at the next draw.
  const isDue = sure.some((slot, place) => left(slot) <= place + 1);
  const slot = isDue ? sure[0] : weighted(treasureRewardRef);
  // The won slot starts again from 0, even if it came up by chance, and every other slot counts
  // one more miss.
  for (const { index } of treasureRewardRef) missed[index] = index === slot.index ? 0 : (missed[index] ?? 0) + 1;
  return slot;
}

export const handlers: Handlers = {
  [CmdCode.DynamicTreasureInfo]: ({ activityId }, { server, player }) => ({
    infos: roundsOf(server, Treasure)
      .filter((round) => !activityId || round.activityId === activityId)
      .map((round) => {
        const hunt = huntOf(server, player, round);
        const sure = treasureRewardRef.filter(({ specialTimes }) => specialTimes);
        return {
          activityId: round.activityId,
          nextFreeTime: BigInt(hunt.nextFree),
          showInfo: town(server).wins.map(shown),
          countDaily: server.used(player, TODAY),
          rewardList: treasureDailyRewardRef.flatMap(({ refId }) =>
            server.used(player, rewardKey(refId)) ? refId : [],
          ),
          animateOpen: hunt.animates,
          indexInfo: sure.map(({ index, specialTimes }) => ({
            index,
            count: specialTimes - (hunt.missed[index] ?? 0),
          })),
        };
      }),
  }),

  [CmdCode.DynamicTreasure]({ activityId, costType = 0 }, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.DynamicTreasure);
    const hunt = huntOf(server, player, checkRound(server, Treasure, activityId));
    // A numeric enum also maps its values back to names, so an unknown cost type gives undefined
    // here and is refused before anything is paid.
    if (!TreasureCostType[costType]) throw error(BAD_REQUEST);
    const [{ onceCost, tenCost }] = treasureRef;
    const isTen = costType === TreasureCostType.TenTreasure;
    if (costType === TreasureCostType.FreeTreasure) {
      if (hunt.nextFree > call.now) throw error(USED_UP);
      hunt.nextFree = call.now + FREE_EVERY;
    } else call.take(isTen ? tenCost : onceCost);
    // The ten draws run one after another on the same `hunt`, so a slot can become due in the
    // middle of them.
    const slots = Array.from({ length: isTen ? 10 : 1 }, () => drawSlot(hunt));
    call.use(TODAY, Infinity, 'day', slots.length);
    server.count(player, 'treasure', slots.length);
    // Only slots with a guaranteed number of draws are announced to the viewers. Other rewards go
    // to the player alone.
    for (const { reward, specialTimes } of slots) if (specialTimes) announce(server, player.nickname, reward);
    // The index is that of the first draw, even for ten draws, while the reward list covers them
    // all.
    return { index: slots[0].index, reward: slots.flatMap(({ reward }) => call.give(reward)) };
  },

  [CmdCode.DynamicTreasureBuy]({ activityId, count = 1 }, call) {
    checkRound(call.server, Treasure, activityId);
    call.take(treasureBuyCost, count);
    call.give([[eItem.TREASURE, count]]);
    return {};
  },

  [CmdCode.DynamicTreasureDailyReward]({ activityId, refId = 0 }, call) {
    checkRound(call.server, Treasure, activityId);
    const row = treasureDailyRewardRef.find((one) => one.refId === refId);
    // An unknown reward and one that isn't reached yet get the same refusal. The claim is recorded
    // before the reward is given.
    if (!row || call.used(TODAY) < row.number) throw error(NOT_DONE);
    if (call.used(rewardKey(refId))) throw error(CLAIMED);
    call.use(rewardKey(refId), 1);
    return { refId, reward: call.give(row.reward) };
  },

  [CmdCode.DynamicTreasureAnimateButton]({ activityId, open = false }, call) {
    huntOf(call.server, call.player, checkRound(call.server, Treasure, activityId)).animates = open;
    return { open };
  },

  [CmdCode.DynamicTreasureEnter](_, { server, player }) {
    const { lookers } = town(server);
    // Entering twice must not add the id twice, or the player would get each win twice and stay
    // listed after one exit.
    if (!lookers.includes(player.playerId)) lookers.push(player.playerId);
    return {};
  },

  [CmdCode.DynamicTreasureExit](_, { server, player }) {
    const { lookers } = town(server);
    // The check matters: for an absent id `indexOf` gives -1, and `splice` would then remove the
    // last viewer in the list.
    if (lookers.includes(player.playerId)) lookers.splice(lookers.indexOf(player.playerId), 1);
    return {};
  },
};
