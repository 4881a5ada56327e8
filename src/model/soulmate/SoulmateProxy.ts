/**
 * State and requests of the feature for soulmates (知己): presents, skills, clothes, chance meetings, chapters and cards.
 * Soulmates are characters whose affection players win.
 */
import { ESoulmateId } from '../../core/defs/ESoulmateId';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdSoulmateBiographyBC,
  CmdSoulmateCardListRspMsg,
  CmdSoulmateCardUnlockBC,
  CmdSoulmateChapterListRspMsg,
  CmdSoulmateChapterUnlockBC,
  CmdSoulmateInfoRspMsg,
  CmdSoulmateIntimacyInfoBC,
  CmdSoulmateListRspMsg,
  CmdSoulmateQuickBattleVO,
  CmdSoulmateSkillUnlockBC,
  CmdSoulmateStageBattleRspMsg,
  CmdSoulmateUnlockBC,
  CmdSoulmateVO,
} from '../../gen/proto/soulmate_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { CommonMyRankVO } from '../common/CommonMyRankVO';
import { CommonRankVO } from '../common/CommonRankVO';
import { DressUtil } from '../dress/DressUtil';
import { ItemProxy } from '../item/ItemProxy';
import { showGains, showGainTips } from '../item/showGains';
import { PlayerProxy } from '../player/PlayerProxy';
import { ResultsLagMgr } from '../session/ResultsLagMgr';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import { FightUtil } from '../talent/FightUtil';
import { SoulmateBiographyRefMgr } from './config/SoulmateBiographyRefMgr';
import { SoulmateCardRefMgr } from './config/SoulmateCardRefMgr';
import { SoulmateStageRefMgr } from './config/SoulmateStageRefMgr';
import { clearEncounters, getDelightedItem, getGuildFeastTaskRefItems, showEncounters } from './encounters';
import { intimacyGains, showCloser } from './intimacyGains';
import { SoulmateCardVO } from './SoulmateCardVO';
import { SoulmateInfoVO } from './SoulmateInfoVO';
import { SoulmateStages } from './SoulmateStages';
import { soulmateBadges } from './soulmateBadges';

/**
 * Keeps the client's copy of everything about soulmates and tells the views when it changes. Login
 * replies, later requests and pushes all write to the same `soulmates` map and the same `stages`
 * object, and the getters read from these. Data is stored before the matching notification goes
 * out, so listeners can read the new state at once. The code that stores a reply follows the
 * `await`, so a request that fails with an error changes nothing here. Soulmates must be loaded
 * before their cards, and `clear` empties the state.
 */
declare global {
  interface NewsBodies {
    /**
     * Gives the type of the body that `sendSoulmateStageQuickBattle` passes along with its
     * notification.
     */
    [CmdCode.SoulmateStageQuickBattle]: CmdSoulmateQuickBattleVO[];
  }
}

/**
 * Means that there is no soulmate. It has to stay falsy, because `getFavorite` uses `||` to fall
 * back to the first soulmate, and it must not be a key of `soulmates`, because failed config
 * lookups use it as an ID.
 */
const NOBODY = 0;

/**
 * Milliseconds that the client's clock may be ahead of the server's. If a request at a set time reaches the server too
 * early because of this, the client sends it again.
 */
const TOO_EARLY = 2000;

/**
 * `post` methods store a reply and notify the views, and they serve both the login and later
 * requests. `send` methods make a request and then store or show its result. Methods after a reply
 * use the IDs that the server returns where it returns them.
 */
export class SoulmateProxy extends BaseProxy {
  static override readonly NAME = 'SoulmateProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Server time at which the player gets the next attempt for a chance meeting with a soulmate. 0 if the player has the
   * maximum number of attempts.
   */
  nextRestoreEnergyTime = 0;
  /** The player's own rank on the leaderboard that was loaded last. */
  myRankVO: CommonMyRankVO | undefined;
  /** Soulmates that the player has met, by ID. */
  private readonly soulmates = new Map<number, SoulmateInfoVO>();
  private favorite = NOBODY;
  private readonly stages = new SoulmateStages();
  private ranks: CommonRankVO[] = [];

