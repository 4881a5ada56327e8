/** Tab page with three products that the player can develop. A refresh card (刷新券) replaces them with others. */
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { eState } from '../../../../core/defs/eState';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent, Tween, timer } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { SubListUI } from '../../../../gen/ui/ui/investment/sub/SubListUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { opens } from '../../../../mg/view/common/opens';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../../sdk/SdkUtils';
import { UnlockTip } from '../../common/item/UnlockTip';
import { showCards } from '../showCards';

const QUICK_TIP = 'UnlockTip-InvestmentQuick';
const HISTORY = 'InvestmentListOverviewDialog';
const SETTINGS = 'InvestmentAutoSetting';
/** How long a project slides in, and how much later the next one starts, in milliseconds. */
const [SLIDE, STAGGER] = [300, 40];
/** Delay in milliseconds before the dialog about a finished product opens. */
const SHOW_AFTER = 500;
/** Horizontal position of a project's panel while the new-player guide points at the panel. */
const GUIDED_X = 13;

export class SubList extends BaseSubMediator<SubListUI> {
  static override readonly NAME = 'SubList';
  override readonly layout = SubListUI;

  private readonly unlockTip = new UnlockTip();

  override onInitUI() {
    const { view } = this;
    opens(view.btnTotal, HISTORY);
    view.btnAdd.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ItemUtils.showCustomItemDetailWithLog(new ItemVO(eItem.PROJECT_CARD, 1), event),
    );
    view.btnChange.on(NodeEvent.Tap, this, this.onRefresh);
    view.imgAuto.on(NodeEvent.Tap, this, this.onQuick);
    view.imgAuto.addChild(this.unlockTip).pos(view.imgAuto.width / 2 - 90, -65);
    this.showQuick();
    UIHelper.addVipUnlockItem(view.boxUnlock, eFnId.quickInvestor);
  }

  override onClose() {
    for (const slot of this.slots) Tween.clearAll(slot);
  }

  override byTabChanged() {
    showCards(this.view);
    this.draw(true);
    this.celebrate();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.InvestmentList, CmdCode.InvestmentRefresh], () => this.draw(true)),
    ...onAny([CmdCode.InvestmentQuickStart, CmdCode.PlayerAppendInfoSave], () => this.draw(false)),
    [CmdCode.ItemBc]: () => showCards(this.view),
    [CmdCode.InvestmentEnd]: () => this.celebrate(),
    [CmdCode.FuncOpenBc]: () => this.showQuick(),
  };

  // ---- products that players can develop

  private get slots() {
    const { view1, view2, view3 } = this.view;
    return [view1, view2, view3];
  }

  /**
   * Returns the panel that shows a project, for the new-player guide. Moves the panel to its final position at once,
   * because it may still be sliding in.
   */
  getItemByIndex(index: number) {
    const slot = this.slots[index];
    Tween.clearAll(slot);
    slot.x = GUIDED_X;
    return slot;
  }

  private draw(slides: boolean) {
    const offered = InvestmentProxy.re.getTypeInvestmentInfoVOs1(eState.notAccepted);
    this.view.boxEmpty.visible = !offered.length;
    this.slots.forEach((slot, index) => {
      const project = offered[index];
      slot.visible = !!project;
      if (!project) return;
      slot.setData(project);
      if (!slides) return;
      Tween.clearAll(slot);
      slot.centerX = -slot.width;
      Tween.to(slot, { centerX: 0 }, SLIDE, { delay: STAGGER * index, ease: 'quadOut' });
    });
  }

  private onRefresh() {
    const refresh = () => void InvestmentProxy.re.send1654();
    if (InvestmentProxy.re.isInvestmentInfoVO(eState.notAccepted)) UIHelper.showConfirmView(Lang.Lang.l14, refresh);
    else if (ItemUtils.checkAndShowConsumeEnoughWithLog([new ItemVO(eItem.PROJECT_CARD, 1)])) refresh();
  }

  private celebrate() {
    if (InvestmentProxy.re.vo) timer.once(SHOW_AFTER, this, this.showProduct);
  }

  /**
   * Opens the dialog about a new product. Called after a short delay. If the player leaves the screen before that, the
   * dialog opens when they come back.
   */
  private showProduct() {
    const { re } = InvestmentProxy;
    const { vo } = re;
    re.vo = null;
    if (vo) ViewMgr.it.pushByName('CompleteDialog', [vo]);
  }

  // ---- button for quick development

  private showQuick() {
    const { imgAuto } = this.view;
    const isOpen = OpenMgr.checkOpenId(eFnId.quickInvestor);
    imgAuto.visible = !SdkUtils.hideRecharge;
    imgAuto.gray = !isOpen;
    if (isOpen) this.unlockTip.show(QUICK_TIP);
  }

  private onQuick(event: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.quickInvestor, event)) return;
    this.unlockTip.hide(QUICK_TIP);
    ViewMgr.it.pushFrom(event.target, SETTINGS);
  }
}
