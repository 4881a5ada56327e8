/**
 * Sample data with which `npm run shot` draws the screens of the welcome feast, where players find ingredients, lay
 * tables with their guild, and bargain with a merchant.
 */
import { create } from '@bufbuild/protobuf';
import { Minute } from '../../src/core/defs/Constants';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { ENTERED } from '../../src/game/view/feast/FeastEnterDialog';
import { CmdBattleResultSchema } from '../../src/gen/proto/battle_pb';
import { CmdItemVOSchema } from '../../src/gen/proto/item_pb';
import {
  CmdReceptionBossSchema,
  CmdReceptionDonationSchema,
  CmdReceptionFeastRankRspMsgSchema,
  CmdReceptionNegotiaveSchema,
  CmdReceptionRankInfoSchema,
} from '../../src/gen/proto/reception_pb';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { CommonProxy } from '../../src/model/common/CommonProxy';
import { FeastProxy } from '../../src/model/feast/FeastProxy';
import { FightProxy } from '../../src/model/fight/FightProxy';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { ItemUtils } from '../../src/model/item/ItemUtils';
import { GlobalData } from '../../src/model/player/GlobalData';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { bloodOf, ingredients, MERCHANT_BLOOD, receptionTables } from '../tables/support/receptionRound';

/** This dialog closes by itself, so `npm run shot -- --tour` must not report that it has no close button. */
export const meant = { FeastAniDialog: { stays: true } };

const names = [
  '沈青禾',
  '锦绣江南第一绣娘',
  '顾三娘',
  '醉卧长安不愿醒',
  '小满',
  '白露为霜',
  '钱多多',
  '陆羽的茶',
  '云中鹤',
];
/**
 * Event IDs for `stand`. Both are at most 20, so they bring no supplier to bargain with.
 */
const [CHOICE, HELP] = [1, 11];

/**
 * Wraps around at the end of the list, so an index of 9 gives the first name again.
 */
const nameOf = (index: number) => names[index % names.length];

/**
 * Returns a supplier of ingredients with whom players bargain. `finder` is the ID of the player who has found the
 * supplier, or 0 for the logged-in player. `done` is the progress of the bargaining, from 0 to 1.
 */
function supplier(refId: number, finder: number, done: number, joinCount = 0) {
  // The remaining health follows from `done`: with a maximum of 1000 and a progress of 0.3, 700 is
  // left. Only a progress of exactly 1 marks the last attacker. The ID joins `refId` and `finder`,
  // so `supplier(2, 1, 0.6)` becomes `s21`, and two calls with the same pair share an ID.
  const hpMax = bloodOf(refId);
  return create(CmdReceptionNegotiaveSchema, {
    id: `s${refId}${finder}`,
    refId,
    hpMax,
    hp: Math.round(hpMax * (1 - done)),
    joinCount,
    createTime: BigInt(TimerUtils.serverTime - 35 * Minute),
    lastAttacker: done === 1,
    player: { playerId: finder || GlobalData.player.playerId, nickname: nameOf(finder) },
  });
}

/**
 * Builds the ranking of guilds or of players. Scores fall by 430 per row, so the ninth player has
 * 5200 - 8 * 430 = 1760 points. The logged-in player, at rank 27 with 860 points, is therefore
 * below the rows shown.
 */
const board = (isGuilds: boolean) =>
  create(CmdReceptionFeastRankRspMsgSchema, {
    rank: isGuilds ? 3 : 27,
    score: isGuilds ? 18_400 : 860,
    rankInfos: names.map((name, index) => ({
      rank: index + 1,
      score: (isGuilds ? 26_000 : 5200) - 430 * index,
      serverId: 1 + (index % 3),
      ...(isGuilds ? { guildName: `${name.slice(0, 4)}商会` } : { playerName: name }),
    })),
  });

/** Log of robberies, in which players take points from each other. */
const robberies = [
  { type: 2, atkId: 901, atkName: nameOf(1), score: 46 },
  { type: 2, defId: 903, defName: nameOf(3), score: 0 },
  { type: 2, defId: 902, defName: nameOf(1), score: 128, srcUuid: 'l9' },
  { type: 2, atkId: 904, atkName: nameOf(4), score: 31, srcUuid: 'l8' },
  { type: 2, atkId: 905, atkName: nameOf(5), score: 57, revenge: true },
];

