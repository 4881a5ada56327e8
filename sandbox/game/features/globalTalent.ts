/** Server side of famous talents (君山会), characters whom players visit. Visits raise intimacy, which unlocks rewards. */
import type { ActivityCopyPriceRef } from '../../../src/core/config/ActivityCopyPriceRefMgr';
import type { VipLevelRef } from '../../../src/core/config/VipLevelRefMgr';
import { eActivityCopyPrice } from '../../../src/core/defs/eActivityCopyPrice';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { ePrivilegeEffectRefId } from '../../../src/core/defs/ePrivilegeEffectRefId';
import type { CmdGlobalTalentVO } from '../../../src/gen/proto/globalTalent_pb';
import type { GlobalTalentCityRef } from '../../../src/model/globalTalent/config/GlobalTalentCityRefMgr';
import type { GlobalTalentLevelRef } from '../../../src/model/globalTalent/config/GlobalTalentLevelRefMgr';
import type { GlobalTalentRef } from '../../../src/model/globalTalent/config/GlobalTalentRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { levelOf, requireLevelOf } from '../gates';
import type { Player } from '../Player';
import { findSoulmate } from '../soulmates';
import { privilege } from './privilege';

/**
 * Keeps a list of hosts per player, each with its intimacy, visits left today, visits bought today
 * and claimed rewards. Hosts join the list when the intimacy with a soulmate is high enough, which
 * is checked on certain counts and whenever the list is requested. Visits use up postcards and
 * raise intimacy; the level is not stored but derived from intimacy, and it sets the number of
 * visits that the daily reset grants. The handlers change the stored hosts in place and answer
 * with records made from them.
 */
declare global {
  interface Deeds {
    /** Number of visits that the player has paid to famous talents (characters), in total and by character id. */
    visit: true;
  }
}

const STRANGER = 3001;
const NO_VISITS = 3002;
const BUY_LIMIT = 3003;
const NOT_CLOSE = 3004;
const CLAIMED = 3005;

/**
 * Intimacy gained per visit, before any doubling.
 */
const INTIMACY = 10;
const SILVER = 60;
/**
 * Chance of a token per visit. It is split in half: a random number below 0.025 gives the first
 * kind, and one from 0.025 to below 0.05 gives the second.
 */
const TOKEN = 0.05;

/** A famous talent: a character whom the player can visit. */
interface Host {
  refId: number;
  /**
   * Marks the character for the collective visit, which skips all others.
   */
  focus: boolean;
  intimacy: number;
  /** How many more times the player can visit this character today. */
  visits: number;
  /** How many additional visits to this character the player has bought today. */
  bought: number;
  /** Intimacy levels whose reward has been claimed. */
  claimed: number[];
}

const cities = table<GlobalTalentCityRef>('GlobalTalentCityRef');
const rows = table<GlobalTalentRef>('GlobalTalentRef');
const levels = table<GlobalTalentLevelRef>('GlobalTalentLevelRef');
const vipLevels = new Map(table<VipLevelRef>('VipLevelRef').map((row) => [row.refId, row]));
/**
 * The order of these rows matters: the first is the price of the day's first additional visit, the
 * second that of the next, and so on.
 */
const prices = table<ActivityCopyPriceRef>('ActivityCopyPriceRef').filter(
  ({ type }) => type === eActivityCopyPrice.globalTalentStrength,
);

const hostsOf = (server: GameServer, player: Player) => server.stateOf<Host[]>(player, 'globalTalent', () => []);

/**
 * Finds the highest level reached, provided that a character's rows are sorted by rising intimacy.
 * With targets 0, 50 and 120, an intimacy of 60 gives the row for 50. Each character needs a row
 * with target 0, because new hosts start there and the cast hides a missing row.
 */
const levelRow = ({ refId, intimacy }: Host) =>
  levels.findLast((row) => row.talentRefId === refId && row.targetIntimacy <= intimacy) as GlobalTalentLevelRef;

/**
 * The level is sent as the ID of its row, which is the same value that the client names to claim
 * the level's reward.
 */
const record = (host: Host): Init<CmdGlobalTalentVO> => ({
  refId: host.refId,
  focus: host.focus,
  giftVO: { giftCount: host.visits, buyGiftCount: host.bought },
  levelVO: { level: levelRow(host).refId, intimacy: host.intimacy },
  rewardLevels: host.claimed,
});

/**
 * Checks the player's level before looking for the character. The result is the stored host, so
 * changes that callers make to it are kept.
 */
function hostOf({ server, player }: Call, refId: number | undefined) {
  requireLevelOf(player, eFnId.globalTalent);
  const host = hostsOf(server, player).find((one) => one.refId === refId);
  if (!host) throw error(STRANGER);
  return host;
}

/**
 * Unlocks famous talents, who are characters in different cities. For each, the player needs a certain intimacy with
 * the soulmate of the same city.
 */
function openDoors(server: GameServer, player: Player) {
  const hosts = hostsOf(server, player);
  const willing = rows.filter(({ talentRefId, cityRefId, soulMateIntimacy }) => {
    const soulmate = findSoulmate(server, player, cities.find(({ refId }) => refId === cityRefId)?.soulMateRefId);
    // Characters already in the list are skipped, so the function can be called again at any time
    // without adding duplicates or resetting a host.
    const isKnown = hosts.some(({ refId }) => refId === talentRefId);
    return !isKnown && !!soulmate && soulmate.intimacy >= soulMateIntimacy;
  });
  const added = willing.map(({ talentRefId }): Host => {
    // `levelRow` needs a host to look up the limit, so the host is first made with 0 visits and
    // then gets the full number for its starting level.
    const host = { refId: talentRefId, focus: false, intimacy: 0, visits: 0, bought: 0, claimed: [] };
    return { ...host, visits: levelRow(host).strengthLimit };
  });
  hosts.push(...added);
  return added;
}

