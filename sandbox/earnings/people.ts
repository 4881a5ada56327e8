/**
 * Lets a test player make friends, meet soulmates, visit famous characters and vote for outfits, to check which items
 * players can earn this way.
 */
import { Day } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eShopId } from '../../src/core/defs/eShopId';
import type { BigFourTalentExchangeRef } from '../../src/model/bigFour/BigFourRefMgr';
import { FriendApplyDeed } from '../../src/model/friend/deeds';
import type { GlobalTalentLevelRef } from '../../src/model/globalTalent/config/GlobalTalentLevelRefMgr';
import type { SoulmateChapterRef } from '../../src/model/soulmate/config/SoulmateChapterRefMgr';
import type { SoulmateGiftRef } from '../../src/model/soulmate/config/SoulmateGiftRefMgr';
import type { SoulmateStageRef } from '../../src/model/soulmate/config/SoulmateStageRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { addIntimacy, circleOf, findSoulmate } from '../game/soulmates';
import { table } from '../tables';
import { clubOf, intimacyOf } from '../tables/soulmate';
import { Earner } from './Earner';
import type { Earning, Earnings } from './Earnings';
import { bestLook } from './mainline';
import { shopping } from './store';

/**
 * Limit for the number of random dialogs, passed to `exhaust`.
 */
const WALKS = 40;
const VOTES = 30;
/** Intimacy with a soulmate at which all chapters about the soulmate are open. */
const CLOSE = 1_000;
/**
 * Item that the two friends use on each other. The friend joins with one of them.
 */
const FLOWER = 200127;

/** Plays all stages in the chapters about a soulmate, and claims the chapters' rewards. */
const clubbing =
  (soulmateRefId: number): Earning =>
  async (her) => {
    // Raises the intimacy before any stage is played, because the chapters open with it. If the
    // soulmate isn't found, the stages are still requested, but without this boost.
    const soulmate = findSoulmate(her.server, her.player, soulmateRefId);
    if (soulmate) addIntimacy(her.server, her.player, soulmate, CLOSE);
    for (const { refId: chapterRefId } of table<SoulmateChapterRef>('SoulmateChapterRef')) {
      // Goes through the whole stage table for each chapter and skips the stages of other
      // chapters. This way, a chapter's reward is claimed only after all its stages were tried.
      for (const { refId: stageRefId, chapterRefId: chapter, conditionRefId } of table<SoulmateStageRef>(
        'SoulmateStageRef',
      )) {
        if (chapter !== chapterRefId) continue;
        // Read again for each stage and after the boost above, so that the comparison below covers
        // just this battle. If the sum goes from 20 to 25, the intimacy is noted; if it stays at
        // 20, it isn't.
        const before = her.server.sum(her.player, 'intimacy', soulmateRefId);
        // The outfit is chosen anew for each stage, so it suits that stage's contest and can
        // include clothes won a moment ago. If no contest has this ID, `bestLook` returns what the
        // player already wears.
        await her.ask(CmdCode.SoulmateStageBattle, { stageRefId, clothingRefId: bestLook(her, conditionRefId) });
        if (her.server.sum(her.player, 'intimacy', soulmateRefId) > before) her.note(intimacyOf(soulmateRefId));
      }
      await her.ask(CmdCode.SoulmateChapterReward, { soulmateRefId, chapterRefId });
    }
  };