/**
 * Builds the merchant with 42% of his health left, the ranking of his attackers and the log. In
 * the ranking, the entry at index 3 becomes the logged-in player, which fits the rank of 4 above.
 * In the log, the player is first set as both attacker and defender, and each robbery then
 * overwrites one side. An entry with `atkId` thus shows the player as the victim, and one with
 * `defId` as the robber.
 */
function merchant(refId: number) {
  const { playerId, nickname } = GlobalData.player;
  const self = { playerId, playerName: nickname };
  return create(CmdReceptionBossSchema, {
    refId,
    hp: Math.round(MERCHANT_BLOOD * 0.42),
    hpMax: MERCHANT_BLOOD,
    rank: 4,
    score: 512,
    lootCount: 3,
    lastAtkTime: BigInt(TimerUtils.serverTime - 2 * Minute),
    scores: names.map((playerName, index) => ({
      rank: index + 1,
      playerId: 900 + index,
      playerName,
      serverId: 1 + (index % 3),
      score: 980 - 117 * index,
      power: 8200 - 300 * index,
      lootCount: index % 5,
      ...(index === 3 ? self : {}),
    })),
    logs: robberies.map((log, index) => ({
      uuid: `l${index}`,
      atkId: playerId,
      defId: playerId,
      atkName: nickname,
      defName: nickname,
      ...log,
      logTime: BigInt(TimerUtils.serverTime - (index + 1) * 3 * Minute),
    })),
  });
}

/**
 * Names the members that `stand` reaches through a cast. `Object.assign` does not compare the
 * sample data with the fields of `FeastProxy`, so the compiler does not notice when a field is
 * renamed there.
 */
interface Inner {
  own: object;
  sendNotification(name: string, body?: unknown): void;
}

/**
 * Fills `FeastProxy` with sample data, and blocks requests that would replace this data. `eventRefId` is an event that
 * waits for the player's reaction, or 0. `isHere` is true while players can bargain with the merchant.
 */
function stand(eventRefId = 0, isHere = true) {
  const { re } = FeastProxy;
  const inner = re as unknown as Inner;
  // Minutes since the start of the day, the unit in which the table row gives its start time.
  const now = Math.floor((TimerUtils.serverTime - TimerUtils.getNowZeroPoint()) / Minute);
  const [first] = receptionTables.receptionBossRef;
  // Places the merchant's visit around the current time. At minute 600, it starts at 580 and lasts
  // until 670, or starts at 640 if he is still to come. `Math.max` keeps the start from falling
  // before midnight.
  const row = { ...first, startTime: isHere ? Math.max(0, now - 20) : now + 40, duration: 90 };
  // Makes a replacement for a request: it contacts no server and only announces the reply, so that
  // a waiting screen goes on with the data set here.
  const answer = (code: string, body?: unknown) => async () => inner.sendNotification(code, body);
  const members = names.map((playerName, index) =>
    create(CmdReceptionRankInfoSchema, { playerName, score: 1200 - 90 * index }),
  );
  // Writes onto the shared proxy itself, so the new methods hide those of its class and stay in
  // place after the sample. Each call sets all these fields again. Even an undefined `negotiave`
  // is copied, which clears the supplier of an earlier call.
  Object.assign(inner, {
    own: {
      searchCount: 6,
      searchRecTime: TimerUtils.serverTime - 20 * Minute,
      searchBuyCount: 1,
      eventRefId,
      feastCount: 4,
      feastProcess: 450,
      strengthCount: 2,
      aidCount: 3,
      aidBuyCount: 1,
      totalNegotiaveCount: 9,
      negotiaveCountRewards: [1],
      feastCountRewards: [1],
      serverIds: [1, 2, 3],
      shops: new Map([
        [11, 1],
        [3, 2],
      ]),
      logs: names.map((playerName, index) => {
        // Goes through the ingredients again when there are more names than ingredients. The score
        // is that of eight pieces, to match the count.
        const { itemRefId, feastScore } = ingredients[index % ingredients.length];
        const time = BigInt(TimerUtils.serverTime - index * Minute);
        return create(CmdReceptionDonationSchema, { playerName, itemRefId, count: 8, score: 8 * feastScore, time });
      }),
    },
    negotiave: eventRefId > 20 ? supplier(eventRefId - 20, 0, 0.3) : undefined,
    self: [supplier(1, 0, 1), supplier(2, 0, 0.4, 1), supplier(3, 0, 0)],
    guilds: [supplier(2, 1, 0.6), supplier(1, 3, 0.2, 1)],
    boss: merchant(row.refId),
    selfRanks: board(false),
    guildRanks: board(true),
    // Both lookups return the adjusted row, whose `refId` the merchant above also uses, so that
    // schedule and merchant agree.
    getCurBossRefByTime: () => row,
    getCurBossRefbyAll: () => row,
    // Does nothing at all, because a real reply would replace `own`.
    sendReceptionInfo: async () => {},
    sendReceptionNegotiaveList: answer(CmdCode.ReceptionNegotiaveList),
    sendReceptionBossInfo: answer(CmdCode.ReceptionBossInfo),
    sendReceptionFeastRank: answer(CmdCode.ReceptionFeastRank),
    sendReceptionFeastGuildRank: answer(CmdCode.ReceptionFeastGuildRank),
    sendReceptionFeastGuildPersonRank: answer(CmdCode.ReceptionFeastGuildPersonRank, members),
  });
  // `setItemNum` gets the difference to the current count, so repeated calls end at the same
  // numbers: to reach 12 from 5 it gets 7, and the next time 0. The list needs a number for each
  // ingredient, or the result is NaN.
  for (const [index, { itemRefId }] of ingredients.entries())
    ItemProxy.re.setItemNum(itemRefId, [12, 0, 6, 1, 0][index] - ItemProxy.re.getCount(itemRefId));
  return re;
}

