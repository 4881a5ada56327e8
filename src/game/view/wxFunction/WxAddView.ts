/**
 * Base class for the tab pages that reward players for adding the game to the phone's home screen, or to the host app's
 * list of saved mini-games. Players can claim the reward after they have read the instructions.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { HostRewardPanel } from './HostRewardPanel';

export abstract class WxAddView extends HostRewardPanel {
  private isGuided = false;

  constructor(desc: string) {
    super();
    this.lbDesc.text = desc;
    this.btnGo.visible = false;
    this.btnClaim.on(NodeEvent.Tap, this, this.onClaim);
    EventCenter.ED.on(NotifyName.WX_ADD_GUIDE_VIEW_CLOSE, this, this.onGuided);
  }

  private onClaim({ target }: PointerEvent) {
    if (this.isGuided) return this.claim();
    UIHelper.showTips(Lang.zz21);
    ViewMgr.it.pushFrom(target, 'WxAddGuideView', [this.type]);
  }

  private onGuided() {
    this.isGuided = true;
    RPMgr.setIcon(true, this.btnClaim);
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    super.onDestroy();
  }
}
