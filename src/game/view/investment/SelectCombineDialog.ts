/** Dialog where the player chooses one of their products to sell together with another player's product. */
import { eFnId } from '../../../core/defs/eFnId';
import { eState } from '../../../core/defs/eState';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { SelectCombineDialogUI } from '../../../gen/ui/ui/investment/SelectCombineDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../model/investment/InvestmentUtils';
import type { InvestmentWorldInfoVO } from '../../../model/investment/InvestmentWorldInfoVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';
import { SelectCombineItem } from './item/SelectCombineItem';

/**
 * `ask` sends two requests, and the dialog is drawn when `InvestmentPersonalInvited` or
 * `InvestmentInfoBc` arrives. Each time, `draw` looks up the offer again by the ID from the
 * arguments, and closes the dialog with a message if it no longer finds it. Until the first
 * successful lookup, `partner` is null, and the button and the rows do nothing.
 */
declare global {
  interface ScreenArgs {
    /** ID of the product whose owner has invited the player to a joint sale. */
    SelectCombineDialog: number;
  }
}

export class SelectCombineDialog extends BaseMediator<SelectCombineDialogUI> {
  static override readonly NAME = 'SelectCombineDialog';
  static override readonly fnId = eFnId.investor;
  override readonly layout = SelectCombineDialogUI;

  private partner: InvestmentWorldInfoVO | null = null;
  private isLeaving = false;

  override onInitUI() {
    const { btnSee, listTotal } = this.view;
    // Reads `partner` at the time of the tap, because it is still null when the handler is
    // registered.
    btnSee.on(NodeEvent.Tap, this, () => this.partner && FriendUtil.showPlayerDetailView(this.partner.playerId));
    listTotal.itemRender = SelectCombineItem;
    listTotal.renderHandler = (cell: SelectCombineItem) => this.partner && cell.setData(this.partner);
    void this.ask();
  }

  private async ask() {
    // The requests run in order. If the first fails, the second isn't sent.
    await InvestmentProxy.re.send1651();
    await InvestmentProxy.re.send1668();
  }

  protected override readonly reactions: Reactions = {
    // Does nothing while the dialog closes: the invitation no longer exists, so `draw` would show an error message.
    ...onAny([CmdCode.InvestmentPersonalInvited, CmdCode.InvestmentInfoBc], () => !this.isLeaving && this.draw()),
    [CmdCode.InvestmentListingTogether]: () => this.leave(),
  };

  private leave() {
    // Has to be set before `destroy`, so that a message arriving during the closing finds it set.
    this.isLeaving = true;
    this.destroy();
  }

  private draw() {
    const { re } = InvestmentProxy;
    const id = this.getArgs<'SelectCombineDialog'>();
    // The offer may be known from either of two places, so the invitations are searched if the
    // first lookup finds nothing.
    this.partner = re.getInvestmentWorldInfoVO(id) ?? re.getInvitedsInfoVO(id);
    // Happens, for example, when a third player has taken the product in the meantime.
    if (!this.partner) {
      UIHelper.showTips(Lang.w73);
      this.leave();
      return;
    }
    const { viewCard, labName, uiReward, btnSee, listTotal } = this.view;
    const { baseInfo, nickname, robotRefId } = this.partner;
    viewCard.setData(baseInfo);
    labName.text = nickname;
    // Simulated partners have a `robotRefId`, and for them there is no button to see the player's
    // details.
    btnSee.visible = !robotRefId;
    listGoods(uiReward, InvestmentUtils.rewardsOf(baseInfo));
    // Read again on each draw, because the player's own product may have been sold while the
    // dialog was open.
    listTotal.array = re.getTypeInvestmentInfoVOs1(eState.endOfProject);
    EmptyTip.checkTip(!listTotal.length, '还没有研成的新品', listTotal);
  }
}
