/** Badge (red dot) of the card flip (妙手翻牌), shown while the player can claim a pack or reward, or turn a card over. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { FlopProxy } from '../../../model/flop/FlopProxy';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class FlopFn extends RPBaseFn {
  protected override onCheck() {
    const { re } = FlopProxy;
    if (!re.isOpen()) return this.toggle(false, this.prePath());
    if (!re.stage) return true;
    return this.toggle(re.hasGiftRed() || re.hasTaskRed() || re.hasCardRed(), this.prePath());
  }
}

class FlopCtrl extends RPFnCtrl {
  override readonly follows: Follows<FlopCtrl> = {
    throttle: [
      'FlopChargeBc',
      'FlopTaskUpdateBc',
      'FlopTakeTaskReward',
      'FlopTakeGiftReward',
      'FlopInfo',
      'FlopTakeReward',
      itemCount(eItem.FlopCost),
    ],
    init: ['FlopAdd'],
  };
  protected readonly fn = new FlopFn(this, eFnId.Flop);
}

export const flopCtrl = new FlopCtrl();