/**
 * Prepares the main screen of the welcome feast with this tab. Saves that the player has already seen today's welcome
 * dialog, which would otherwise cover the screen.
 */
async function open(tabIndex: number, isHere = true) {
  stand(0, isHere);
  // Awaited, so that the entry is saved before the screen gets its arguments.
  await CommonProxy.re.sendPlayerAppendInfoSave(ENTERED, String(TimerUtils.serverTime));
  return TabArgs.create({ tabIndex });
}

const rewards = (text: string) => ItemUtils.design2itemList(text);

export const FeastMain = () => open(0);
export const FeastMain$tables = () => open(1);
export const FeastMain$merchant = () => open(2);
export const FeastMain$waiting = () => open(2, false);
export const FeastAniDialog = () => () => {};
/**
 * `stand` returns the proxy, and `void` drops it, because the screen would otherwise get it as its
 * argument.
 */
export const EventSelect = () => void stand(CHOICE);
export const EventHelp = () => void stand(HELP);
/**
 * IDs above 20 bring a supplier: 21 gives the one with `refId` 1, with 30% of the bargaining done.
 */
export const EventBattle = () => void stand(21);
export const FeastHelpRewardDialog = () => {
  stand();
  return [rewards(receptionTables.receptionEventRef[3].accReward), HELP];
};
export const InfoDialog = () => void stand();
export const ScoreRankDialog = () => void stand();
export const ScoreRewardDialog = () => void stand();
export const FeastReward = () => void stand();
export const BossRankDialog = () => void stand();
export const RevengeDialog = () => void stand();
/**
 * Takes the second entry of the merchant's ranking, which is another player. The logged-in player
 * is the fourth.
 */
export const PlunderDialog = () => [stand().getBoss()?.scores[1], ''];
export const FeastRank = () => void stand();
export const FeastRankReward = () => void stand();
export const FeastShop = () => void stand();
export const FeastShop$packs = async () => {
  stand();
  // The products must be loaded before the screen opens on the tab with packs.
  await RechargeProxy.re.requestRechargeProducts();
  return 1;
};

const [greens, , , , spice] = ingredients;
const won = ({ itemRefId }: { itemRefId: number }, count: number) =>
  create(CmdItemVOSchema, { itemRefId, count: BigInt(count) });
/**
 * The result screen gets only the items as arguments, so whether the player has won is set in the
 * battle report beforehand.
 */
const result = (isVictory: boolean) => {
  FightProxy.re.fightReport = create(CmdBattleResultSchema, { isVictory });
};
export const FeastWinBoss = () => {
  result(true);
  return [[won(greens, 2)], [won(spice, 3)], 214];
};
export const FeastWinBoss$open = () => {
  result(false);
  return [[won(greens, 2)], []];
};
export const FeastWinPlunder = () => [128];
