/** Dialog that lists invitations from other players to sell one of the player's products together with theirs. */
import { Second } from '../../../core/defs/Constants';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ApplyDialogUI } from '../../../gen/ui/ui/investment/ApplyDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import type { InvestmentWorldInfoVO } from '../../../model/investment/InvestmentWorldInfoVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ApplyItem } from './item/ApplyItem';

/**
 * Requests the invitations on opening and draws them when the server's list arrives; nothing here
 * edits the list locally. Declining sends the answers and leaves the display to the next list, and
 * a joint listing triggers a new request a second later.
 */
export class ApplyDialog extends BaseMediator<ApplyDialogUI> {
  static override readonly NAME = 'ApplyDialog';
  override readonly layout = ApplyDialogUI;

  override onInitUI() {
    const { btn, list } = this.view;
    btn.on(NodeEvent.Tap, this, this.declineAll);
    list.itemRender = ApplyItem;
    list.renderHandler = (cell: ApplyItem) => cell.update();
    this.ask();
  }

  private ask() {
    void InvestmentProxy.re.send1668();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.InvestmentPersonalInvited]: (body) => this.draw(body),
    [CmdCode.InvestmentListingTogether]: () => timer.once(Second, this, this.ask),
  };

  /** Sorts invitations by the quality of the product, best first, then by age, oldest first. */
  private draw(invitations: readonly InvestmentWorldInfoVO[]) {
    const { list, lblCount, btn } = this.view;
    // Sorts a copy, since the received list is read-only. An investmentOrder of 4 comes before 3,
    // and of two products with 4, the one with the earlier invitation comes first.
    const sorted = [...invitations].sort(
      (a, b) => b.baseInfo.investmentOrder - a.baseInfo.investmentOrder || a.invitedTime - b.invitedTime,
    );
    // declineAll() reads the invitations back from this array.
    list.array = sorted;
    lblCount.text = `${sorted.length}/${GameUtil.getConstantRefNumber('investmentApplicationForMax')}`;
    btn.visible = sorted.length > 0;
    EmptyTip.checkTip(!sorted.length, Lang.w74, list);
  }

  /**
   * Sends one refusal for each invitation in the list, without waiting for an answer in between.
   * Invitations that aren't drawn yet are not declined.
   */
  private declineAll() {
    for (const { playerId, baseInfo } of this.view.list.array as InvestmentWorldInfoVO[])
      void InvestmentProxy.re.send1659(null, playerId, baseInfo.uniqueId, false);
  }
}
