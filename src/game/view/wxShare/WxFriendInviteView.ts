/** Screen where players invite friends through the host app (邀请好友), and get rewards for their friends' progress. */
import { eFnId } from '../../../core/defs/eFnId';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { WxFriendInviteViewUI } from '../../../gen/ui/ui/wxShare/WxFriendInviteViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Passes all drawing on to the board in its layout and keeps no state of its own. The board is
 * updated once on opening and again after each of the three share messages, among them the one for
 * a claimed task reward. A tap on the invite button only starts the share through `WxShareProxy`,
 * without touching the board.
 */
export class WxFriendInviteView extends BaseMediator<WxFriendInviteViewUI> {
  static override readonly NAME = 'WxFriendInviteView';
  static override readonly fnId = eFnId.WxFriendShare;
  override readonly layout = WxFriendInviteViewUI;

  protected override _isEventSwitch = true;

  override onInitUI() {
    this.view.btnInvite.on(NodeEvent.Tap, this, () => WxShareProxy.re.doFriendShare());
    this.show();
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.ShareInfo, CmdCode.ShareUpdateBc, CmdCode.ShareTaskReward],
    () => this.show(),
  );

  private show() {
    this.view.board.onUpdateUI();
  }
}
