/** Script for a help button: a tap shows the rules of a feature. */
import { Component, NodeEvent } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';

export class CommonSystemTipScript extends Component {
  /** ID of the rules text: one of `eSysType`. */
  sysId = 0;

  override onAwake() {
    this.owner.on(NodeEvent.Tap, this, this.onClick);
  }

  private onClick() {
    if (this.sysId) UIHelper.showSysDescView(this.sysId);
  }
}
