/** Base class for list entries of the lantern fair (走马灯会): a goal, its rewards and one button. */
import { JudgeColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { CyclicityRowUI } from '../../../../gen/ui/ui/cyclicity/CyclicityRowUI';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import { stillCounts } from '../../activity/claimRow';
import { dressButton } from '../../common/dressButton';
import { listGoods } from '../../item/item/listGoods';

interface Look {
  desc: string;
  done: number;
  target: number;
  reward: string;
  isClaimed: boolean;
  button: string;
  /** True if the button claims the reward. If not, it opens another screen, or says why the reward can't be claimed. */
  canClaim: boolean;
  /** True if the button is grey. The player can still tap it, unless `disabled` is true. */
  waits?: boolean;
  disabled?: boolean;
}

export abstract class CyclicityRow extends CyclicityRowUI {
  constructor() {
    super();
    this.btnGet.on(NodeEvent.Tap, this, (event: PointerEvent) => this.onTap(event));
  }

  protected abstract onTap(event: PointerEvent): unknown;

  /**
   * Settings of the button for a goal that isn't reached yet: it opens another screen, but is disabled after the
   * activity.
   */
  protected get wayOn() {
    const waits = !stillCounts(CyclicityActivityProxy.re.activityId);
    return { button: waits ? Lang.p905 : Lang.b13, waits, disabled: waits };
  }

  protected draw({ desc, done, target, reward, isClaimed, button, canClaim, waits = false, disabled = false }: Look) {
    this.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.lbDesc.text = desc;
    this.lbCount.text = `(${done}/${target})`;
    this.lbCount.color = JudgeColor(done >= target);
    listGoods(this.listReward, reward);
    this.imgDone.visible = isClaimed;
    this.btnGet.visible = !isClaimed;
    dressButton(this.btnGet, canClaim ? 'main' : waits ? 'off' : 'way', button);
    this.btnGet.gray = waits;
    this.btnGet.disabled = disabled;
    RPMgr.setIcon(canClaim, this.btnGet);
  }
}
