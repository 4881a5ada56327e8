/**
 * Badges (red dots) on the buttons of the star tower (造星楼), where players win a role by outfit duels and then act in a
 * theatre play.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { timer } from '../../../engine';
import { eRpSkinType } from '../../../framework/RPFactory';
import { BuildingStarLevelRefMgr } from '../../../model/buildingStar/BuildingStarLevelRefMgr';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { BuildingStarUtil } from '../../../model/buildingStar/BuildingStarUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { type Follows, itemCount, itemKind, shopNews } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { CmdItemType } from '../../../runtime/net/protocol/enums';
import { starPaths } from './starPaths';

const [CLOTHES, PARTNERS] = [1, 2];
/** Frames to wait before updating the shop's badge, so that many new garments cause only one update. */
const SHOP_DELAY = 16;

/** `onCheck` has nothing to do here, because `BuildingNewStarCtrl` has a method for each badge of the star tower. */
class StarFn extends RPBaseFn<BuildingNewStarCtrl> {
  protected override onCheck() {
    return true;
  }
}

class BuildingNewStarCtrl extends RPFnCtrl {
  override readonly follows: Follows<BuildingNewStarCtrl> = {
    // Each method updates badges after the events in its list. `BuildingStarNewPlayInfo` is in the first two lists
    // because the badges for auditions disappear when the auditions end.
    throttleAuditionBattle: ['BuildingStarNewLineUpSave', 'BuildingStarNewInfoBc', 'BuildingStarNewPlayInfo'],
    throttleAuditionPk: [
      'BuildingStarNewLineUpSave',
      'BuildingStarNewInfoBc',
      'BuildingStarNewPlayInfo',
      itemCount(eItem.AUDITION_NUM),
    ],
    throttleDramaPlayCanShow: ['BuildingStarNewPlayInfo', 'BuildingStarNewPlayBattle', 'BuildingStarNewPlayProcess'],
    throttleDramaPlayReward: [
      'BuildingStarNewPlayInfo',
      'BuildingStarNewPlayBattle',
      'BuildingStarNewPlayProcess',
      'BuildingStarNewPlayScoreReward',
    ],
    throttleRankReward: ['BuildingStarNewHeatRankInfo', 'BuildingStarNewGainRankReward'],
    throttleCoffeetable: ['BuildingStarLevelUp', 'BuildingStarLevelReward', itemCount(eItem.ZI_MING)],
    throttleShop: [shopNews(eShopId.buildingStarShop), itemKind(CmdItemType.clothing)],
  };
  protected readonly fn = new StarFn(this, eFnId.BuildingStar);

  private get main() {
    return BuildingStarNewProxy.re.getBuildingNewStarMainVO();
  }

  override throttle() {
    this.throttleAuditionBattle();
    this.throttleAuditionPk();
    this.throttleCoffeetable();
    this.throttleRankReward();
    this.throttleDramaPlayReward();
    this.throttleDramaPlayCanShow();
    this.throttleShop();
  }

  /** Shows badges if the player hasn't chosen clothes or partners for the auditions yet. */
  throttleAuditionBattle() {
    if (!this.fn.isUse()) return;
    this.fn.toggle(this.main.getRedAuditionAll(CLOTHES), starPaths.clothes());
    this.fn.toggle(this.main.getRedAuditionAll(PARTNERS), starPaths.partners());
  }

  throttleAuditionPk() {
    if (this.fn.isUse()) this.fn.toggle(this.main.getRedAuditionPKAll(), starPaths.duel());
  }

  throttleRankReward() {
    if (!this.fn.isUse()) return;
    const { main } = this;
    const hasPlace = main.getCanRankReward() || (BuildingStarNewProxy.re.getMyRank()?.rank ?? 0) > 0;
    const canClaim = BuildingStarUtil.isPlayTime() && hasPlace && !main.getRankReward();
    this.fn.toggle(canClaim && main.getDramaOpen(), starPaths.rankReward());
  }

  /** Shows a badge if the player can upgrade their fame level or claim a reward for a fame level. */
  throttleCoffeetable() {
    if (!this.fn.isUse()) return;
    const next = BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(this.main.popularityLevel + 1);
    const canRise = !!next && ItemProxy.re.getCount(eItem.ZI_MING) >= next.needCount;
    const isLit = canRise || BuildingStarUtil.isRewardCoffee();
    this.fn.toggle(isLit && this.main.getDramaOpen(), starPaths.fameInDrama());
    this.fn.toggle(isLit, starPaths.fame());
  }

  throttleDramaPlayReward() {
    const play = BuildingStarNewProxy.re.getBuildingStarNewPlayVO();
    if (!play || !this.fn.isUse()) return;
    const total = play.getTotalScore();
    const row = play.getPlayStageRewardRefByScore(total);
    const isReached = play.isPlayTime() && !!row && !play.isAlready(row.refId) && row.score <= total;
    this.fn.toggle(isReached, starPaths.scoreReward());
  }

  /** Shows a badge if the next stage of the theatre play includes an outfit contest. */
  throttleDramaPlayCanShow() {
    const play = BuildingStarNewProxy.re.getBuildingStarNewPlayVO();
    if (!play || !this.fn.isUse()) return;
    const next = play.isPlayTime() && play.difficulty > 0 ? play.getLatestRef() : undefined;
    this.fn.toggle((next?.clothingStageRefId ?? 0) > 0, starPaths.stage());
  }

  throttleShop() {
    timer.frameOnce(SHOP_DELAY, this, this.checkShop);
  }

  /** Shows a badge if the star tower's shop sells something that the player lacks and can afford. */
  private checkShop() {
    const shop = ShopProxy.re.getShopExchangeVO(eShopId.buildingStarShop);
    if (!this.fn.isUse() || !shop.getItems().length) return;
    const isWanted = shop.getItems().some(({ shopItemRefId }) => {
      const row = ShopItemRefMgr.it.getShopItemRefById(shopItemRefId);
      const [price] = ItemUtils.design2itemList(row?.price);
      const [goods] = ItemUtils.design2itemList(row?.item);
      if (!shop.isItemUnlock(shopItemRefId) || shop.getSurplusCount(shopItemRefId) <= 0) return false;
      return !!goods && !goods.isEnough && (!price || price.isEnough);
    });
    this.fn.toggle(isWanted, starPaths.shop(), { skinType: eRpSkinType.upType });
  }
}

export const buildingNewStarCtrl = new BuildingNewStarCtrl();
