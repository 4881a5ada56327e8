/** Tab page where the player pays coins to develop a product, tap by tap. A comic shows how the product is made. */
import { InvestmentColor } from '../../../../core/defs/Colors';
import { eComicTag } from '../../../../core/defs/eComicTag';
import { eFnId } from '../../../../core/defs/eFnId';
import { eState } from '../../../../core/defs/eState';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { GameUtil } from '../../../../core/util/GameUtil';
import { Handler, NodeEvent, type PointerEvent, type Skeleton, Tween, timer } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import type { CmdInvestmentInjectionRspMsg } from '../../../../gen/proto/investment_pb';
import { SubStepUI } from '../../../../gen/ui/ui/investment/sub/SubStepUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { opens } from '../../../../mg/view/common/opens';
import { ResLoading } from '../../../../mg/view/common/ResLoading';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import type { InvestmentInfoVO } from '../../../../model/investment/InvestmentInfoVO';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { InvestmentRefMgr } from '../../../../model/investment/InvestmentRefMgr';
import { InvestmentUtils } from '../../../../model/investment/InvestmentUtils';
import { comicAt, countOf, stepAt, totalOf } from '../../../../model/investment/projectSteps';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../../sdk/SdkUtils';
import { UnlockTip } from '../../common/item/UnlockTip';
import { listGoods } from '../../item/item/listGoods';
import { StepItem, skeletonsOf } from '../item/StepItem';

/**
 * Runs the payment loop for the project in the capitalInjection state. setUp copies the project,
 * the click count and isFirst from InvestmentProxy, and the lookups from projectSteps turn that
 * count into a tip, a comic picture and a percentage. A tap or goOn leads to inject, which sends
 * one payment; the InvestmentInjection reply reaches advance, which raises the count and plays the
 * animation. Once the next click would be eComicTag.Out, end sends the closing request. Taps,
 * timer and animation callbacks share isAsking and hasEnded, so that none of them repeats a
 * running request.
 */
const AUTO_TIP = 'UnlockTip-InvestmentAuto';
const HISTORY = 'InvestmentListOverviewDialog';
/** Milliseconds between two automatic payments. */
const PAUSE = 100;
const BAR_TIME = 200;

export class SubStep extends BaseSubMediator<SubStepUI> {
  static override readonly NAME = 'SubStep';
  override readonly layout = SubStepUI;

  private project: InvestmentInfoVO | null = null;
  private clicks = 0;
  /**
   * Copied from the proxy in setUp. The total, the current step and the end test all depend on it,
   * so they must all be given the same value.
   */
  private isFirst = false;
  private isAuto = false;
  /** True while a request to pay is running. */
  private isAsking = false;
  private hasEnded = false;
  private panel: StepItem | null = null;
  /**
   * Loaded skeletons by path. This page owns them and destroys them in onClose.
   */
  private readonly preloaded = new Map<string, Skeleton>();
  private readonly unlockTip = new UnlockTip();

  override onInitUI() {
    const { btnInvest, boxAuto, btnTotal, btnAuto } = this.view;
    btnInvest.on(NodeEvent.Tap, this, this.onInvest);
    boxAuto.on(NodeEvent.Tap, this, this.onAuto);
    opens(btnTotal, HISTORY);
    btnAuto.addChild(this.unlockTip).pos(btnAuto.width / 2 - 90, -65);
    UIHelper.addVipUnlockItem(boxAuto, eFnId.autoInvestor);
  }

  override byTabChanged() {
    this.setUp();
  }

  override onClose() {
    Tween.clearAll(this.view.progressBar);
    this.dropPanel();
    for (const skeleton of this.preloaded.values()) skeleton.destroy();
    this.preloaded.clear();
  }

  getBtnInvest() {
    return this.view.btnInvest;
  }