  /**
   * Connects the handlers of the pushes. The last event is not a push: it comes from the timer
   * that `postSoulmateInfo` starts for the next attempt.
   */
  override onRegister() {
    const { it } = SocketClient;
    it.on(CmdCode.SoulmateUnlockBc, this, this.onMet);
    it.on(CmdCode.SoulmateChapterUnlockBc, this, this.onChapter);
    it.on(CmdCode.SoulmateCardUnlockBc, this, this.onCard);
    it.on(CmdCode.SoulmateIntimacyInfoBc, this, this.onIntimacy);
    it.on(CmdCode.SoulmateSkillUnlockBc, this, this.onSkills);
    it.on(CmdCode.SoulmateBiographyBc, this, this.onBiography);
    EventCenter.ED.on(NotifyName.SoulmateRestoreEnergy, this, this.onRestored);
  }

  /** Loads `SoulmateList` first, because the data of the cards is stored in the soulmates from this list. */
  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.SoulmateList, fn: (reply: CmdSoulmateListRspMsg) => this.postSoulmateList(reply) },
      { cmdCode: CmdCode.SoulmateCardList, fn: (reply: CmdSoulmateCardListRspMsg) => this.postSoulmateCardList(reply) },
      { cmdCode: CmdCode.SoulmateInfo, fn: (reply: CmdSoulmateInfoRspMsg) => this.postSoulmateInfo(reply) },
      {
        cmdCode: CmdCode.SoulmateChapterList,
        fn: (reply: CmdSoulmateChapterListRspMsg) => this.postSoulmateChapterList(reply),
      },
    ];
  }

  /**
   * Starts a new day in the stages that are already loaded, then sends the notification of a
   * loaded stage list, so that views refresh without a request to the server.
   */
  override async dealOClock() {
    this.stages.beginDay();
    this.sendNotification(CmdCode.SoulmateStageList);
  }

  override clear() {
    this.soulmates.clear();
    this.favorite = NOBODY;
    this.nextRestoreEnergyTime = 0;
    this.stages.clear();
    this.ranks = [];
    this.myRankVO = undefined;
    // Empties the array in place, because other modules import the same array and would not notice
    // a new one.
    intimacyGains.length = 0;
    clearEncounters();
  }

  // ---- the player's soulmates

  getSoulmateInfo(soulmateRefId: number) {
    // Undefined if the player has not met the soulmate, or if the list is not loaded yet.
    return this.soulmates.get(soulmateRefId);
  }

  isHasSoulmate(soulmateRefId: number) {
    return this.soulmates.has(soulmateRefId);
  }

  getSoulmateInfos() {
    return [...this.soulmates.values()];
  }

  getSoulmateInfoSort() {
    // Sorts in place, which is harmless to the map because `getSoulmateInfos` returns a new array
    // each time. Soulmates without a config row count as 0.
    return this.getSoulmateInfos().sort((a, b) => (a.ref?.sort ?? 0) - (b.ref?.sort ?? 0));
  }

  /**
   * Returns the player's favourite soulmate. Until the player chooses one, this is the soulmate whom all players know
   * from the beginning.
   */
  getFavorite() {
    // Even the fallback can be undefined, as long as the list of soulmates is not loaded.
    return this.getSoulmateInfo(this.favorite || ESoulmateId.MY);
  }

  // ---- bonuses from soulmates' cards and clothes

  getCardAttr() {
    // Adds up the cards of all soulmates whom the player has met, not just those of the favourite.
    return FightAttributionVO.sum(this.getSoulmateInfos().map((soulmate) => soulmate.getAttrOfCard()));
  }

  getClothesAttr() {
    return FightAttributionVO.sum(this.getSoulmateInfos().map((soulmate) => soulmate.getAttrOfClothes()));
  }

  // ---- soulmate chapters

  getSoulmateChapterInfos(soulmateRefId: number) {
    return this.stages.chaptersOf(soulmateRefId);
  }

  getSoulmateChapterInfo(soulmateRefId: number, chapterRefId: number) {
    return this.stages.chapter(soulmateRefId, chapterRefId);
  }

  /**
   * Returns the stages of a soulmate's story, grouped by the IDs of its chapters. Undefined until the stages are
   * loaded.
   */
  getSoulmateInfoStage(soulmateRefId: number) {
    return this.stages.stagesOf(soulmateRefId);
  }

  getSoulmateInfoStageLists(soulmateRefId: number, chapterRefId: number) {
    // Returns an empty list both for an unknown chapter and for stages that are not loaded. Use
    // `getSoulmateInfoStage` to tell these cases apart.
    return this.stages.stagesOf(soulmateRefId)?.get(chapterRefId) ?? [];
  }

  getSoulmateInfoStageList(stageRefId: number) {
    return this.stages.stage(stageRefId);
  }

  getSoulmateInfoStageItemIdInfos(stageRefIds: readonly number[]) {
    return this.stages.sourcesAt(stageRefIds);
  }

  getRanks(): readonly CommonRankVO[] {
    return this.ranks;
  }

  readonly getDelightedItem = getDelightedItem;
  readonly getGuildFeastTaskRefItems = getGuildFeastTaskRefItems;

  // ---- data that arrives at login and after requests

  postSoulmateList({ soulmate }: CmdSoulmateListRspMsg) {
    // Drops all earlier objects, so callers that kept a `SoulmateInfoVO` must get it again from
    // the map.
    this.soulmates.clear();
    for (const message of soulmate) this.put(message);
    this.sendNotification(CmdCode.SoulmateList);
  }

  postSoulmateCardList({ card }: CmdSoulmateCardListRspMsg) {
    for (const { cardRefId, unlockedLevel, rewardedLevel, level } of card) {
      const known = this.ownerOfCard(cardRefId)?.getCard(cardRefId);
      // Writes into the data of the existing card, so the card object and the fields not named
      // here, such as `colorEggFlag`, stay. Cards of soulmates whom the player has not met are
      // skipped.
      if (known) Object.assign(known.data, { unlockedLevel, rewardedLevel, level });
    }
    this.sendNotification(CmdCode.SoulmateCardList);
  }

  /**
   * Stores the favourite and the time of the next attempt, and sets the timer that leads back here
   * through `onRestored`. For example, at a server time of 100,000 ms, a restore time of 98,500
   * still starts the timer, but 98,000 does not. A time of 0, which means that all attempts are
   * there, starts none, so the cycle ends.
   */
  postSoulmateInfo({ favorite, nextRestoreEnergyTime }: CmdSoulmateInfoRspMsg) {
    // The server may leave out the favourite. The earlier choice is then kept.
    if (favorite) this.favorite = favorite.soulmateRefId;
    this.nextRestoreEnergyTime = Number(nextRestoreEnergyTime);
    this.sendNotification(CmdCode.SoulmateInfo);
    // Requests `SoulmateInfo` again at `nextRestoreEnergyTime`, even if this time has just passed: the server's clock
    // may be a little behind. Ignores older times, because the requests would never end.
    if (this.nextRestoreEnergyTime > TimerUtils.serverTime - TOO_EARLY)
      ExpireTimerProxy.re.add(this.nextRestoreEnergyTime, { name: NotifyName.SoulmateRestoreEnergy });
  }

  postSoulmateChapterList(reply: CmdSoulmateChapterListRspMsg) {
    this.stages.takeChapters(reply);
    this.sendNotification(CmdCode.SoulmateChapterList);
  }

  // ---- requests: soulmates

  async sendSoulmateInfo() {
    this.postSoulmateInfo(await SocketClient.it.send(CmdCode.SoulmateInfo, {}));
  }

  async sendSoulmateChooseFavorite(soulmateRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateChooseFavorite, { soulmateRefId });
    // The favourite changes only after the server has confirmed it, so views never show a choice
    // that was refused.
    this.favorite = reply.soulmateRefId;
    PlayerProxy.re.requestPlayerMansionInfo();
    this.sendNotification(CmdCode.SoulmateChooseFavorite);
  }

  /** Gives a present to a soulmate. The server then sends the new intimacy as a push. */
  async sendSoulmateSendGift(soulmateRefId: number, giftRefId: number, count: number) {
    await SocketClient.it.send(CmdCode.SoulmateSendGift, { soulmateRefId, giftRefId, count });
    // Runs only after the server has accepted the present, so the dialog stays open if the request
    // fails.
    ViewMgr.it.popByName('SoulmateUseItemDialog');
    // `soulmateBadges()` can return nothing, so each use of it needs the `?.`.
    soulmateBadges()?.soulmateGift();
  }

  /**
   * Starts a chance meeting with a random soulmate, which costs one attempt. If `oneClick` is true, starts as many
   * meetings as the player has attempts left.
   */
  async sendSoulmateRandomDialog(oneClick = false) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateRandomDialog, { oneClick });
    showEncounters(reply);
    soulmateBadges()?.soulmateYyDd();
    // The meeting used up an attempt, so the restore time may have changed. With five of five
    // attempts it was 0; after one meeting it is a real time, and loading it starts the countdown.
    await this.sendSoulmateInfo();
  }

  async sendSoulmateIntimacyReward(soulmateRefId: number, level: number) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateIntimacyReward, { soulmateRefId, level });
    // The levels are kept in a set, so adding the same level twice does no harm.
    this.getSoulmateInfo(reply.soulmateRefId)?.getAddRewardedIntimacyLevel(reply.level);
    showGains(reply.reward);
    soulmateBadges()?.throttle();
    this.sendNotification(CmdCode.SoulmateIntimacyReward);
  }

  async sendSoulmateSkillLevelUp(soulmateRefId: number, skillRefId: number) {
    const { soulmateRefId: owner, skill } = await SocketClient.it.send(CmdCode.SoulmateSkillLevelUp, {
      soulmateRefId,
      skillRefId,
    });
    // A function, because the same calculation has to run before and after the new level is
    // stored. A missing result counts as 0.
    const income = () => FightUtil.getBuildingTotalDollarProfit() ?? 0;
    // Has to be read before `known.level` changes, because the event below reports the old and the
    // new income as a pair.
    const before = income();
    const known = skill && this.getSoulmateInfo(owner)?.getSoulmateSkillInfoVO(skill.skillRefId);
    // Sets only the level and leaves `locked` alone, unlike `learn`. If the skill is not found,
    // nothing changes and both income values are the same.
    if (known) known.level = skill.level;
    const after = income();
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE_TIP, [before, after]);
    this.sendNotification(CmdCode.SoulmateSkillLevelUp);
    // The same code also goes out through `EventCenter`, for listeners that do not receive the
    // proxy's notifications.
    EventCenter.event(CmdCode.SoulmateSkillLevelUp);
  }

  async sendSoulmateChangeClothing(soulmateRefId: number, clothingRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateChangeClothing, { soulmateRefId, clothingRefId });
    // Changes only what the soulmate wears. No `FIGHT_ATTR_CHANGE` is needed, because the bonus
    // comes from all unlocked clothes.
    this.getSoulmateInfo(reply.soulmateRefId)?.updateCloth(reply.clothingRefId);
    UIHelper.showTips(Lang.p35);
    this.sendNotification(CmdCode.SoulmateChangeClothing);
  }

  async sendSoulmateClothingActive(soulmateRefId: number, clothingRefId: number) {
    const { soulmate } = await SocketClient.it.send(CmdCode.SoulmateClothingActive, { soulmateRefId, clothingRefId });
    // Replaces the whole soulmate with the one from the reply, which contains the new set of
    // clothes. This must happen before the event below, whose listeners calculate with the new
    // bonuses.
    if (soulmate) this.put(soulmate);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.SoulmateClothingActive);
  }

  async sendSoulmateBiographyReward(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateBiographyReward, { refId });
    // The reply names only the part of the life story, so the config has to tell which soulmate it
    // belongs to.
    const soulmateRefId = SoulmateBiographyRefMgr.it.getById(reply.refId)?.soulmateId ?? NOBODY;
    const entry = this.getSoulmateInfo(soulmateRefId)
      ?.getBiographyVOs()
      .find((entry) => entry.refId === reply.refId);
    // `entry` is the object in the soulmate's own list, so this changes the stored state without a
    // setter.
    if (entry) entry.state = TaskState.Finished;
    showGainTips(reply.reward);
    soulmateBadges()?.soulmateBiographyRedPoint();
    this.sendNotification(CmdCode.SoulmateBiographyReward);
  }

  // ---- requests: soulmate chapters

  async sendSoulmateChapterList(soulmateRefId: number) {
    this.postSoulmateChapterList(await SocketClient.it.send(CmdCode.SoulmateChapterList, { soulmateRefId }));
  }

  async sendSoulmateChapterReward(soulmateRefId: number, chapterRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateChapterReward, { soulmateRefId, chapterRefId });
    const chapter = this.getSoulmateChapterInfo(reply.soulmateRefId, reply.chapterRefId);
    // The reward has been claimed, so it must no longer count as waiting.
    if (chapter) chapter.chapterReward = false;
    showGains(reply.reward);
    this.sendNotification(CmdCode.SoulmateChapterReward);
  }

  async sendSoulmateInfoStageList(soulmateRefId: number, chapterRefId: number) {
    this.stages.takeStages(await SocketClient.it.send(CmdCode.SoulmateStageList, { soulmateRefId, chapterRefId }));
    this.sendNotification(CmdCode.SoulmateStageList);
  }

  /**
   * Plays a stage with the given clothes, by default as a quick battle without any. The result is
   * stored first, then the views are notified, and only then is it shown, so that the result
   * window opens over updated data.
   */
  async sendSoulmateStageBattle(stageRefId: number, clothingRefId: readonly number[] = [], quickBattle = true) {
    const request = { stageRefId, clothingRefId: [...clothingRefId], quickBattle };
    const reply = await SocketClient.it.send(CmdCode.SoulmateStageBattle, request);
    this.stages.takeBattle(reply);
    this.sendNotification(CmdCode.SoulmateStageBattle);
    showResult(reply);
  }

  async sendSoulmateStageQuickBattle(stageRefId: number, count: number) {
    const { battleInfos } = await SocketClient.it.send(CmdCode.SoulmateStageQuickBattle, { stageRefId, count });
    const stage = this.getSoulmateInfoStageList(stageRefId);
    // Adds the number of plays that was requested. For example, a count of 3 turns 1 play today
    // into 4, which leaves 3 fewer for the day. A stage that is not loaded is skipped.
    if (stage) stage.dailyPassedCount += count;
    this.sendNotification(CmdCode.SoulmateStageQuickBattle, battleInfos);
  }

  async sendSoulmateStageReward(stageRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateStageReward, { stageRefId });
    this.stages.takeReward(reply.stageRefId);
    ViewMgr.it.popByName('SoulmateClearanceRewardDialog');
    showGains(reply.reward);
    this.sendNotification(CmdCode.SoulmateStageReward);
  }

  /**
   * Loads the leaderboard of one stage. Only one leaderboard is kept, so the new one replaces that
   * of the stage viewed before.
   */
  async sendSoulmateStageScoreRank(stageRefId: number, completeRank = true) {
    const { rank, myRank } = await SocketClient.it.send(CmdCode.SoulmateStageScoreRank, { stageRefId, completeRank });
    this.ranks = rank.map((entry, index) => new CommonRankVO(entry, 0, index));
    // Becomes undefined if the reply has no rank for the player, so the rank from an earlier
    // leaderboard does not remain.
    this.myRankVO = myRank && new CommonMyRankVO().setCommonMyRankVO(myRank);
    this.sendNotification(CmdCode.SoulmateStageScoreRank);
  }

  /**
   * Sends no notification, so callers must wait for the promise before they read the stored
   * result.
   */
  async sendSoulmateStageItemStage(itemId: number) {
    this.stages.takeSources(await SocketClient.it.send(CmdCode.SoulmateStageItemStage, { itemId }));
  }

  // ---- requests: cards

  async sendSoulmateCardList() {
    this.postSoulmateCardList(await SocketClient.it.send(CmdCode.SoulmateCardList, {}));
  }

  async sendSoulmateLevelReward(cardRefId: number, level: number) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateCardLevelReward, { cardRefId, level });
    // Shown before the card is looked up, because the server has granted the reward even if the
    // client does not know the card.
    showGains(reply.reward);
    const card = this.ownerOfCard(reply.cardRefId)?.getCard(reply.cardRefId);
    if (!card) return;
    card.data.rewardedLevel.push(reply.level);
    this.sendNotification(CmdCode.SoulmateCardLevelReward);
  }

  async sendSoulmateCardLevelUnlock(cardRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateCardLevelUnlock, { cardRefId });
    const card = this.ownerOfCard(reply.cardRefId)?.getCard(reply.cardRefId);
    if (!card) return;
    // Must be compared before `Object.assign` overwrites the old level. An unlock can leave the
    // level as it was: if it is 3 before and 3 in the reply, the talents' bonuses need no new
    // calculation.
    const isRaised = card.data.level !== reply.level;
    const { unlockedLevel, colorEggFlag, level } = reply;
    Object.assign(card.data, { unlockedLevel, colorEggFlag, level });
    this.tellCardLevel(card, isRaised);
    this.sendNotification(CmdCode.SoulmateCardLevelUnlock);
  }

  async sendSoulmateCardLevelUp(cardRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateCardLevelUp, { cardRefId });
    const card = this.ownerOfCard(reply.cardRefId)?.getCard(reply.cardRefId);
    if (!card) return;
    card.data.level = reply.level;
    this.tellCardLevel(card, true);
    this.sendNotification(CmdCode.SoulmateCardLevelUp);
  }

  async sendSoulmateCardColorEgg(cardRefId: number, colorEggFlag: boolean) {
    const reply = await SocketClient.it.send(CmdCode.SoulmateCardColorEgg, { cardRefId, colorEggFlag });
    // Looks through the cards of all soulmates instead of asking the config for the owner.
    // Soulmates without this card are skipped.
    for (const soulmate of this.soulmates.values()) {
      const card = soulmate.getCard(reply.cardRefId);
      if (card) card.data.colorEggFlag = reply.colorEggFlag;
    }
    this.sendNotification(CmdCode.SoulmateCardColorEgg);
  }

  /**
   * Tells listeners about a card after its data has been stored. A raised level changes the
   * bonuses, and a card at its highest level updates the card list, even if this request did not
   * raise it.
   */
  private tellCardLevel({ data, maxLevel }: SoulmateCardVO, isRaised: boolean) {
    if (isRaised) EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    if (data.level === maxLevel) EventCenter.eventAll(NotifyName.SOULMATE_MEET_UPDATE_CARD_LIST);
  }

  // ---- pushes

  /**
   * Adds a soulmate whom the player has just met, and opens a dialog about them. The dialog waits while the result of a
   * story stage or another pop-up is on the screen.
   */
  private onMet({ soulmate }: CmdSoulmateUnlockBC) {
    if (!soulmate) return;
    const { soulmateRefId } = soulmate;
    ResultsLagMgr.it.lag(this, () => DialogViewManager.ins().pushNews('SoulmateUnlockDialog', [soulmateRefId]));
    // Stored before the events below, so that their listeners find the new soulmate and include
    // the bonuses.
    this.put(soulmate);
    soulmateBadges()?.throttle();
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.SoulmateUnlockBc);
    // The chapters of the new soulmate are not part of the push, so they are requested separately.
    // Nothing here waits for the reply.
    void this.sendSoulmateChapterList(soulmateRefId);
  }

  private onIntimacy(news: CmdSoulmateIntimacyInfoBC) {
    const soulmate = this.getSoulmateInfo(news.soulmateRefId);
    // `showCloser` needs the old intimacy to compare with the new one, so it has to run before the
    // new one is stored. If it returns false, the stored intimacy stays and no notification is
    // sent.
    if (!soulmate || !news.intimacy || !showCloser(news, soulmate.soulmateIntimacyInfoVO)) return;
    soulmate.setSoulmateIntimacyInfoVO(news.intimacy);
    this.sendNotification(CmdCode.SoulmateIntimacyInfoBc);
  }

  private onSkills({ soulmateRefId, skill }: CmdSoulmateSkillUnlockBC) {
    const soulmate = this.getSoulmateInfo(soulmateRefId);
    if (!soulmate) return;
    // One push can contain several skills. `learn` unlocks each of them, and the event after the
    // loop makes listeners calculate just once.
    for (const { skillRefId, level } of skill) soulmate.learn(skillRefId, level);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
  }

  private onChapter(news: CmdSoulmateChapterUnlockBC) {
    this.stages.addChapter(news);
    soulmateBadges()?.throttle();
    this.sendNotification(CmdCode.SoulmateChapterUnlockBc, news);
  }

  private onCard({ card }: CmdSoulmateCardUnlockBC) {
    // Undefined if the push has no card or if the player has not met its owner. Both cases end
    // here.
    const owner = card && this.ownerOfCard(card.cardRefId);
    if (!owner) return;
    const { cardVO, soulmateRefId } = owner;
    const place = cardVO.findIndex(({ cardRefId }) => cardRefId === card.cardRefId);
    // Puts a new object in the same place, so the order of the cards stays. Callers that kept the
    // old card must get it again.
    if (place >= 0) cardVO[place] = new SoulmateCardVO(card, soulmateRefId);
    this.sendNotification(CmdCode.SoulmateCardUnlockBc);
  }

  private onBiography({ vos }: CmdSoulmateBiographyBC) {
    // The entries can belong to different soulmates, so the owner is looked up for each. Entries
    // of unknown soulmates are skipped.
    for (const entry of vos) this.getSoulmateInfo(entry.soulmateRefId)?.updateBiographyVO(entry);
    soulmateBadges()?.soulmateBiographyRedPoint();
    this.sendNotification(CmdCode.SoulmateBiographyBc);
  }

  /**
   * Runs when the countdown ends. The first request loads the next restore time and so starts the
   * next countdown, which is how attempts return one after another. The second asks for the
   * player's current number of `eItem.EDGE`, the item that counts the attempts.
   */
  private async onRestored() {
    await this.sendSoulmateInfo();
    await ItemProxy.re.sendItemTarget(eItem.EDGE);
  }

  // ---- storing soulmates and showing results

  private put(message: CmdSoulmateVO) {
    // Builds a new object each time, and replaces an earlier one with the same ID.
    this.soulmates.set(message.soulmateRefId, new SoulmateInfoVO().setSoulmateInfoVO(message));
  }

  private ownerOfCard(cardRefId: number) {
    // The config knows the owner of each card. The result is undefined if the card has no config
    // row or if the player has not met the owner.
    return this.getSoulmateInfo(SoulmateCardRefMgr.it.getSoulmateCardRefById(cardRefId)?.soulmateRefId ?? NOBODY);
  }
}

/** Shows the result of an outfit contest. The first and last stage of a chapter are story scenes, without a result. */
function showResult({ stageRefId, battleInfo, quickBattle, reward }: CmdSoulmateStageBattleRspMsg) {
  const row = SoulmateStageRefMgr.it.getSoulmateStageRefById(stageRefId);
  // Only a stage with both a previous and a next one gets past this line. In a chapter of stages
  // 1, 2 and 3, this is stage 2. A stage without a config row stops here as well.
  if (!row?.preStageRefId || !row.nextStageRefId) return;
  // A quick battle shows only the reward and returns before the dialog below is closed.
  if (quickBattle) {
    showGains(reward);
    return;
  }
  if (battleInfo) DressUtil.openDressResultView(row.conditionRefId, battleInfo, reward);
  // Closes the dialog even if the reply has no battle data and no result view was opened.
  ViewMgr.it.popByName('SoulmateFlowerDialog');
}
