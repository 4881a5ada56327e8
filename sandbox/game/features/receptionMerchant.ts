/** Server side of the merchant at the welcome feast (接风宴): players score by bargaining, and can steal others' score. */
import { Minute, Second } from '../../../src/core/defs/Constants';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import {
  LOOT_TICKET,
  MERCHANT_BLOOD,
  MERCHANT_GROUP,
  receptionTables as tables,
} from '../../tables/support/receptionRound';
import { findRound } from '../activities';
import { fight, sideOf } from '../battle';
import type { Handlers } from '../Call';
import { error } from '../GameError';
import {
  bloodLeft,
  bossRecord,
  logRecord,
  lootName,
  noteVisit,
  openVisit,
  rob,
  robberiesOf,
  rowOf,
  scoresIn,
  TALK,
  visitOf,
} from '../merchant';
import { config, open, priceOf, ROUNDS, worn, woundsIn } from '../receptions';
import { BAD_REQUEST } from '../refusals';

// Error codes. The data table `ResultCodeRef` has their texts.
const [COOLING, ROBBED, NO_LOOTS, STRONGEST] = [2144, 2145, 2146, 2147];
const { reception } = CmdEnumActivityType;

export const handlers: Handlers = {
  // Only looks the round up and answers with an empty object if there is none, whereas the
  // handlers below go through `open`, which can also supply the player's own record as `own`.
  [CmdCode.ReceptionBossInfo]({ activityId, refId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    return round ? { bossInfo: bossRecord(server, player, visitOf(server, round, refId)) } : {};
  },

  // Fights the merchant once. The blood left before the fight sets how worn the merchant is and
  // caps the wounds. The wounds then give the score, and the reply is built from the updated
  // visit.
  [CmdCode.ReceptionBossBattle]({ activityId, refId }, call) {
    const { server, player } = call;
    const { playerId } = player;
    const { round } = open(call, activityId);
    const visit = openVisit(server, round, refId);
    const row = rowOf(visit);
    // A player who hasn't talked yet counts as having talked at time 0, so the first talk isn't
    // held back. `atkCD` is in seconds, the clock in milliseconds.
    if (server.now() < (visit.lastTalk[playerId] ?? 0) + row.atkCD * Second) throw error(COOLING);
    const before = bloodLeft(server, visit);
    const result = fight(sideOf(server, player), worn(MERCHANT_GROUP, before / MERCHANT_BLOOD));
    // The cap keeps the total wounds within the merchant's blood, and the last fight scores only
    // for the blood that was really left.
    const wounds = Math.min(before, woundsIn(result, MERCHANT_BLOOD / ROUNDS));
    visit.wounds += wounds;
    visit.lastTalk[playerId] = server.now();
    // Every fight gives 60 points, plus up to 400 for its share of the full blood. Taking a
    // quarter of the blood gives 60 + 100 = 160.
    const score = 60 + Math.round((400 * wounds) / MERCHANT_BLOOD);
    visit.scores[playerId] = (visit.scores[playerId] ?? 0) + score;
    noteVisit(server, round, visit, TALK, player, undefined, score);
    server.later(server.now() + 4 * Minute, 'reception.rob', player, [round.activityId, visit.refId]);
    // Asks for the blood again, because `before` still holds the value from before this fight.
    const isLast = !bloodLeft(server, visit);
    return {
      vo: bossRecord(server, player, visit),
      result,
      rewards: call.give(row.joinReward),
      lastRewards: isLast ? call.give(row.lastReward) : [],
    };
  },

  [CmdCode.ReceptionBossRefreshAtkCd]({ activityId, refId }, call) {
    const { playerId } = call.player;
    const visit = openVisit(call.server, open(call, activityId).round, refId);
    // The price depends on which skip this is for the player on this visit. The new count is
    // stored only after the payment, so a payment that throws leaves both the count and the
    // waiting time as they were.
    const skipped = (visit.skipped[playerId] ?? 0) + 1;
    const cost = priceOf(tables.receptionBossCDCountRef, skipped);
    if (cost) call.take(cost);
    visit.skipped[playerId] = skipped;
    visit.lastTalk[playerId] = 0;
    return { atkCDCount: skipped };
  },

  [CmdCode.ReceptionBossLootBuyCount]({ activityId, refId }, call) {
    const visit = openVisit(call.server, open(call, activityId).round, refId);
    // Price of a ticket for another robbery. It depends on how many tickets the player has used or still has, including
    // those from rewards. The client's button shows the same price.
    const had = call.used(lootName(visit)) - config.lootFree + (call.player.items[LOOT_TICKET] ?? 0);
    // If 5 robberies were free, a player with 6 used and 1 ticket left would have `had` = 2 and
    // pay the third price. With 2 used and no ticket, `had` is -3, which is raised to 0, so the
    // first price applies.
    const n = Math.max(0, had) + 1;
    call.take(priceOf(tables.receptionBossLootCountRef, n));
    call.give([[LOOT_TICKET, 1]]);
    return {};
  },

  [CmdCode.ReceptionBossLootOthers]({ activityId, refId, targetId = 0, uuid = '' }, call) {
    const { server, player } = call;
    const { round, own } = open(call, activityId);
    const visit = openVisit(server, round, refId);
    const target = scoresIn(server, visit).find((place) => place.player.playerId === targetId)?.player;
    if (!target || target === player) throw error(BAD_REQUEST);
    // A `uuid` makes this robbery a revenge for the logged one. That log must show the target
    // robbing this player, and must not be a revenge itself, so revenges can't be chained.
    const avenged = uuid ? visit.logs.find((log) => log.uuid === uuid) : undefined;
    const isRight = avenged?.defId === player.playerId && avenged?.atkId === targetId && !avenged.srcUuid;
    if (uuid && (!isRight || avenged?.revenge)) throw error(BAD_REQUEST);
    if (robberiesOf(visit, target) >= config.lootCount) throw error(ROBBED);
    // Tickets are needed only once the free robberies are used up. The use is counted further down
    // in either case.
    if (call.used(lootName(visit)) >= config.lootFree) {
      if (!player.items[LOOT_TICKET]) throw error(NO_LOOTS);
      call.take(config.lootCost);
    }
    call.use(lootName(visit), Infinity);
    const self = sideOf(server, player);
    // The effect is in ten-thousandths per level: an effect of 500 at strength 3 multiplies each
    // fighter's power by 1.15. The fighters are copied with the new power, and the target gets no
    // such bonus.
    const more = 1 + (config.strengtheningEffect * own.strength) / 10_000;
    const result = fight(
      { ...self, fighters: self.fighters.map((one) => ({ ...one, power: one.power * more })) },
      sideOf(server, target),
    );
    const log = rob(server, round, visit, player, target, !!result.isVictory);
    // A won robbery uses up all the strength bought. After a defeat it stays for the next attempt.
    if (result.isVictory) own.strength = 0;
    // Links the new log to the one it avenges. A lost revenge leaves `revenge` false, so the
    // player may try again.
    if (avenged) {
      log.srcUuid = uuid;
      avenged.revenge = !!result.isVictory;
    }
    const logs = [log, ...(avenged ? [avenged] : [])].map(logRecord);
    // The record is built separately for each of the two, since it depends on who looks at it.
    for (const one of [player, target])
      if (one.openId) server.tell(one, CmdCode.ReceptionBossInfoBc, { vo: bossRecord(server, one, visit) });
    return { result, logs, lootCount: call.used(lootName(visit)) };
  },

  [CmdCode.ReceptionStrengtheningBuyCount]({ activityId }, call) {
    const { own } = open(call, activityId);
    if (own.strength >= config.strengtheningCount) throw error(STRONGEST);
    // Charges for the level about to be reached, so the first purchase uses price number 1.
    call.take(priceOf(tables.receptionStrengtheningCountRef, own.strength + 1));
    own.strength++;
    return { strengtheningCount: own.strength };
  },
};