export const onCount: Feature['onCount'] = (server, player, kind) => {
  // Only these two counts can change what `openDoors` finds. Visits are counted as 'visit', so
  // they don't cause another check.
  if (kind !== 'intimacy' && kind !== 'companion') return;
  const added = openDoors(server, player);
  if (added.length) server.tell(player, CmdCode.GlobalTalentUnlockBc, { talents: added.map(record) });
};

export const daily: Feature['daily'] = (server, player) => {
  for (const host of hostsOf(server, player)) {
    // Replaces the number instead of adding to it, so unused and bought visits lapse. A level
    // reached during the day raises the visits only from the next reset on.
    host.visits = levelRow(host).strengthLimit;
    // Restores the purchase limit and also brings the price back to the first row.
    host.bought = 0;
  }
};

/**
 * Visits a famous talent (a character), which increases the intimacy. The visit costs postcards, which the caller
 * must take from the player.
 */
function visit({ player, server }: Call, host: Host, times: number) {
  // 3 visits bring 30 intimacy, or 60 from the level at which doubling opens. Nothing here checks
  // that the host has enough visits left, so the caller must limit `times`.
  const isDouble = player.level >= levelOf(eFnId.GlobalTalentDouble);
  host.visits -= times;
  host.intimacy += times * INTIMACY * (isDouble ? 2 : 1);
  server.count(player, 'visit', times, host.refId);
}

/**
 * Returns the tokens that the player gets at random for visits to famous talents. They are spent in another feature,
 * the talent exchange.
 */
const tokens = (visits: number) =>
  Array.from({ length: visits }, () => Math.random()).flatMap((luck) =>
    luck < TOKEN ? [[luck < TOKEN / 2 ? eItem.BigFour1 : eItem.BigFour2, 1] as const] : [],
  );

export const handlers: Handlers = {
  [CmdCode.GlobalTalentCityList]: () => ({
    cities: cities.map(({ refId, soulMateRefId }) => ({ refId, soulMateRefId })),
  }),

  [CmdCode.GlobalTalentList](_, { server, player }) {
    // Characters unlocked here need no separate message, since the reply already lists them.
    openDoors(server, player);
    return { talents: hostsOf(server, player).map(record) };
  },

  [CmdCode.GlobalTalentGift]({ refId }, call) {
    const { server, player } = call;
    // The visits are planned before anything changes, so that the postcards for all of them can be
    // taken in one step.
    const plan: [Host, number][] = [];
    if (refId) {
      const host = hostOf(call, refId);
      if (host.visits < 1) throw error(NO_VISITS);
      plan.push([host, 1]);
    } else {
      // Without an ID, all characters in focus are visited, which needs a feature level of its
      // own.
      requireLevelOf(player, eFnId.GlobalTalentAuto);
      let cards = player.items[eItem.POSTCARD] ?? 0;
      for (const host of hostsOf(server, player).filter(({ focus }) => focus)) {
        // Earlier hosts in the list are served first. With 5 postcards and hosts that have 3 and 4
        // visits left, they get 3 and 2, and any further host gets 0 and is left out of the plan.
        const times = Math.min(cards, host.visits);
        cards -= times;
        if (times) plan.push([host, times]);
      }
      // Reached if no character is in focus, if none has visits left, or if the player has no
      // postcards.
      if (!plan.length) throw error(NO_VISITS);
    }
    const total = plan.reduce((sum, [, times]) => sum + times, 0);
    call.take([[eItem.POSTCARD, total]]);
    // Must come before the reply is built, because `record` reads the visits and intimacy that
    // this changes.
    for (const [host, times] of plan) visit(call, host, times);
    return {
      talents: plan.map(([host]) => record(host)),
      refId: plan.map(([host]) => host.refId),
      reward: call.give([[eItem.GOLD, SILVER * total], ...tokens(total)]),
    };
  },

  [CmdCode.GlobalTalentFocus]({ refId, focus = false }, call) {
    hostOf(call, refId).focus = focus;
    return { refId, focus };
  },

  [CmdCode.GlobalTalentBuyGiftStrength]({ refId, count = 1 }, call) {
    const host = hostOf(call, refId);
    const more = privilege(call.server, call.player, ePrivilegeEffectRefId.Privige4);
    // A VIP level without a row adds nothing, so only the privilege counts then.
    const limit = (vipLevels.get(call.player.vipLevel)?.globalTalentBuyLimit ?? 0) + more;
    // The whole order is checked in advance: with 2 bought and a limit of 3, an order of 2 is
    // refused entirely rather than filled in part.
    if (host.bought + count > limit) throw error(BUY_LIMIT);
    for (let bought = 0; bought < count; bought++) {
      // Each visit is paid for separately because the price depends on how many were bought
      // before. With 3 price rows and 1 visit bought, an order of 3 uses rows 1, 2 and 2, counted
      // from 0: the last price repeats.
      call.take(prices[Math.min(host.bought, prices.length - 1)].cost);
      host.bought++;
      host.visits++;
    }
    return { refId, giftVO: record(host).giftVO };
  },

  [CmdCode.GlobalTalentLevelReward]({ refId, level = 0 }, call) {
    const host = hostOf(call, refId);
    const row = levels.find((one) => one.talentRefId === refId && one.refId === level);
    // Compares with the intimacy itself and not with the current level, so rewards of lower levels
    // can still be claimed later and in any order.
    if (!row?.levelReward || row.targetIntimacy > host.intimacy) throw error(NOT_CLOSE);
    if (host.claimed.includes(level)) throw error(CLAIMED);
    host.claimed.push(level);
    return { reward: call.give(row.levelReward) };
  },
};