export const earnings: Earnings = {
  async [eGetWay.Friends](her) {
    // The second player joins the same server, because a friendship needs someone to accept the
    // application and send gifts back.
    const friend = await Earner.join(her.server, 'friend', { [FLOWER]: 1 });
    const [id, friendId] = [her.player.playerId, friend.player.playerId];
    await her.ask(CmdCode.FriendApply, { player: { playerId: friendId } });
    // The friend answers with the ID of the applicant. This has to follow the application above.
    await friend.ask(CmdCode.FriendApplyOpera, { type: FriendApplyDeed.Accept, playerId: id });
    const flower = { itemRefId: FLOWER, useCount: 1 };
    // The text names the receiver, as in {id:7,serverId:1}. Its keys have no quotes, so it isn't
    // valid JSON. Here the friend gives to the test player, and the next line does the reverse.
    await friend.ask(CmdCode.ItemUse, { ...flower, extParams: `{id:${id},serverId:1}` });
    await her.ask(CmdCode.ItemUse, { ...flower, extParams: `{id:${friendId},serverId:1}` });
    // The friend has to send the gift before the test player can claim it. In both requests, the
    // ID is that of the other player.
    await friend.ask(CmdCode.FriendSendGift, { playerId: id });
    await her.ask(CmdCode.FriendRewardGift, { playerId: friendId });
    // Comes after the flowers and gifts, so that letters caused by them are included.
    await her.receiveLetters();
    friend.leave();
  },

  async [eGetWay.Yuan_You_Tian_Ding](her) {
    await her.exhaust(() => her.ask(CmdCode.SoulmateRandomDialog), WALKS);
  },

  async [eGetWay.Song_Li](her) {
    const { server, player } = her;
    for (const { refId: soulmateRefId } of circleOf(server, player).soulmates) {
      // Read once before all gifts to this soulmate, so the intimacy is noted at most once per
      // soulmate, however many gifts raise it.
      const before = server.sum(player, 'intimacy', soulmateRefId);
      for (const { refId: giftRefId } of table<SoulmateGiftRef>('SoulmateGiftRef'))
        await her.ask(CmdCode.SoulmateSendGift, { soulmateRefId, giftRefId, count: 1 });
      if (server.sum(player, 'intimacy', soulmateRefId) > before) her.note(intimacyOf(soulmateRefId));
    }
  },

  async [eGetWay.SoulmateMeetCard](her) {
    const { SoulmateMeetShop1, SoulmateMeetShop2, SoulmateMeetShop3, SoulmateMeetShop4 } = eShopId;
    // `shopping` only returns a function for one shop, so it must still be called with the player.
    for (const shop of [SoulmateMeetShop1, SoulmateMeetShop2, SoulmateMeetShop3, SoulmateMeetShop4])
      await shopping(shop)(her);
  },

  async [eGetWay.Global_Talent](her) {
    for (const { refId = 0 } of (await her.ask(CmdCode.GlobalTalentList))?.talents ?? []) {
      // Buys strength until that is no longer possible, then spends it on gifts, and claims the
      // level rewards last, when the gifts have raised the level as far as they can.
      await her.exhaust(() => her.ask(CmdCode.GlobalTalentBuyGiftStrength, { refId, count: 1 }));
      await her.exhaust(() => her.ask(CmdCode.GlobalTalentGift, { refId }));
      // In this table, `refId` is the level that the request needs, and `talentRefId` tells whose
      // level it is.
      for (const { refId: level, talentRefId } of table<GlobalTalentLevelRef>('GlobalTalentLevelRef'))
        if (talentRefId === refId) await her.ask(CmdCode.GlobalTalentLevelReward, { refId, level });
    }
  },

  // For each soulmate, adds a function that earns items by playing the story chapters about this soulmate.
  ...Object.fromEntries(Object.entries(clubOf).map(([soulmate, way]) => [way, clubbing(Number(soulmate))])),

  async [eGetWay.BigFour2](her) {
    // Tries each exchange at most twice, so one row can't use up everything that later rows cost.
    for (const { refId } of table<BigFourTalentExchangeRef>('BigFourTalentExchangeRef'))
      await her.exhaust(() => her.ask(CmdCode.BigFourTalentExchange, { refId }), 2);
  },

  async [eGetWay.FashionCompetition](her) {
    her.server.ahead(Day);
    // Queries before each vote. If the query gets no answer, the vote isn't sent and the empty
    // result is passed on to `exhaust`.
    const vote = async () =>
      (await her.ask(CmdCode.FashionCompetitionQuery)) && her.ask(CmdCode.FashionCompetitionLike, { type: 1 });
    await her.exhaust(vote, VOTES);
    // Claimed after the voting, because the reward is for votes already given.
    await her.ask(CmdCode.FashionCompetitionLikeReward);
  },
};
