/**
 * Screen where the player chooses and starts a stage of bargaining (带货), in which they sell products. Shows the rewards
 * of each stage.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { BargainStar } from '../../../core/defs/BargainStar';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { JudgeColor } from '../../../core/defs/Colors';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { cancelTap, NodeEvent, type PointerEvent, stagePoint, Tween, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { BargainMainViewUI } from '../../../gen/ui/ui/bargain/BargainMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BargainProxy } from '../../../model/bargain/BargainProxy';
import { BargainRefMgr } from '../../../model/bargain/BargainRefMgr';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { FuncOpenProxy } from '../../../model/funcOpen/FuncOpenProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { FightUtil } from '../../../model/talent/FightUtil';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { UnlockTip } from '../common/item/UnlockTip';
import { showLocked } from '../common/showLocked';
import { ItemBox } from '../item/item/ItemBox';
import { buyBargains } from './buyBargains';

/**
 * `shown` is the stage on display, and BargainProxy keeps the same number in `idx`, so the screen
 * comes back to it when it opens again. switchBy() changes both and lets showStage() redraw
 * everything that depends on the stage. onStart() and onQuick() go through the conditions for an
 * attempt or a quick clear, tell the player about the first one that isn't met, and otherwise send
 * a request or open a dialog. Replies and notices come back through `reactions`, which redraw the
 * stage or open the next screen.
 */
const ONE_KEY = 'BargainOneKey';
const TIP = 'UnlockTip-BargainAuto';
/** How many locked stages the player can look at. */
const AHEAD = 2;
const FADE = 175;
const DRAG = 100;
const BEFORE_QUESTION = 200;

/** Pictures of the grades for bargaining stages, from C to SS. */
const ranks = [
  'ui/guildNoctivagant/commerce_c.png',
  'ui/guildNoctivagant/commerce_b.png',
  'ui/guildNoctivagant/commerce_a.png',
  'ui/guildNoctivagant/commerce_s.png',
  'ui/guildNoctivagant/commerce_ss.png',
];

/** Previews of rewards don't show exact counts. The counts 1 to 4 stand for "few", "some", "many" and "by chance". */
const amounts: Record<number, string> = { 1: Lang.p893, 2: Lang.p894, 3: Lang.p895, 4: Lang.w213 };

const lockText = (fnId: eFnId) => FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.desc ?? '';
const countsHeld = () => ItemUtils.getResItemNum(eItem.BargainNum);

export class BargainMainView extends BaseMediator<BargainMainViewUI> {
  static override readonly NAME = 'BargainMainView';
  static override readonly fnId = eFnId.Bargain;
  override readonly layout = BargainMainViewUI;

  protected override _isEventSwitch = true;
  private readonly unlockTip = new UnlockTip();
  private shown = 1;
  /**
   * True for the 350 ms in which one stage fades out and the next one in. Switching, starting and
   * quick clear are ignored during that time, since `shown` has already changed while the old
   * stage may still be visible.
   */
  private isSwitching = false;
  /**
   * Horizontal position where the finger went down, or null if there is no press to measure a
   * swipe from.
   */
  private pressedAt: number | null = null;

