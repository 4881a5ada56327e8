/** The base of the cyclic activity's rows: what is asked, what it brings, and one button. */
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
  /** It can be claimed now; else the button leads on, or only says why not. */
  canClaim: boolean;
  waits?: boolean;
  disabled?: boolean;
}

export abstract class CyclicityRow extends CyclicityRowUI {
  constructor() {
    super();
    this.btnGet.on(NodeEvent.Tap, this, (event: PointerEvent) => this.onTap(event));
  }

  protected abstract onTap(event: PointerEvent): unknown;

  /** The button of what isn't reached: it leads on, but not to what wouldn't count any more. */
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