  /** Returns the visible picture of the comic, so that the new-player guide can point to it. */
  getFirstGrid() {
    return this.view.boxComic.children[0] ?? null;
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.InvestmentInjection]: (reply) => this.advance(reply),
    [CmdCode.InvestmentAutoFlag]: () => this.goOn(),
    [CmdCode.FuncOpenBc]: () => this.showTip(),
  };

  // ---- product in development

  private get kind() {
    return this.project?.baseInfo.investmentRefId ?? 0;
  }

  private get steps() {
    return InvestmentRefMgr.it.getStepRef(this.kind);
  }

  private get total() {
    return totalOf(this.steps, this.isFirst);
  }

  private get canEnd() {
    // Looks one click ahead: after 7 clicks it asks for the comic at click 8. If that is Out,
    // nothing is left to pay for, and the project can be finished.
    return comicAt(this.steps, this.clicks + 1, this.isFirst) === eComicTag.Out;
  }

  private get uniqueId() {
    return this.project?.baseInfo.uniqueId ?? 0;
  }

  private setUp() {
    const { re } = InvestmentProxy;
    // The default applies when the list is empty, so project becomes null and not undefined.
    [this.project = null] = re.getTypeInvestmentInfoVOs1(eState.capitalInjection);
    this.isFirst = re.isFirst;
    if (!this.project) return;
    this.showProject(this.project);
    this.showTip();
    const { injectionInfo } = this.project;
    if (!injectionInfo) return;
    this.clicks = injectionInfo.injectionTimes;
    this.view.boxAuto.visible = !SdkUtils.hideRecharge;
    // A saved flag counts only while the feature is open to the player. Setting it here starts no
    // payment; the loop begins with a tap or with the InvestmentAutoFlag command.
    this.setAuto(OpenMgr.checkOpenId(eFnId.autoInvestor) && injectionInfo.autoFlag);
    this.showProgress();
    this.showPanel();
  }

  private showProject({ baseInfo }: InvestmentInfoVO) {
    const { viewCard, uiReward, uiReward1, img1, img2, lbName } = this.view;
    const { investmentRewardRef, investmentOrder, ref } = baseInfo;
    viewCard.setData(baseInfo);
    listGoods(uiReward, this.cost);
    const gains = InvestmentUtils.getItemReward(investmentRewardRef?.onceReward, investmentOrder);
    listGoods(uiReward1, gains);
    for (const edge of [img1, img2]) {
      // The picture numbers run against the order: order 1 gives quality_04, and order 4 gives
      // quality_01.
      edge.skin = `ui/noCompress/common/giantshop_img_quality_0${5 - investmentOrder}.png`;
    }
    lbName.text = ref?.name ?? '';
    lbName.color = InvestmentColor[investmentOrder];
  }

  private showTip() {
    if (OpenMgr.checkOpenId(eFnId.autoInvestor)) this.unlockTip.show(AUTO_TIP);
  }

  private showProgress() {
    const { lbDesc, progressBar, lbBar } = this.view;
    const part = this.clicks / this.total;
    lbDesc.text = stepAt(this.steps, this.clicks, this.isFirst)?.tip ?? '';
    lbBar.text = `${Math.round(100 * part)}%`;
    // Stops the previous movement first, because payments can follow each other faster than the
    // bar moves, and two tweens would then pull at the same value. The text jumps at once: 3 of 8
    // clicks show 38%.
    Tween.clearAll(progressBar);
    Tween.to(progressBar, { value: part }, BAR_TIME);
  }

  private showPanel() {
    const row = stepAt(this.steps, this.clicks, this.isFirst);
    this.dropPanel();
    const panel = new StepItem();
    panel.type = this.kind;
    // If there is no step for this click count, the panel falls back to the Out comic and process
    // 0.
    panel.comic = row?.comicGrid ?? eComicTag.Out;
    this.panel = this.view.boxComic.addChild(panel);
    panel.show(row?.process ?? 0);
  }

  private dropPanel() {
    this.panel?.destroy();
    this.panel = null;
  }

  // ---- paying for the development

  private get cost() {
    return ItemUtils.design2itemList(this.project?.baseInfo.investmentRewardRef?.onceCost);
  }

  private checkTipsMoney() {
    const [price] = this.cost;
    // Only the first cost item is checked. No cost at all counts as affordable, and so does owning
    // exactly the price.
    if (!price || price.getBagCount() >= price.count) return true;
    ItemUtils.moneyNotEnough();
    return false;
  }

  private onInvest() {
    if (!this.project || this.isAsking) return;
    // Comes before the money check, so that a player who has spent everything can still finish a
    // fully paid project.
    if (this.canEnd) return void this.end();
    if (!this.checkTipsMoney()) {
      this.sendNotification(NotifyName.ITEM_NOT_ENOUGH, this.cost[0].itemRefId);
      return;
    }
    void this.inject();
  }

  /** Pays once to develop the product. If automatic payments are on, the next payment follows. */
  private async inject() {
    // goOn comes here without passing through onInvest, so the conditions are tested again. With a
    // total of 8, the automatic loop ends at click 8: no request is sent and no new timer starts.
    if (this.isAsking || this.clicks >= this.total || !this.checkTipsMoney()) return;
    this.isAsking = true;
    try {
      await InvestmentProxy.re.send1655(this.uniqueId);
    } finally {
      // Also runs when the request fails, otherwise the button would stay blocked. The error then
      // leaves the method before the timer line, so a failed payment stops the automatic loop.
      this.isAsking = false;
    }
    if (this.isAuto) timer.once(PAUSE, this, this.goOn);
  }

  private goOn() {
    // The timer may fire after the player has switched automatic payments off or closed the page,
    // so both are checked at this moment.
    if (this.isAuto && this.viewComponent && !this.view.destroyed) void this.inject();
  }

  private advance({ info }: CmdInvestmentInjectionRspMsg) {
    this.project = InvestmentProxy.re.getInvestmentInfoVO(Number(info?.baseInfo?.uniqueId)) ?? this.project;
    const { injectionInfo } = this.project ?? {};
    if (!injectionInfo) return;
    // From 0, the count is taken from the project's data. After that each reply adds one, so 4
    // becomes 5 whatever injectionTimes says, and a reply must be handled exactly once.
    this.clicks = this.clicks ? this.clicks + 1 : injectionInfo.injectionTimes;
    this.showProgress();
    const row = stepAt(this.steps, this.clicks, this.isFirst);
    if (!row || !this.panel) return;
    this.panel.comic = row.comicGrid;
    const ended = () => this.canEnd && this.end();
    // Only a step with a count of at most 1 finishes the project by itself after its animation.
    // The callback tests canEnd when it runs, not when it is created. Otherwise the player's next
    // tap calls end.
    this.panel.play(row.process, false, countOf(row, this.isFirst) <= 1 ? ended : null);
  }

  /** Finishes the project. Both a tap and the end of the last animation can call this; only the first call counts. */
  private async end() {
    if (this.hasEnded) return;
    this.hasEnded = true;
    try {
      await InvestmentProxy.re.send1656(this.uniqueId);
    } catch {
      // The player has seen an error message, and can try again.
      this.hasEnded = false;
    }
  }

  // ---- automatic payments

  private setAuto(isAuto: boolean) {
    this.isAuto = isAuto;
    this.view.btnAuto.selected = isAuto;
  }

  /**
   * Turns automatic payments for the product's development on or off. First loads the animations of the comic that
   * shows how the product is made, so that they play without pauses.
   */
  private async onAuto(event: PointerEvent) {
    // Kept in a local variable because this.project can change during the loading, and the request
    // must name the project that was tapped.
    const { project } = this;
    if (!project || !OpenMgr.checkTipsOpen(eFnId.autoInvestor, event)) return;
    this.unlockTip.hide(AUTO_TIP);
    const before = this.isAuto;
    ResLoading.it.show();
    try {
      await this.preload();
      if (this.view.destroyed) return;
      // Set before the request, so that goOn, run by the InvestmentAutoFlag command, already sees
      // the new value. Switching off thus also stops the loop without waiting for the server.
      this.setAuto(!before);
      await InvestmentProxy.re.send1660(project.baseInfo.uniqueId, !before);
    } catch {
      // If the animations can't be loaded or the request fails, the setting stays as it was.
      if (!this.view.destroyed) this.setAuto(before);
    } finally {
      ResLoading.it.hide();
    }
  }

  private async preload() {
    for (const path of this.steps.flatMap(skeletonsOf)) {
      if (this.preloaded.has(path)) continue;
      const skeleton = await load(path);
      // onClose has already emptied the map by then, so a skeleton that arrives late would never
      // be destroyed if it were added.
      if (this.view.destroyed) return skeleton.destroy();
      this.preloaded.set(path, skeleton);
    }
  }
}

/**
 * Turns the callback loader into a promise. A failure rejects with the path as its message and
 * ends preload; skeletons loaded before it stay in the map, so another try skips them.
 */
const load = (path: string) =>
  new Promise<Skeleton>((ready, failed) => {
    GameUtil.loadSkFile(
      path,
      Handler.build(null, ready),
      Handler.build(null, () => failed(new Error(path))),
    );
  });
