/**
 * Screen for a stage of bargaining (带货): the player pays for sales tricks to sell products, then fights a rich buyer.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { meansToPay } from '../../../core/util/meansToPay';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent, Tween } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { BargainBattleViewUI } from '../../../gen/ui/ui/bargain/BargainBattleViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BargainProxy } from '../../../model/bargain/BargainProxy';
import { BargainRefMgr } from '../../../model/bargain/BargainRefMgr';
import { gradeScores } from '../../../model/bargain/gradeScores';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { FightUtil } from '../../../model/talent/FightUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { showStack } from '../common/component/showStack';
import { ItemCountChangedFlyItem } from '../common/item/ItemCountChangedFlyItem';
import { UnlockTip } from '../common/item/UnlockTip';
import { showLocked } from '../common/showLocked';
import { bossOf } from './bossOf';
import { buyBargains } from './buyBargains';
import { costOfTrick } from './item/BargainTrickItem';
import { scoreWidth } from './scoreWidth';

/**
 * The attempt lives in BargainProxy, and this screen redraws itself from it. While tricks are
 * left, showRun() offers four of them; a tap sends the choice, the reply leads to onTrick(), and
 * goOn() shows the next round and the new score, directly or after the trick dialog has closed.
 * When no tricks are left, the buyer takes their place. An attack or giving up ends the attempt
 * through the same request, and `isAttacking` decides whether the reply closes the screen at once
 * or the end of the fight does.
 */
const SKIP = 'BargainSkip';
const TIP = 'UnlockTip-BargainSkip';
const MAP = 'BargainMainView';
/** Size of the window through which the score bar is visible, in layout pixels. The rest of the bar is cut off. */
const TRACK = { width: 456, height: 20, radius: 10 };
const GROW = 500;
const [RISE, FLIGHT] = [100, 1500];

export class BargainBattleView extends BaseMediator<BargainBattleViewUI> {
  static override readonly NAME = 'BargainBattleView';
  override readonly layout = BargainBattleViewUI;

  private readonly unlockTip = new UnlockTip();
  /**
   * The score that is on display, which can lag behind the proxy's score. showScore() takes the
   * difference as the gain.
   */
  private score = 0;
  /**
   * True after the battle against the rich buyer has started. This screen then stays open until the player has watched
   * the battle.
   */
  private isAttacking = false;
  /**
   * Set in play() and read in onTrick(), because the handler of the reply doesn't take the trick's
   * id from the reply.
   */
  private lastTrick = 0;

