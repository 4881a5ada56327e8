/** Dialog that lists who has played pranks (恶作剧) on the player, and who has sent them flowers. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdPrankQueryRspMsg } from '../../../gen/proto/friend_pb';
import { IdentityInteractInfoDialogUI } from '../../../gen/ui/ui/identity/IdentityInteractInfoDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { IdentityProxy } from '../../../model/identity/IdentityProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { IdentityInteractInfoItem } from './item/IdentityInteractInfoItem';

/**
 * Shows one of two histories at a time, starting with the foes. Choosing a side marks its button
 * at once and sends a query; the list itself changes only when the PrankQuery reply arrives. The
 * enum values are sent as the query's argument, so they can't be renumbered here alone.
 */
enum Side {
  Friends = 1,
  Foes = 2,
}

export class IdentityInteractInfoDialog extends BaseMediator<IdentityInteractInfoDialogUI> {
  static override readonly NAME = 'IdentityInteractInfoDialog';
  override readonly layout = IdentityInteractInfoDialogUI;

  override onInitUI() {
    const { btnFoe, btnFriend } = this.view;
    btnFoe.on(NodeEvent.Tap, this, () => this.choose(Side.Foes));
    btnFriend.on(NodeEvent.Tap, this, () => this.choose(Side.Friends));
    this.choose(Side.Foes);
  }

  private choose(side: Side) {
    // Both buttons are set on each choice, since one has to lose its mark when the other gains it.
    this.view.btnFoe.setData(Lang.kk14, side === Side.Foes);
    this.view.btnFriend.setData(Lang.kk15, side === Side.Friends);
    IdentityProxy.re.sendPrankQuery(side);
  }

  protected override readonly reactions: Reactions = { [CmdCode.PrankQuery]: (reply) => this.showHistory(reply) };

  private showHistory({ history }: CmdPrankQueryRspMsg) {
    const { list } = this.view;
    GameUtil.setList(list, history, IdentityInteractInfoItem);
    // Called for each reply, also for a filled list, so that the tip shown for an empty history is
    // switched off again.
    EmptyTip.checkTip(!history.length, '还没有人来过', list);
  }
}
