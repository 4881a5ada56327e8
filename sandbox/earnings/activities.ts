/** Lets a test player play timed activities, to check which items players can earn there. */
import { Minute } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { FinishCondition } from '../../src/model/task/MainTaskRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdBuyType, CmdEnumActivityType, TreasureCostType } from '../../src/runtime/net/protocol/enums';
import { stackOf } from '../tables/support/stacks';
import { Earner } from './Earner';
import type { Earnings } from './Earnings';

/**
 * Each entry loops over the rounds of one activity type that are open now and sends the requests
 * that claim their rewards. Nothing is returned or checked here: `Earner.gainsOf` compares the
 * player's holdings before and after an entry runs, so only items that this comparison can't see
 * have to be passed to `note`. A refused request yields null instead of throwing, so one refusal
 * doesn't stop the claims after it. Where rewards depend on tasks, `fulfil` has to run before the
 * claims.
 */
const {
  LuckyDraw,
  Treasure,
  GlazedPagoda,
  SkyGift,
  Flop,
  Climbing,
  GarmentShop,
  EasyPassActivity,
  SevenDayActivity,
  RankActivity,
  Question,
} = CmdEnumActivityType;
/**
 * Not usable for the lucky draw, whose table spells this column `finshConditior`.
 */
const read = ({ finishCondition }: { finishCondition: string }): FinishCondition => JSON.parse(finishCondition);
/** Number of cards in the card flip, a timed activity: seven boards with twenty cards each. */
const ALL_CARDS = 140;
const MORE_THAN_ANYBODY = 10_000;

