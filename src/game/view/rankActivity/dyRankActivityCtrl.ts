/**
 * Badges of the ranking contests (有奖冲榜), shown while the player can claim a reward for a rank or a milestone.
 * Also sets the badges of the winners' banquet and the dream suits, which have tabs on the same screen.
 */
import { DynamicActivityState } from '../../../core/defs/DynamicActivityState';
import { ERankActivityType } from '../../../core/defs/ERankActivityType';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { BanquetProxy } from '../../../model/banquet/BanquetProxy';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RankProxy } from '../../../model/rank/RankProxy';
import { DyRankActivityProxy } from '../../../model/rankActivity/DyRankActivityProxy';
import type { DyRankActivityVO } from '../../../model/rankActivity/DyRankActivityVO';
import { RankStageRewardProxy } from '../../../model/rankActivity/RankStageRewardProxy';
import { ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { activityEnd, type Follows, itemCount, savedKey, shopNews } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

const { dyRankActivity } = eFnId;
const [REWARD, STAGE] = ['rankReward', 'rankStage'];

class DyRankActivityCtrl extends RPBaseCtrl {
  override readonly follows: Follows<DyRankActivityCtrl> = {
    throttle: ['DynamicRankActivityInfo'],
    checkActivityRp: ['DynamicRankActivityReward', 'DynamicRankActivityBuyInfo', 'DynamicRankActivityBuyBc'],
    init: ['RankStageInfo', 'RankStageReward', 'RankStageAllReward', 'DynamicRankActivityBc'],
    checkBanquet: ['DynamicBanquetInfo', 'DynamicBanquetTakeReward'],
    checkDream: [savedKey(CommonName.Dream), shopNews(eShopId.ColouredGlaze), itemCount(eItem.DOLLAR)],
    removeActivityRp: [activityEnd(CmdEnumActivityType.RankActivity)],
  };
  /** True if the dream suits' screen was opened since the client started. Stays true if another player logs in. */
  private _hasEnteredDream = false;
  /** Ids of the contests for which the client is loading the list of claimed milestone rewards. */
  private readonly asked = new Set<string>();

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(dyRankActivity, () => this.init());
    wishes.uiSwitch?.set(dyRankActivity, () => this.init());
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.checkActivityRp();
    this.checkBanquet();
    this.checkDream();
  }

  // ---- badge paths

  getRPPathListItem(activityId: string) {
    return RPPathMgr.p2(RPPathMgr.prePath(dyRankActivity), activityId);
  }

  getRPPathGift(activityId: string) {
    return RPPathMgr.p2(this.getRPPathListItem(activityId), REWARD);
  }

  /**
   * Returns the path that identifies the badge (red dot) for a rank's reward. It begins with this feature's path if
   * this feature's own screen shows the contest (`isShow`), otherwise with `activityId`.
   */
  getRPPathReward({ activityId, isShow }: DyRankActivityVO) {
    return isShow ? this.getRPPathGift(activityId) : RPPathMgr.p2(activityId, REWARD);
  }

  /**
   * Returns the path of the badge (red dot) for milestones. The path starts with the path of this feature, or with
   * `activityId` if another feature's screen shows the contest.
   */
  getRPPathRankStage(activityId: string) {
    const isElsewhere = DyRankActivityProxy.re.getDyRankActivityVO(activityId)?.isShow === false;
    return RPPathMgr.p2(isElsewhere ? activityId : this.getRPPathListItem(activityId), STAGE);
  }

  getDreamRpPath() {
    return RPPathMgr.p2(RPPathMgr.prePath(dyRankActivity), 'viewDreamTab');
  }

  getBanquetRpPath() {
    return 'viewBanquetTab';
  }

  // ---- badges of ranking contests

  checkActivityRp() {
    if (!this.isUse(dyRankActivity)) return;
    for (const state of DyRankActivityProxy.re.activityMap.values()) {
      this.checkReward(state);
      this.checkStages(state);
      const { activityId, isShow, type } = state;
      if (!isShow && type === ERankActivityType.type24) this.showAtObservatory(RPMgr.isShow(activityId));
    }
  }

  private checkReward(state: DyRankActivityVO) {
    const { activityId, isShow } = state;
    const info = DyRankActivityProxy.re.getActivityRankRewardInfo(activityId);
    const phase = DynamicActivityProxy.re.getActivityStateByActivityId(activityId).state;
    const isOpen = phase === DynamicActivityState.rewarding && !!info?.canReceivedReward;
    const forGuild = isOpen && info.guildMemberReward;
    const canClaim = isOpen && (!info.alreadyReceived || info.guildMemberReward);
    const isOn = isShow ? canClaim && (forGuild || DyRankActivityProxy.re.isRank(state)) : canClaim;
    this.toggle(isOn, this.getRPPathReward(state));
  }

  /** Sets the badge of the observatory's ranking contest (观星), which only the observatory's own screen shows. */
  private showAtObservatory(isOn: boolean) {
    const settingsOf = (activity: DynamicActivityVO) => activity.rows('observatoryConfigRef')[0];
    const activities = DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.observatory);
    const observatory = activities.find((activity) => settingsOf(activity)?.feedback === 0);
    if (!observatory) return;
    const { fnId } = observatory.rows('observatoryConfigRef')[0];
    this.toggle(isOn, RPPathMgr.p3(RPPathMgr.prePath(fnId), observatory.activityId, 'Rank'));
  }

  private checkStages(state: DyRankActivityVO) {
    const { activityId, rankType, isGuild } = state;
    const stages = state.getRankStageRef();
    if (!stages) return;
    const claimed = RankStageRewardProxy.re.getIds(activityId);
    if (!claimed) {
      // When the reply arrives, the badges are checked again.
      void this.fetchStages(activityId, rankType);
      return;
    }
    const score = isGuild
      ? Number(DyRankActivityProxy.re.getInfo(activityId)?.score ?? 0)
      : (RankProxy.re.myRankVO(rankType)?.myScore() ?? 0);
    const isOn = stages.some(({ refId, process }) => !claimed.includes(refId) && process <= score);
    this.toggle(isOn, this.getRPPathRankStage(activityId));
    EventCenter.ED.event(NotifyName.RankStage);
  }

  private async fetchStages(activityId: string, rankType: number) {
    if (this.asked.has(activityId)) return;
    this.asked.add(activityId);
    try {
      // The client may still have the leaderboard of the last activity round.
      await RankProxy.re.send2203(rankType);
      await RankStageRewardProxy.re.sendRankStageInfo(activityId);
    } catch {
      // Ignores the error, because the next check of the badges sends the requests again.
    } finally {
      this.asked.delete(activityId);
    }
  }

  /** Hides the badges of a contest that the server has removed. */
  removeActivityRp(activityId: string) {
    const row = this.getRPPathListItem(activityId);
    const parts = [row, activityId].flatMap((root) => [REWARD, STAGE].map((badge) => RPPathMgr.p2(root, badge)));
    for (const path of [row, ...parts]) RPMgr.hide(path);
  }

  // ---- badges on the other tabs

  checkBanquet() {
    this.toggle(BanquetProxy.re.canConsult, this.getBanquetRpPath());
  }

  checkDream() {
    const isNew = !this._hasEnteredDream && CommonProxy.re.isSameDayFirst(CommonName.Dream);
    this.toggle(isNew && canExchange(), this.getDreamRpPath(), { isOptional: true });
  }

  markDreamAsEntered() {
    this._hasEnteredDream = true;
    this.checkDream();
  }

  getDreamEnterState() {
    return this._hasEnteredDream;
  }
}

/** Returns true if the dream suits' shop sells something that the player can pay for and doesn't own yet. */
function canExchange() {
  const shop = ShopProxy.re.getShopExchangeVO(eShopId.ColouredGlaze);
  return shop.getItems().some(({ shopItemRefId }) => {
    const row = ShopItemRefMgr.it.getShopItemRefById(shopItemRefId);
    const [price] = ItemUtils.design2itemList(row?.price);
    const [goods] = ItemUtils.design2itemList(row?.item);
    if (!price || !goods || !shop.isItemUnlock(shopItemRefId) || shop.getSurplusCount(shopItemRefId) <= 0) return false;
    const canPay = ItemProxy.re.getCount(price.itemRefId) >= price.count;
    return canPay && ItemProxy.re.getCount(goods.itemRefId) < goods.count;
  });
}

export const dyRankActivityCtrl = new DyRankActivityCtrl();
