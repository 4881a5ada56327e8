/** Tab page of the destiny screen (天命) where players buy lasting bonuses. Each bonus also gives a reward every day. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import { onAny } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { DestinyPrivigeSubUI } from '../../../../gen/ui/ui/destiny/sub/DestinyPrivigeSubUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DestinyProxy } from '../../../../model/destiny/DestinyProxy';
import { DestinyRefMgr } from '../../../../model/destiny/DestinyRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { listGoods } from '../../item/item/listGoods';
import { priceOf, showSuit } from '../destinyGoods';
import { DestinyPrivigeItem } from '../item/DestinyPrivigeItem';

/**
 * Shows a list of bonuses and the details of the selected one. `choose` draws what is fixed for a
 * bonus, such as its suit, text and price, and then calls `showState` for what depends on the
 * player. Buying and claiming just send requests. The page changes when a server message arrives,
 * and then both the list and the state are drawn again.
 */
export class DestinyPrivigeSub extends BaseMediator<DestinyPrivigeSubUI> {
  static override readonly NAME = 'DestinyPrivigeSub';
  override readonly layout = DestinyPrivigeSubUI;

  private readonly rows = DestinyRefMgr.it.getDestinyPrivigeRefs();
  private index = 0;

  override onInitUI() {
    const { view } = this;
    // The last callback tells the list which row is selected. It reads `this.index` at the time of
    // the call, so it follows later choices.
    GameUtil.setSelectableList(
      view.list,
      this.rows,
      DestinyPrivigeItem,
      (index: number) => this.choose(index),
      (index: number) => index === this.index,
    );
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    view.btnGet.on(NodeEvent.Tap, this, this.claim);
    this.choose(0);
  }

  protected override readonly reactions = onAny(
    [CmdCode.DestinyInfo, CmdCode.DestinyPrivilegeBuy, CmdCode.DestinyPrivilegeDailyReward],
    () => {
      // The rows carry badges of their own, so they must be redrawn along with the details of the
      // selected bonus.
      this.view.list.refresh();
      this.showState();
    },
  );

  private get row() {
    return this.rows.at(this.index);
  }

  private get isBought() {
    // Counts as not bought while there is no selected row or the destiny data is missing.
    return !!this.row && !!DestinyProxy.re.getDestinyVO()?.activePrivileges.includes(this.row.refId);
  }

  private choose(index: number) {
    // Set first, because the `row` getter reads it on the next line.
    this.index = index;
    const { view, row } = this;
    if (!row) return;
    showSuit(view, row.clothingSuitRefId);
    view.htmlDesc.html = row.desc;
    listGoods(view.listReward, row.reward);
    view.btnBuy.label = priceOf(row.cost);
    this.showState();
  }

  private showState() {
    const { view, row, isBought } = this;
    if (!row) return;
    const isWaiting = DestinyProxy.re.isDestinyPrivigeRed(row.refId);
    view.btnGet.visible = isWaiting;
    // A bought bonus shows either the claim button or this mark: the button while today's reward
    // is waiting, the mark once it is claimed.
    view.imgTaken.visible = isBought && !isWaiting;
    view.lbNotBought.visible = !isBought;
    // The grey colour does not block taps, so `buy` has its own check for a bonus that is already
    // bought.
    view.btnBuy.gray = isBought;
    RPMgr.setIcon(isWaiting, view.btnGet);
  }

  private buy() {
    const { row } = this;
    if (!row) return;
    if (this.isBought) return UIHelper.showTips(Lang.x211);
    // Stops here when the player cannot pay the cost, so no request goes out.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(row.cost)) return;
    DestinyProxy.re.sendDestinyPrivilegeBuyReqMsg(row.refId);
  }

  private claim() {
    // Whether a reward is waiting is not checked here, because `showState` hides the claim button
    // when there is none.
    if (!this.row) return;
    DestinyProxy.re.sendDestinyPrivilegeDailyRewardReqMsg(this.row.refId);
  }
}