  override onInitUI() {
    const { view } = this;
    const { re } = BargainProxy;
    view.btnTips.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.Bargain));
    view.imgFinish.on(NodeEvent.Tap, this, this.onFinish);
    view.imgBargain.on(NodeEvent.Tap, this, this.onAttack);
    view.btnAdd.on(NodeEvent.Tap, this, buyBargains);
    view.cbSkip.on(NodeEvent.Tap, this, this.onSkip);
    view.titleName.text = StringUtil.format(Lang.y2, re.getCurStage());
    view.cbSkip.visible = !SdkUtils.hideRecharge;
    UIHelper.addVipUnlockItem(view.boxUnlock, eFnId.bargainSkip);
    view.cbSkip.addChild(this.unlockTip).pos(view.cbSkip.width / 2 - 145, -65);
    view.viewRes1.dataSource = eItem.DOLLAR;
    view.viewRes2.dataSource = eItem.BargainNum;
    // A continued attempt already has a score. Starting from it keeps the first gain from
    // including the old points.
    this.score = re.info?.score ?? 0;
    view.lbProcess.text = String(this.score);
    this.scoreLabels.forEach((label, index) => {
      label.text = String(this.thresholds[index] ?? '');
    });
    view.imgProcess.width = scoreWidth(this.score, this.thresholds);
    // The mask keeps its full size while the bar behind it changes its width, so the rounded ends
    // of the track stay in shape.
    view.imgProcess.mask = view.shpTrack.drawRect(0, 0, TRACK.width, TRACK.height, { fill: 0xffffff }, TRACK.radius);
    UIHelper.doBlin(view.imgBargain);
    this.showRun();
    this.showUnlockTip();
  }

  override onClose() {
    const { imgProcess, imgBargain } = this.view;
    // Fades of the cells, growth of the bar and the effect on the button may still be running when
    // the screen closes.
    for (const node of [imgProcess, imgBargain, ...this.cells]) Tween.clearAll(node);
    super.onClose();
  }

  override onBtnClose(event?: PointerEvent) {
    ViewMgr.it.popByName(MAP);
    super.onBtnClose(event);
  }

  private get row() {
    return BargainRefMgr.it.getStage(BargainProxy.re.getCurStage());
  }

  private get thresholds() {
    return gradeScores(BargainRefMgr.it.getScore(this.row?.scoreRefId ?? 0));
  }

  private get scoreLabels() {
    const { lbl1, lbl2, lbl3, lbl4, lbl5 } = this.view;
    return [lbl1, lbl2, lbl3, lbl4, lbl5];
  }

  private get cells() {
    const { item0, item1, item2, item3 } = this.view;
    return [item0, item1, item2, item3];
  }

  private get tricksLeft() {
    return BargainProxy.re.getTricksLeft(this.row);
  }

  // ---- sales tricks, rich buyer and score

  private showRun() {
    // Shows either the tricks or the buyer, depending on whether tricks are left. Runs when the
    // screen opens and again after each trick.
    const { view, tricksLeft } = this;
    view.cbSkip.selected = CommonProxy.re.getJson(SKIP, false);
    view.boxTrick.visible = tricksLeft > 0;
    view.cbSkip.visible = tricksLeft > 0 && !SdkUtils.hideRecharge;
    view.boxBoss.visible = tricksLeft <= 0;
    if (tricksLeft > 0) this.showTricks();
    else this.showBoss();
  }

  private showTricks() {
    this.view.lbCount.text = String(this.tricksLeft);
    const tricks = BargainProxy.re.info?.trickRefId ?? [];
    this.cells.forEach((cell, index) => {
      cell.update(tricks[index]);
      // Replaced in each round, because the handler holds the trick that this cell shows now. An
      // old handler would play a trick from the round before.
      cell.clickHandler = (event: PointerEvent) => this.play(tricks[index], event);
      // Stops a fade that is still running from the last round, so that two tweens don't compete
      // for the alpha value.
      Tween.clearAll(cell);
      cell.alpha = 0;
      Tween.to(cell, { alpha: 1 }, GROW);
    });
  }

  private showBoss() {
    const { view, row } = this;
    // Without a table row for the stage, the box for the buyer is visible but isn't filled.
    if (!row) return;
    const { name, picture } = bossOf();
    view.imgBoss.skin = picture;
    view.lbDia.text = row.dialog;
    view.lbName.text = name;
    view.lbPower.text = MathUtil.brief(row.recommendPower);
    view.lbScore.text = String(row.bossScore);
    view.lbMyPower.text = MathUtil.brief(FightUtil.getTotalTalentPower());
    const [cost] = ItemUtils.design2itemList(row.bossCost);
    showStack(view.imgCost, view.lbCost, cost);
  }

  private showScore() {
    const { lbProcess, imgProcess, shpTrack } = this.view;
    // With 120 on display and 150 in the proxy, the gain is 30. If the proxy has no attempt any
    // more, the gain is 0.
    const gain = (BargainProxy.re.info?.score ?? this.score) - this.score;
    // Must follow the proxy's score here. Otherwise the next trick would count this gain again.
    this.score += gain;
    lbProcess.text = String(this.score);
    // The new tween starts from the width that the bar has reached, so a quick second gain
    // continues the movement instead of fighting with the first tween.
    Tween.clearAll(imgProcess);
    Tween.to(imgProcess, { width: scoreWidth(this.score, this.thresholds) }, GROW);
    const flying = Object.assign(new ItemCountChangedFlyItem(), { speed: FLIGHT });
    flying.imgItem.visible = false;
    flying.txtValue.text = Lang.y3 + gain;
    flying.flyFrom(ScreenAdapter.middle, GameUtil.localToGlobal(shpTrack), 0, RISE);
  }

  private showUnlockTip() {
    const isOpen = OpenMgr.checkOpenId(eFnId.bargainSkip);
    showLocked(this.view.cbSkip, !isOpen);
    // The hint stays until onSkip() hides it under the same key.
    if (isOpen) this.unlockTip.show(TIP);
  }

  // ---- taps

  private play(trickRefId: number, event: PointerEvent) {
    // This check comes first because it also tells the player what is missing.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(costOfTrick(trickRefId), event)) return;
    // Prevents a double tap from paying for two tricks: if the first tap has already changed `count`, the second tap is
    // ignored.
    if (!meansToPay(BargainProxy.re.info?.count ?? 0)) return;
    // Must be set before the request, since onTrick() looks up this trick when the reply arrives.
    this.lastTrick = trickRefId;
    // If this request fails, the player sees an error message and can choose the same trick again.
    BargainProxy.re.send3604(trickRefId);
  }

  private onAttack(event: PointerEvent) {
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(this.row?.bossCost ?? '', event)) return;
    // Must be set before the request. If the reply came first, the reaction to BargainFinish would
    // leave the screen before the fight has been watched.
    this.isAttacking = true;
    BargainProxy.re.send3605(true);
  }

  private onFinish() {
    UIHelper.showConfirmView(Lang.y4, () => {
      // The flag can still be true from a lost fight, after which this screen stays open. Without
      // the reset, the reply to giving up would be ignored and the player would stay here.
      this.isAttacking = false;
      BargainProxy.re.send3605(false);
    });
  }

  private onSkip(event: PointerEvent) {
    const { cbSkip } = this.view;
    if (!OpenMgr.checkTipsOpen(eFnId.bargainSkip, event)) {
      // Takes back the tick while the function is locked, and returns before the choice is saved.
      // Otherwise onTrick() would skip the dialog.
      cbSkip.selected = false;
      return;
    }
    this.unlockTip.hide(TIP);
    // showRun() reads this value again under the same key in each round, so the saved choice and
    // the checkbox have to agree.
    CommonProxy.re.sendPlayerAppendInfoSave(SKIP, JSON.stringify(cbSkip.selected), true);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.BargainSelectTrick]: () => this.onTrick(),
    // Leaves if the player has given up. During an attack, onDialogClosed() does it later.
    [CmdCode.BargainFinish]: () => this.isAttacking || this.leave(),
    [CmdCode.FuncOpenBc]: () => this.showUnlockTip(),
    [NotifyName.DIALOG_CLOSE]: (screen) => this.onDialogClosed(screen),
  };

  private onTrick() {
    const row = BargainRefMgr.it.getRandom(this.lastTrick);
    if (!this.view.cbSkip.selected) {
      // The round doesn't go on here: goOn() waits until this dialog reports that it has closed.
      ViewMgr.it.pushByName('BargainSelectTrickDialog', [this.lastTrick]);
      return;
    }
    // Leaves out an empty description, so that no separator hangs at the end.
    if (row) UIHelper.showTips([Lang.y1 + row.share, row.desc].filter(Boolean).join('、'));
    this.goOn();
  }

  private goOn() {
    this.showRun();
    this.showScore();
    // Reached after the last trick. showRun() has already put the buyer on the screen, so he is
    // there when the introduction closes.
    if (this.tricksLeft === 0) ViewMgr.it.pushByName('BargainAppearDialog');
  }

  private onDialogClosed(name: string) {
    if (name === 'BargainSelectTrickDialog') this.goOn();
    // After a defeat the screen stays open, and the player can attack again or give up.
    if (name === 'FightView' && this.isAttacking && BargainProxy.re.finishCmd?.result?.isVictory) this.leave();
  }

  /** Returns to the screen where the player chooses a stage, and shows the result of this attempt. */
  private leave() {
    // The order matters for what ends up in front: this screen goes first, then the map opens, and
    // the result comes on top of it. Without a result, just the map opens.
    const { finishCmd } = BargainProxy.re;
    this.destroy();
    ViewMgr.it.pushByName(MAP);
    if (finishCmd) DialogViewManager.ins().push('BargainFinishDialog', [finishCmd]);
  }
}
