/**
 * Screen for invitations with codes (邀请好友). On one tab, players invite friends; on the other, they enter the code of
 * the friend who has invited them.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { drawsAt } from '../../../framework/Mediator';
import { NativeFriendInviteViewUI } from '../../../gen/ui/ui/wxShare/NativeFriendInviteViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CmdCode } from '../../../runtime/net/CmdCode';

export class NativeFriendInviteView extends BaseMediator<NativeFriendInviteViewUI> {
  static override readonly NAME = 'NativeFriendInviteView';
  static override readonly fnId = eFnId.NativeFriendShare;
  override readonly layout = NativeFriendInviteViewUI;

  protected override _isEventSwitch = true;

  override onInitUI() {
    const { tab } = this.view;
    tab.selectHandler = () => this.showPanel();
    tab.selectedIndex = 0;
    this.showPanel();
    this.show();
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.ShareInfo, CmdCode.ShareUpdateBc, CmdCode.ShareTaskReward],
    () => this.show(),
  );

  private show() {
    this.view.viewInvite.onUpdateUI();
    this.view.viewCode.onUpdateUI();
  }

  private showPanel() {
    const { tab, viewInvite, viewCode } = this.view;
    viewInvite.visible = tab.selectedIndex === 0;
    viewCode.visible = !viewInvite.visible;
  }
}
