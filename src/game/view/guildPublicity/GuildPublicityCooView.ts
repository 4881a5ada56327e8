/**
 * Dialog where guild members find a partner for the guild promotion (长街宣传): they advertise the guild in a street
 * together.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { GuildPublicityCooViewUI } from '../../../gen/ui/ui/guildPublicity/GuildPublicityCooViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { GuildPublicityProxy } from '../../../model/guild/GuildPublicityProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPlayerGuildPublicityType } from '../../../runtime/net/protocol/enums';
import { GuildPublicityCooItem } from './item/GuildPublicityCooItem';

/**
 * Shows the guild's open invitations and lets the player send, repeat or cancel their own. The
 * list lives in the proxy: the dialog draws what is there, asks the server for news, and draws
 * again when the answer arrives. It closes itself once a partner is chosen, the player's promotion
 * changes or the player leaves the guild.
 */
const { GuildPublicityHallInfo, GuildPublicityCoChoose } = CmdCode;

export class GuildPublicityCooView extends BaseMediator<GuildPublicityCooViewUI> {
  static override readonly NAME = 'GuildPublicityCooView';
  override readonly layout = GuildPublicityCooViewUI;

  override onInitUI() {
    const { btnInvite, btnAgain, btnCancel } = this.view;
    btnInvite.on(NodeEvent.Tap, this, this.invite);
    btnAgain.on(NodeEvent.Tap, this, this.invite);
    btnCancel.on(NodeEvent.Tap, this, () => GuildPublicityProxy.re.sendGuildPublicityInviteCancel());
    GuildPublicityProxy.re.sendGuildPublicityHallInfo();
    this.show();
  }

  protected override readonly reactions: Reactions = {
    [GuildPublicityHallInfo]: () => this.show(),
    ...onAny([GuildPublicityCoChoose, CmdCode.PlayerGuildPublicityInfoBc, CmdCode.GuildExit], () => this.destroy()),
  };

  private show() {
    const { view } = this;
    const { hallInfos } = GuildPublicityProxy.re;
    const { playerId } = GlobalData.player;
    GameUtil.setList(view.list, hallInfos, GuildPublicityCooItem);
    EmptyTip.checkTip(!hallInfos.length, '暂无合作对象，稍后再来看看吧~', view.list);
    // The player's own entry in the list is the sign that their invitation is open. It swaps the
    // normal box for the invitation box, so exactly one of the two is visible.
    view.boxInvite.visible = hallInfos.some(({ player }) => player?.playerId === playerId);
    view.boxNormal.visible = !view.boxInvite.visible;
    view.player1.setPlayerItem(playerId);
    view.player2.showNone('等待加入');
  }

  /**
   * Serves both the first invitation and its repetition. The type held by the proxy decides, not
   * the button: without a type, choosing the cooperative one puts the player in the list, and
   * after that the invitation is just sent again.
   */
  private invite() {
    const { re } = GuildPublicityProxy;
    const isFirst = re.isGuildPublicityTypeNone();
    if (isFirst) re.sendGuildPublicityTypeChoose(CmdPlayerGuildPublicityType.GuildPublicityType_Coop);
    else re.sendGuildPublicityInvite();
  }
}
