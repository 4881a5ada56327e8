/**
 * Badges of clothing activities (节气华裳), where players win a suit. The badges are on each activity's buttons, and on its
 * icon in the city.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { NormalClothingActivityVO as Paths } from '../../../model/normalClothing/NormalClothingActivityVO';
import { NormalClothingProxy } from '../../../model/normalClothing/NormalClothingProxy';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class ClothingFn extends RPBaseFn {
  protected override onCheck() {
    for (const activityId of NormalClothingProxy.re.activityMap.keys()) this.checkActivity(activityId);
    this.showIcon();
    return true;
  }

  /** Updates the badges of one activity. Hides them all if the activity is gone. */
  checkActivity(activityId: string) {
    const state = NormalClothingProxy.re.getActivityVO(activityId);
    const isPlayed = !!state?.inActivityTime();
    const badges: [path: string, isOn: boolean][] = [
      [Paths.getTaskRpPath(activityId), !!state?.hasTaskRedPoint()],
      [Paths.getUseRpPath(activityId), isPlayed && !!state?.hasUseRedPoint()],
      [Paths.getGiftShopRpPath(activityId), isPlayed && !!state?.hasDollarShopGift()],
      [Paths.getGiftDirectRpPath(activityId), isPlayed && !!state?.hasFreeDirectGift()],
      [Paths.getLoginWatchExchangeRpPath(activityId), !!state?.hasLoginWatchExchangeRp()],
      [Paths.getRankRewardRpPath(activityId), !!state?.hasRankRewardRp()],
    ];
    for (const [path, isOn] of badges) this.toggle(isOn, path);
  }

  /** Updates the badge of the icon on the city screen. Only activities that open from this icon count. */
  showIcon() {
    const states = [...NormalClothingProxy.re.activityMap.values()].filter(({ fnId }) => fnId === this.fnId);
    const isOn = states.some(({ activityId }) => RPMgr.isShow(Paths.getRpPath(activityId)));
    this.toggle(isOn, RPPathMgr.p2(this.prePath(), RPPathMgr.Other));
  }
}

class NormalClothingCtrl extends RPFnCtrl {
  override readonly follows: Follows<NormalClothingCtrl> = {
    throttle: [
      'NormalClothingInfo',
      'NormalClothingBuy',
      'NormalClothingExchange',
      'NormalClothingUse',
      'NormalClothingTakeRankReward',
      'NormalClothingDirectBuy',
      'NormalClothingDirectBuyBc',
      'NormalClothingTaskInfo',
      'NormalClothingTakeTaskReward',
      'NormalClothingTaskBc',
      'RP_NORMAL_CLOTHING',
      itemCount(eItem.DOLLAR),
      itemCount(eItem.CLOTHING_LETTER),
      itemCount(eItem.CLOTHING_CASKET),
    ],
  };
  protected readonly fn = new ClothingFn(this, eFnId.NormalClothing);

  checkActivityRp(activityId: string) {
    if (!this.fn.isUse()) return;
    this.fn.checkActivity(activityId);
    this.fn.showIcon();
  }
}

export const normalClothingCtrl = new NormalClothingCtrl();
