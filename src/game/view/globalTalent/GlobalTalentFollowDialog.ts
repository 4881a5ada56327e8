/**
 * Dialog with the famous talents whom the player follows: characters to visit for rewards, one by one or all at once.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { GlobalTalentFollowDialogUI } from '../../../gen/ui/ui/globalTalent/GlobalTalentFollowDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GlobalTalentProxy } from '../../../model/globalTalent/GlobalTalentProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemVO } from '../../../model/item/ItemVO';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { UnlockTip } from '../common/item/UnlockTip';
import { GlobalTalentFollowTalentItem } from './item/GlobalTalentFollowTalentItem';
import { showMoney, visitsLeft } from './visits';

/** Key under which the server stores that the player has already used the button for visiting everybody in the list. */
const NEWS = 'UnlockTip-TalentFollow';
/**
 * Rank from the talent's config row. A missing row or order counts as 0, so such a talent sorts
 * after all those with a positive order.
 */
const orderOf = (talentRefId: number) => TalentRefMgr.it.getTalentRefById(talentRefId)?.order ?? 0;

export class GlobalTalentFollowDialog extends BaseMediator<GlobalTalentFollowDialogUI> {
  static override readonly NAME = 'GlobalTalentFollowDialog';
  static override readonly fnId = eFnId.globalTalent;
  override readonly layout = GlobalTalentFollowDialogUI;

  private readonly bubble = new UnlockTip();

  override onInitUI() {
    const { view } = this;
    showMoney(view);
    view.btnGet.addChild(this.bubble).pos(view.btnGet.width / 2 - 90, -65);
    view.btnGet.on(NodeEvent.Tap, this, this.visitAll);
    view.imgCost.skin = new ItemVO(eItem.POSTCARD, 1).getItemIcon();
    UIHelper.addVipUnlockItem(view.boxUnlock, eFnId.GlobalTalentAuto);
    this.showGate();
    this.show();
  }

  /**
   * Each access builds a new list: filter() copies first, so sort() does not reorder the array
   * that the proxy returned. Higher orders come first, and equal orders fall back to the lower id.
   * For example, ids 1, 2 and 3 with orders 3, 5 and 5 come out as 2, 3, 1.
   */
  private get followed() {
    return GlobalTalentProxy.re
      .getTalentList()
      .filter(({ focus }) => focus)
      .sort((a, b) => orderOf(b.refId) - orderOf(a.refId) || a.refId - b.refId);
  }

  /**
   * Runs once at setup and again on FuncOpenBc, so the button loses its gray look if the function
   * opens while the dialog is up. Gray is only a look here: the button still takes taps, and
   * visitAll() makes its own check.
   */
  private showGate() {
    const { btnGet, boxCost, boxUnlock } = this.view;
    const isOpen = OpenMgr.checkOpenId(eFnId.GlobalTalentAuto);
    btnGet.gray = !isOpen;
    boxUnlock.visible = boxCost.visible = !SdkUtils.hideRecharge;
    if (isOpen) this.bubble.show(NEWS);
  }

  private show() {
    const { followed } = this;
    const { listTalent, lbCost } = this.view;
    GameUtil.setList(listTalent, followed, GlobalTalentFollowTalentItem);
    EmptyTip.checkTip(!followed.length, '在城中点亮星星，便可关注名士', listTalent);
    // A visit costs one postcard, so the label shows what the button can really spend: with 3 + 2
    // visits left and 4 postcards it reads 4.
    const visits = followed.reduce((sum, talent) => sum + visitsLeft(talent), 0);
    lbCost.text = String(Math.min(visits, ItemProxy.re.getCount(eItem.POSTCARD)));
  }

  /**
   * The checks go from the locked function to the lack of visits to the lack of postcards, and the
   * first that fails tells its reason and sends nothing. The request carries no id, which makes it
   * cover the followed talents. The bubble is hidden only after a request, so a refused tap does
   * not use it up.
   */
  private visitAll(click: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.GlobalTalentAuto, click)) return;
    if (!this.followed.some(visitsLeft)) return UIHelper.showTips(Lang.p430);
    if (!ItemProxy.re.getCount(eItem.POSTCARD)) return UIHelper.showTips(Lang.p429);
    GlobalTalentProxy.re.sendGlobalTalentGift();
    this.bubble.hide(NEWS);
  }

  /**
   * ItemBc is among the redraw messages because the cost depends on the number of postcards owned.
   */
  protected override readonly reactions: Reactions = {
    [CmdCode.FuncOpenBc]: () => this.showGate(),
    ...drawsAt(
      [
        CmdCode.GlobalTalentGift,
        CmdCode.GlobalTalentFocus,
        CmdCode.GlobalTalentBuyGiftStrength,
        CmdCode.GlobalTalentList,
        CmdCode.ItemBc,
      ],
      () => this.show(),
    ),
  };
}
