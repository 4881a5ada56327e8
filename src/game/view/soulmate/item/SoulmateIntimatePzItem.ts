/** Portrait of a soulmate with the intimacy that the player has just gained. */
import { Tween, timer } from '../../../../engine';
import { SoulmateIntimatePzItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateIntimatePzItemUI';
import { LayerMgr } from '../../../../mg/view/common/LayerMgr';
import { SoulmateRefMgr } from '../../../../model/soulmate/config/SoulmateRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

const START = 700;
const RISE = 200;
const LIFE = 1000;

export class SoulmateIntimatePzItem extends SoulmateIntimatePzItemUI {
  override $varName = 'SoulmateIntimatePzItem';

  setDataNoTween(soulmateRefId: number, gain: number) {
    this.imgHead.skin = PathUtil.getPaintingHeadBase(SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)?.headSkin);
    this.labIntimateNum.text = `+${gain}`;
  }

  /** Shows the gained intimacy above all screens. The portrait rises for a moment and then disappears. */
  setData(soulmateRefId: number, gain: number, top = START) {
    this.setDataNoTween(soulmateRefId, gain);
    this.top = top;
    this.centerX = 0;
    this.mouseEnabled = false;
    LayerMgr.it.topLayer.addChild(this);
    Tween.to<SoulmateIntimatePzItem>(this, { top: top - RISE }, LIFE);
    timer.once(LIFE, this, this.destroy);
  }

  protected override onDestroy() {
    Tween.clearAll(this);
    super.onDestroy();
  }
}