  override onInitUI() {
    const { view } = this;
    view.viewRes1.dataSource = eItem.DIAMONDS;
    view.viewRes2.dataSource = eItem.BargainNum;
    view.imgVipUnlock.visible = view.imgAuto.visible = !SdkUtils.hideRecharge;
    view.btnTips.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.Bargain));
    view.btnAdd.on(NodeEvent.Tap, this, buyBargains);
    view.btnLeft.on(NodeEvent.Tap, this, () => this.switchBy(-1));
    view.btnRight.on(NodeEvent.Tap, this, () => this.switchBy(1));
    view.btnQuick.on(NodeEvent.Tap, this, this.onQuick);
    view.btnStart.on(NodeEvent.Tap, this, this.onStart);
    view.imgNew.on(NodeEvent.Tap, this, this.showLatest);
    view.cbAuto.on(NodeEvent.Tap, this, this.onAuto);
    view.on(NodeEvent.Down, this, (event: PointerEvent) => {
      this.pressedAt = stagePoint(event).x;
    });
    view.on(NodeEvent.Up, this, this.onRelease);
    UIHelper.addVipUnlockItem(view.boxUnlock, eFnId.bargainAuto);
    view.cbAuto.addChild(this.unlockTip).pos(view.cbAuto.width / 2 - 145, -65);
    view.lblVip.text = lockText(eFnId.bargainAuto);
    view.lblVip.color = OpenMgr.checkOpenId(eFnId.bargainAuto) ? '#57a74f' : '#ea4d49';
    view.lblReward.text = Lang.w112;
    const running = BargainProxy.re.getCurStage();
    // Continues a bargaining stage that the player has started but not finished. If the request fails, this screen
    // stays open.
    if (running > 0) BargainProxy.re.send3603(running);
    // Draws the first stage without a fade. This happens even if a running attempt is being
    // continued, so the screen isn't empty while the request is on its way.
    this.switchBy(0);
  }

  override onClose() {
    // The box may be in the middle of a fade, whose callback would redraw a closed screen.
    Tween.clearAll(this.view.box);
    super.onClose();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid64, this.view.btnStart);
  }

  // ---- choosing a stage

  private get lastToSee() {
    const { re } = BargainProxy;
    // With 5 stages unlocked out of 40, the player can look as far as stage 7. With 39 unlocked,
    // the total limits it to 40 and not 41.
    return Math.min(re.getLevelList().length + AHEAD, re.getLevelTotalCount());
  }

  private get row() {
    return BargainRefMgr.it.getStage(this.shown);
  }

  /**
   * Step 0 redraws the remembered stage at once; 1 and -1 move to a neighbour with a fade.
   */
  private switchBy(step: number) {
    if (this.isSwitching) return;
    const { re } = BargainProxy;
    if (step === 0) {
      // Falls back to the latest unlocked stage if none is remembered. showLatest() clears `idx`
      // to get this effect.
      re.idx ??= re.getLevelList().length;
      this.shown = re.idx;
      return this.showStage();
    }
    // The clamp matters for calls that don't check the end themselves, such as the notice about an
    // unlocked stage. At stage 7 with 7 as the last one, a step of 1 stays at 7.
    this.shown = re.idx = MathUtil.clamp(this.shown + step, 1, this.lastToSee);
    this.isSwitching = true;
    const { box } = this.view;
    // Runs when the box is fully transparent, so the player doesn't see the contents change.
    const comeBack = () => {
      this.showStage();
      Tween.to(box, { alpha: 1 }, FADE);
    };
    Tween.to(box, { alpha: 0 }, FADE, { complete: comeBack });
    // Covers both fades, 2 * 175 = 350 ms.
    timer.once(2 * FADE, this, () => {
      this.isSwitching = false;
    });
  }

  /** Returns to the latest stage that the player has unlocked. */
  private showLatest() {
    BargainProxy.re.idx = undefined;
    this.switchBy(0);
  }

  /** Shows the next or previous stage if the player has swiped sideways. */
  private onRelease(event: PointerEvent) {
    if (this.pressedAt === null) return;
    const way = stagePoint(event).x - this.pressedAt;
    // A press at 400 and a release at 250 give -150, a swipe to the left, which leads to the next
    // stage. A distance of exactly 100 is still too short.
    const step = way > 0 ? -1 : 1;
    const isAtEnd = this.shown === (step > 0 ? this.lastToSee : 1);
    if (Math.abs(way) <= DRAG || isAtEnd) return;
    // A swipe can end on a button. Without this, the same release could also count as a tap on it.
    cancelTap(event.pointerId);
    this.switchBy(step);
    // Another release without a new press is then ignored.
    this.pressedAt = null;
  }

  // ---- showing a stage

  private showStage() {
    const { view, shown, row } = this;
    const { re } = BargainProxy;
    view.btnLeft.visible = shown > 1;
    view.btnRight.visible = shown < this.lastToSee;
    view.imgNew.visible = shown !== re.getLevelList().length;
    // The arrows depend on the number alone and are already set. The rest needs the table row.
    if (!row) return;
    view.lblLv.text = row.name;
    view.lblDesc.text = row.desc;
    view.img.skin = `ui/bargain/${row.bg2}.png`;
    const star = re.getLevelStar(shown);
    // Grades count from 1, so grade 1 takes the first picture, C, and grade 5 the last, SS. Grade
    // 0 finds no picture, and lblRank appears instead.
    view.imgRank.skin = ranks[star - 1] ?? '';
    view.lblRank.visible = star <= 0;
    this.showRewards(row.previewReward);
    view.lbPower.text = view.lblPower.text = MathUtil.brief(row.recommendPower);
    view.labFight.text = MathUtil.brief(FightUtil.getTotalTalentPower());
    view.labFight.color = view.lblPower.color = JudgeColor(this.isStrongEnough);
    view.cbAuto.selected = CommonProxy.re.getJson(ONE_KEY, false);
    this.showButtons();
    this.showUnlockTip();
  }

  private showRewards(text: string) {
    const { listReward } = this.view;
    const items = ItemUtils.design2itemList(text);
    listReward.itemRender = ItemBox;
    listReward.renderHandler = (cell: ItemBox, index: number) => {
      const item = items[index];
      cell.setData(item);
      // A count outside 1 to 4 has no word in the table and stays a number.
      if (amounts[item.count]) cell.setCustomCountStr(amounts[item.count]);
      cell.showCount();
    };
    listReward.array = items;
    GameUtil.setListItemMiddle(listReward, items.length);
  }

  private get isStrongEnough() {
    // Power equal to the recommended value is enough. Without a table row the answer is false.
    return !!this.row && FightUtil.getTotalTalentPower() >= this.row.recommendPower;
  }

  private get canPassAtOnce() {
    return this.isStrongEnough && OpenMgr.checkOpenId(eFnId.bargainAuto);
  }

  /**
   * True if the player looks at the last stage and has its best grade. The start button then offers the rewards of this
   * stage without playing it again.
   */
  private get isDoneForGood() {
    const { re } = BargainProxy;
    return this.shown === re.getLevelTotalCount() && re.getLevelStar(this.shown) >= BargainStar.SS;
  }

  private showButtons() {
    const { view, shown } = this;
    const { re } = BargainProxy;
    const level = re.getLevel(shown);
    // Gray changes the look, but a tap still reaches onStart(), which explains why the stage can't
    // be started.
    view.btnStart.gray = !level;
    // The same getter decides about the look here and about the action in onQuick(), so the two
    // can't disagree.
    view.btnQuick.gray = !!this.sweepHurdle;
    // The button clears the stage before the one on display, so the mark belongs to `shown - 1`:
    // stage 6 on display has it if stage 5 is the result of findLast5starStage().
    view.imgRP.visible = !view.btnQuick.gray && shown > 1 && re.findLast5starStage() === shown - 1;
    // The check of `level` is needed because two undefined values would be equal, and a locked
    // stage would then get the mark.
    view.imgRP1.visible = !!level && re.canStartLastBargainVo() === level;
    this.showStartLabel();
  }

  private showStartLabel() {
    const { btnStart, cbAuto } = this.view;
    const usual = cbAuto.selected && this.canPassAtOnce ? Lang.w258 : Lang.w163;
    // A tick alone doesn't change the label: the player must also be strong enough and have the
    // function unlocked. Otherwise the tap starts a normal attempt.
    btnStart.label = this.isDoneForGood ? Lang.w162 : usual;
  }

  private showUnlockTip() {
    showLocked(this.view.cbAuto, !this.canPassAtOnce);
    if (this.canPassAtOnce) this.unlockTip.show(TIP);
  }

  private onAuto(event: PointerEvent) {
    const { cbAuto } = this.view;
    // Ticking is refused if the function is locked, and checkTipsOpen() gets the tap to show why.
    // If the player is just too weak, the tick stays and takes effect at stages for which they are
    // strong enough.
    if (cbAuto.selected && !this.canPassAtOnce && !OpenMgr.checkTipsOpen(eFnId.bargainAuto, event))
      cbAuto.selected = false;
    if (this.canPassAtOnce) this.unlockTip.hide(TIP);
    this.showStartLabel();
    // showStage() reads this back at each redraw, so an unsaved change would be lost when the
    // player switches stages.
    CommonProxy.re.sendPlayerAppendInfoSave(ONE_KEY, JSON.stringify(cbAuto.selected), true);
  }

  // ---- starting an attempt

  private onStart(event: PointerEvent) {
    const { shown, row } = this;
    const { re } = BargainProxy;
    if (this.isSwitching) return;
    // Clears the displayed stage itself, unlike the quick-clear button, which takes the one
    // before. Without any counts left, the tap offers to buy some.
    if (this.isDoneForGood) return countsHeld() ? this.openSweep(shown) : buyBargains(event);
    if (!row) return;
    // The stage before needs at least grade S. A stage whose predecessor isn't in the table, such
    // as the first one, passes this check.
    if (BargainRefMgr.it.getStage(row.preStageRefId) && re.getLevelStar(row.preStageRefId) < BargainStar.S)
      return UIHelper.showTips(Lang.p860);
    if (!re.getLevel(shown)) return UIHelper.showTips(Lang.p861);
    // Comes after the checks of the stage, so the player isn't asked to buy counts for a stage
    // that they can't start anyway.
    if (!countsHeld()) return buyBargains(event);
    if (this.canPassAtOnce && this.view.cbAuto.selected) {
      re.send3609(shown);
    } else if (this.isStrongEnough) {
      this.begin(shown);
    } else {
      BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(event.target));
      // Up to two questions follow each other: first about free places in the team, then 200 ms
      // later about the low power. The stage number is passed along, so the attempt is for the
      // stage that was tapped.
      this.askForAll(() => timer.once(BEFORE_QUESTION, this, this.askForPower, [shown]));
    }
  }

  private begin(stage: number) {
    BargainProxy.re.send3603(stage);
  }

  /** If the battle team has room for more talents (staff members), asks the player whether to start without them. */
  private askForAll(goOn: () => void) {
    // An unknown player level gives 0 places, and then the question is left out.
    const places = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxTalentNum ?? 0;
    const { re } = TalentProxy;
    const hasRoom = places > 0 && re.getTypeTalentInfoVOs1(true).length < places;
    // With 5 places and 4 talents in the team, the question appears if the other list isn't empty.
    // If there is nobody to add, it goes straight on.
    if (hasRoom && re.getTypeTalentInfoVOs1(false).length) UIHelper.showConfirmView(Lang.p862, goOn);
    else goOn();
  }

  private askForPower(stage: number) {
    // Checks the power again, because it may have changed since the tap.
    if (this.isStrongEnough) this.begin(stage);
    else UIHelper.showConfirmView(Lang.p863, () => this.begin(stage));
  }

  // ---- quick clear: rewards without playing

  private onQuick(event: PointerEvent) {
    if (this.isSwitching) return;
    const { sweepHurdle } = this;
    if (sweepHurdle) return sweepHurdle(event);
    // Quick clear repeats the stage before the one on display, and sweepHurdle has checked that
    // same stage.
    const stage = this.shown - 1;
    if (this.isStrongEnough) UIHelper.showConfirmView(Lang.w161, () => this.openSweep(stage));
    else this.openSweep(stage);
  }

  private openSweep(stage: number) {
    ViewMgr.it.pushByName('BargainQuickDialog', [countsHeld(), stage]);
  }

  /**
   * Returns the action of the quick-clear button (扫荡) if the stage can't be cleared that way, such as showing the
   * reason. Otherwise returns undefined.
   */
  private get sweepHurdle(): ((event: PointerEvent) => void) | undefined {
    // The first hurdle in this order wins, so the player hears about one reason at a time.
    const { re } = BargainProxy;
    const stage = this.shown - 1;
    const tell = (text: string) => () => UIHelper.showTips(text);
    // Stage 1 has none before it that could be cleared.
    if (stage < 1) return tell(Lang.w159);
    const vip = GameUtil.getConstantRefNumber('AcquisitionQuickNeedVipLevel');
    // Either the unlocked function or a high enough VIP level is sufficient. The negated
    // comparison also counts a level that can't be compared as too low.
    if (!FuncOpenProxy.re.isOpen(eFnId.BargainQuick) && !(GlobalData.player.vipLevel >= vip))
      return tell(lockText(eFnId.BargainQuick));
    if (!re.isLevelOpen(stage)) return tell(Lang.p858);
    // This hurdle has an action instead of a message: the tap leads to buying counts. The button
    // is gray in this case too.
    if (!countsHeld()) return buyBargains;
    // Quick clear needs the best grade, SS, while starting the next stage needs just S.
    return re.getLevelStar(stage) >= BargainStar.SS ? undefined : tell(Lang.p859);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.BargainFastFinish]: (reply) => ViewMgr.it.pushByName('BargainFastRewardView', [reply]),
    [CmdCode.BargainIntoStage]: () => {
      // Reached both for a new attempt and for one continued by onInitUI. The battle screen reads
      // the stage from the proxy, so it gets no arguments.
      this.destroy();
      ViewMgr.it.pushByName('BargainBattleView');
    },
    [CmdCode.BargainOneKeyPass]: (reply) => {
      ViewMgr.it.pushByName('BargainFinishDialog', [reply]);
      // Redraws the stage behind the dialog, as its grade and the buttons may have changed.
      this.switchBy(0);
    },
    [CmdCode.BargainFinish]: () => this.switchBy(0),
    // Moves one stage forward from the one on display, with the usual fade.
    [NotifyName.BargainUnlock]: () => this.switchBy(1),
    ...onAny([CmdCode.ItemBc, CmdCode.VipBuyModuleChallengeCount], () => this.showButtons()),
    // The checkbox may have become usable while the screen was open.
    [CmdCode.FuncOpenBc]: () => this.showUnlockTip(),
  };
}