export const earnings: Earnings = {
  async [eGetWay.FLOP](her) {
    // The limit is passed because `exhaust` stops after 100 requests by default, which would leave
    // 40 of the 140 cards unturned.
    for (const { activityId } of her.rounds(Flop))
      await her.exhaust(() => her.ask(CmdCode.FlopTakeReward, { activityId, index: -1 }), ALL_CARDS);
  },

  async [eGetWay.SkyGift](her) {
    for (const { activityId } of her.rounds(SkyGift)) {
      await her.ask(CmdCode.SkyGiftBuy, { activityId, refId: 1 });
      await her.ask(CmdCode.SkyGiftDraw, { activityId, buyType: CmdBuyType.Ten_Times });
    }
  },

  async [eGetWay.LuckyDraw](her) {
    for (const { activityId, activity } of her.rounds(LuckyDraw)) {
      const tasks = activity.tables.luckyDrawTaskRef ?? [];
      her.fulfil(tasks.map(({ finshConditior }) => JSON.parse(finshConditior)));
      for (const { refId: taskId } of tasks) await her.ask(CmdCode.LuckyDrawTaskReward, { activityId, taskId });
    }
  },

  async [eGetWay.DynamicTreasure](her) {
    for (const { activityId } of her.rounds(Treasure)) {
      await her.ask(CmdCode.DynamicTreasure, { activityId, costType: TreasureCostType.FreeTreasure });
      await her.ask(CmdCode.DynamicTreasureDailyReward, { activityId, refId: 1 });
    }
  },

  async [eGetWay.GLAZED_PAGODA](her) {
    for (const { activityId } of her.rounds(GlazedPagoda))
      await her.ask(CmdCode.GlazedPagodaBuyGift, { activityId, giftId: 1, count: 1 });
  },

  async [eGetWay.Climbing](her) {
    for (const { activityId, activity } of her.rounds(Climbing))
      for (const { refId } of activity.tables.climbingRef ?? []) await her.ask(CmdCode.Climbing, { activityId, refId });
  },

  async [eGetWay.DressSale](her) {
    for (const { activityId, activity } of her.rounds(GarmentShop)) {
      // The buyer starts with nothing but 100 of the currency. The default `wealth` contains two
      // of each item of type `clothes`, so such a buyer would already own the garments.
      for (const { refId, reward } of activity.tables.garmentShopRef ?? []) {
        // Each player can buy only a few garments, and none that they own already. So a new player joins for each
        // garment.
        const other = await Earner.join(her.server, `buyer${refId}`, { [eItem.DressSaleCost]: 100 });
        const garment = stackOf(reward)[0];
        // The garment goes to the other player, while `gainsOf` looks only at her holdings. It is
        // noted only if the server accepted the purchase.
        if (await other.ask(CmdCode.GarmentShopItemBuy, { activityId, refId })) her.note(garment);
        other.leave();
      }
    }
  },

  async [eGetWay.FLOP_TASK](her) {
    for (const { activityId, activity } of her.rounds(Flop)) {
      const tasks = activity.tables.flopTaskRef ?? [];
      her.fulfil(tasks.map(read));
      for (const { refId: taskId } of tasks) await her.ask(CmdCode.FlopTakeTaskReward, { activityId, taskId });
    }
  },

  async [eGetWay.FLOP_GIFT](her) {
    for (const { activityId, activity } of her.rounds(Flop))
      for (const { giftId: giftRefId } of activity.tables.flopGiftRef ?? [])
        await her.ask(CmdCode.FlopTakeGiftReward, { activityId, giftRefId, count: 1 });
  },

  async [eGetWay.Easy_Pass](her) {
    for (const { activityId, activity } of her.rounds(EasyPassActivity)) {
      const { easyPassDailyTaskRef = [], easyPassWeeklyTaskRef = [] } = activity.tables;
      // Daily and weekly tasks are fulfilled together because the single request below names no
      // task, only the activity.
      her.fulfil([...easyPassDailyTaskRef, ...easyPassWeeklyTaskRef].map(read));
      if (await her.ask(CmdCode.DynamicTaskReward, { activityId })) her.note(eItem.EASY_PASS_EXP);
      await her.ask(CmdCode.DynamicEasyPassTakeLevelReward, { activityId });
    }
  },

  async [eGetWay.SEVEN_DAY_ACTIVITY](her) {
    for (const { activityId, activity } of her.rounds(SevenDayActivity)) {
      const { sevenDayGoalTaskRef = [], sevenDayActiveRewardRef = [] } = activity.tables;
      her.fulfil(sevenDayGoalTaskRef.map(read));
      // The task's ID is in a column of its own here, not in `refId` as in the other task tables.
      for (const { sevenDayGoalTaskRefId: refId } of sevenDayGoalTaskRef)
        await her.ask(CmdCode.SevenDayActivityTaskReward, { activityId, refId });
      for (const { refId } of sevenDayActiveRewardRef)
        await her.ask(CmdCode.SevenDayActivityActiveReward, { activityId, refId });
    }
  },

  /**
   * Wins the ranking contests in which players draw talents (staff members), and claims the rewards after the contests'
   * end.
   */
  async [eGetWay.DyRankActivity](her) {
    for (const { activityId, endTime } of her.rounds(RankActivity)) {
      // Raises the count directly, without drawing any talent. This comes before the clock moves,
      // while the contest is still open.
      her.server.count(her.player, 'recruit', MORE_THAN_ANYBODY);
      // Moves the clock of the whole server, and it stays ahead for whatever is played afterwards.
      // If the contest ends in two hours, the clock jumps two hours and one minute; it never goes
      // back.
      her.until(endTime + Minute);
      await her.ask(CmdCode.DynamicRankActivityReward, { activityId });
    }
  },

  async [eGetWay.Questionnaire](her) {
    for (const { activityId, activity } of her.rounds(Question)) {
      const { questionTitleRef = [], questionSelectRef = [] } = activity.tables;
      // Ticks all options of each question and adds a text as well. A question 1 with options 11
      // and 12 gets `selectId: [11, 12]`; one without options gets an empty list.
      const answer = questionTitleRef.map(({ refId }) => ({
        refId,
        input: '都好',
        selectId: questionSelectRef.filter(({ titleId }) => titleId === refId).map((option) => option.refId),
      }));
      await her.ask(CmdCode.QuestionCommit, { activityId, answer });
      await her.ask(CmdCode.QuestionTakeReward, { activityId });
    }
  },
};
