/** A help button: a tap shows the rules of its feature. */
import { Component, NodeEvent } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';

export class CommonSystemTipScript extends Component {
  /** One of `eSysType`. */
  sysId = 0;

  override onAwake() {
    this.owner.on(NodeEvent.Tap, this, this.onClick);
  }

  private onClick() {
    if (this.sysId) UIHelper.showSysDescView(this.sysId);
  }
}
