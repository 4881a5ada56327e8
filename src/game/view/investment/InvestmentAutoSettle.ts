/**
 * Dialog for quick development (一键研制): develops one product after another until the player stops it or, for example,
 * runs out of coins.
 */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent, Tween, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdInvestmentQuickResult } from '../../../gen/proto/investment_pb';
import { InvestmentAutoSettleUI } from '../../../gen/ui/ui/investment/InvestmentAutoSettleUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../model/investment/InvestmentUtils';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdInvestmentQuickResultType } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';
import { InvestmentAutoSettleItem } from './item/InvestmentAutoSettleItem';
import { showCards } from './showCards';

const { Quick_Result_Type_Success, Quick_Result_Type_Success_Coop, Quick_Result_Type_Not_Project } =
  CmdInvestmentQuickResultType;
/** After these results, the dialog goes on and develops the next product. After any other result, it stops. */
const goesOn = [Quick_Result_Type_Success, Quick_Result_Type_Success_Coop, Quick_Result_Type_Not_Project];
/** Milliseconds between two requests. */
const PAUSE = 800;
const SCROLL = 300;
const [SLIDE, SLIDE_AFTER] = [300, 100];

export class InvestmentAutoSettle extends BaseMediator<InvestmentAutoSettleUI> {
  static override readonly NAME = 'InvestmentAutoSettle';
  override readonly layout = InvestmentAutoSettleUI;

  private isRunning = true;
  private results: CmdInvestmentQuickResult[] = [];
  /** Number of results whose entries have already slid into the list. Each entry slides in only once. */
  private shown = 0;

  override onInitUI() {
    const { btnAction, btnSetting, btnAdd, list } = this.view;
    btnAction.on(NodeEvent.Tap, this, this.onAction);
    btnSetting.on(NodeEvent.Tap, this, () => this.leave(Lang.m231, () => this.openSettings()));
    btnAdd.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      ItemUtils.showCustomItemDetailWithLog(new ItemVO(eItem.PROJECT_CARD, 1), event),
    );
    list.itemRender = InvestmentAutoSettleItem;
    list.renderHandler = (cell: InvestmentAutoSettleItem, index: number) => {
      cell.update(index);
      if (index === this.results.length - 1) this.slideIn(cell);
    };
    this.setRunning(true);
    showCards(this.view);
    void this.run();
  }

  /** Asks for confirmation if quick development is still running. */
  override onBtnClose(event?: PointerEvent) {
    this.leave(Lang.m230, () => super.onBtnClose(event));
  }

  override onClose() {
    this.isRunning = false;
    for (const cell of this.view.list.cells) Tween.clearAll(cell);
    super.onClose();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.InvestmentQuickStart]: (reply) => this.take(reply),
    [CmdCode.ItemBc]: () => showCards(this.view),
  };

  private leave(question: string, go: () => unknown) {
    if (!this.isRunning) return go();
    return UIHelper.showConfirmView(question, () => {
      this.setRunning(false);
      go();
    });
  }

  private openSettings() {
    this.destroy();
    ViewMgr.it.pushByName('InvestmentAutoSetting');
  }

  // ---- developing one product after another

  private setRunning(isRunning: boolean) {
    this.isRunning = isRunning;
    timer.clear(this, this.run);
    dressButton(this.view.btnAction, isRunning ? 'on' : 'main', isRunning ? Lang.m229 : Lang.m228);
  }

  private onAction() {
    if (this.isRunning) return this.setRunning(false);
    if (!InvestmentUtils.investmentJudge()) return undefined;
    this.setRunning(true);
    return this.run();
  }

  /** Develops the next product. If the request fails, the player sees an error message, and quick development stops. */
  private async run() {
    if (!this.isRunning) return;
    try {
      await InvestmentProxy.re.send1674();
    } catch {
      if (!this._isClose) this.setRunning(false);
    }
  }

  private take(results: readonly CmdInvestmentQuickResult[]) {
    if (!results.length) return this.setRunning(false);
    this.results.push(...results);
    // If the player can't develop another product, `investmentJudge` shows the reason.
    const isReady = InvestmentUtils.investmentJudge();
    if (!isReady || !goesOn.includes(results[results.length - 1].resultType)) this.setRunning(false);
    const { list } = this.view;
    list.array = this.results;
    list.tweenTo(this.results.length - 1, SCROLL);
    if (this.isRunning) timer.once(PAUSE, this, this.run);
    return undefined;
  }

  private slideIn(cell: InvestmentAutoSettleItem) {
    if (this.shown === this.results.length) return;
    this.shown = this.results.length;
    Tween.clearAll(cell);
    // The entry starts outside the list. It has to be invisible there, because a list that is too short to scroll
    // doesn't cut off its entries.
    Object.assign(cell, { x: this.view.list.width, alpha: 0 });
    Tween.to(cell, { x: 0, alpha: 1 }, SLIDE, { delay: SLIDE_AFTER });
  }
}
