/** The badge of the wardrobe's targets: a suit waits to be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { ClothesTargetMgr } from '../../../model/dress/ClothesTargetMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class TargetFn extends RPBaseFn<ClothesTargetCtrl> {
  protected override onCheck() {
    if (!OpenMgr.checkOpenId(eFnId.clothesTarget) || !ClothesTargetMgr.it.isShowIcon) return true;
    this.toggle(ClothesTargetMgr.it.hasReward, this.owner.getPath());
    return true;
  }
}

class ClothesTargetCtrl extends RPBaseCtrl {
  private readonly fn = new TargetFn(this, eFnId.clothesTarget);

  override init() {
    this.throttle();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.clothesTarget, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.clothesTarget, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  throttle() {
    this.fn.throttle();
  }

  getPath() {
    return RPPathMgr.prePath(eFnId.clothesTarget);
  }

  getRowPath(index: number) {
    return RPPathMgr.p2(this.getPath(), `clothesTarget${index}`);
  }

  toggleRow(index: number, hasReward: boolean) {
    this.fn.toggle(hasReward, this.getRowPath(index));
  }
}

export const clothesTargetCtrlFn = new ClothesTargetCtrl();
