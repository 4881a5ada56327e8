/** Badges (red dots) of the wardrobe: for new garments, garments to take apart, and rewards and upgrades of suits. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eRpSkinType } from '../../../framework/RPFactory';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressSuitUtil } from '../../../model/dress/DressSuitUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/** Replaces the type ID in the path that identifies a badge, if the badge is for all types of clothes or suits. */
const ANY = 0;
/** Marks badges of actions that can wait, such as upgrades. These badges only appear on the wardrobe's own screens. */
const option = { isOptional: true };

class DressFn extends RPBaseFn<DressCtrl> {
  protected override onCheck() {
    this.checkNew();
    this.checkDecompose();
    this.checkSuits();
    return true;
  }

  /**
   * `isGained` is true if the player has just got a new garment. The client's list of clothes may not contain it yet.
   */
  checkNew(isGained = false) {
    const isNew = isGained || DressProxy.re.checkHasNewClothes();
    this.toggle(isNew, RPPathMgr.p2(this.owner.getBasePath(), 'new'), {
      skinType: eRpSkinType.newType,
      isOptional: true,
    });
  }

  checkDecompose() {
    const path = RPPathMgr.p2(this.owner.getDressBoxPath(), 'decompose');
    const doubled = DressProxy.re.getTypeList().filter(({ refId }) => {
      const isDoubled = DressProxy.re.getMyClothesByType(refId).some((one) => ItemUtils.getResItemNum(one.refId) > 1);
      this.toggle(isDoubled, RPPathMgr.p2(path, refId), option);
      return isDoubled;
    });
    this.toggle(doubled.length > 0, RPPathMgr.p2(path, ANY), option);
  }

  private checkSuits() {
    const rewards = RPPathMgr.p2(this.owner.getSuitPath(), 'Reward');
    const upgrades = this.owner.getUpgradePath();
    let [hasReward, canRise] = [false, false];
    for (const suit of DressProxy.re.getMySuit()) {
      const { refId, suitTypeRefId } = suit;
      const waits = DressSuitUtil.hasRP(suit);
      const canLevelUp = DressSuitUtil.canLevelUp(refId);
      const canStageUp = DressSuitUtil.canStageUp(refId);
      this.toggle(waits, RPPathMgr.p3(rewards, suitTypeRefId, refId));
      this.toggle(canLevelUp, RPPathMgr.p4(upgrades, suitTypeRefId, refId, 'lv'), option);
      this.toggle(canStageUp, RPPathMgr.p4(upgrades, suitTypeRefId, refId, 'stage'), option);
      hasReward ||= waits;
      canRise ||= canLevelUp || canStageUp;
    }
    this.toggle(canRise || hasReward, upgrades, { isOptional: !hasReward });
    this.toggle(hasReward, RPPathMgr.p2(rewards, ANY));
  }
}

class DressCtrl extends RPFnCtrl {
  override readonly follows: Follows<DressCtrl> = {
    checkDecompose: ['ItemSplit', 'NewClothingBc'],
    throttle: [
      'ClothingSuitInfoList',
      'ClothingSuitActiveBc',
      'ClothingSuitReward',
      'CLOTH_LEVEL',
      'SuitLevelUp',
      'SuitLevelInfo',
      'SuitStageUp',
      itemCount(eItem.CLOTH_LEVEL_ITEM1),
      itemCount(eItem.CLOTH_LEVEL_ITEM2),
    ],
  };
  protected readonly fn = new DressFn(this, eFnId.leaf);

  checkRedPoint(isGained = false) {
    this.fn.checkNew(isGained);
  }

  checkDecompose() {
    this.fn.checkDecompose();
  }

  // ---- paths of badges

  getBasePath() {
    return RPPathMgr.fnId2(eFnId.leaf, eFnId.LEAF_CLOTHES);
  }

  getSuitPath() {
    return RPPathMgr.p2(this.getBasePath(), RPPathMgr.fnId(eFnId.Dress_Suit));
  }

  getUpgradePath() {
    return RPPathMgr.p2(this.getBasePath(), 'Upgrade');
  }

  getDressBoxPath() {
    return RPPathMgr.p2(this.getBasePath(), 'box');
  }
}

export const dressCtrl = new DressCtrl();
