/**
 * Three buttons on the map of the story: for the walking speed, for automatic walking, and for automatic play (超级加速).
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eMonthCardType } from '../../../core/defs/eMonthCardType';
import { MainlineAutoFightState } from '../../../core/defs/MainlineAutoFightState';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { meansToPay } from '../../../core/util/meansToPay';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { MainlineMapViewUI } from '../../../gen/ui/ui/mainline/MainlineMapViewUI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ActivityProxy } from '../../../model/activity/ActivityProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { VipProxy } from '../../../model/vip/VipProxy';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { UnlockTip } from '../common/item/UnlockTip';
import { autoFightLooks } from './MainLineAutoView';

const { mainlineSpeed2, mainlineSpeed3, mainlineAutoForward, mainlineAutoFight } = eFnId;
/** Feature that unlocks each speed. The first speed is always unlocked. */
const SPEEDS = [0, mainlineSpeed2, mainlineSpeed3];
/**
 * Vertical position of the buttons without hints and with hints, and how far their background reaches above the
 * buttons.
 */
const [PLAIN, WITH_HINT, MARGIN] = [-66, -96, 22];
const isCardActive = (card: number) => ActivityProxy.re.isMonthCardEnable(card);
const lockText = (fnId: eFnId) => FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.desc;

export class MapSwitches {
  private readonly tips: Record<'speed' | 'auto' | 'fight', UnlockTip>;
  private hints: (Node | undefined)[] = [];

  constructor(private readonly view: MainlineMapViewUI) {
    const { btnSpeed, boxAuto, boxAutoFight, boxBtn } = view;
    boxBtn.visible = !SdkUtils.hideRecharge;
    // `meansToPay` returns false for the second tap of a double tap that began on another control, such as the button
    // of a dialog that has just closed.
    const onTap = (control: Node, turn: (click: PointerEvent) => void) =>
      control.on(NodeEvent.Tap, this, (click: PointerEvent) => meansToPay('question') && turn(click));
    onTap(btnSpeed, (click) => this.nextSpeed(click));
    onTap(boxAuto, () => this.switchAuto());
    onTap(boxAutoFight, () => this.switchAutoFight());
    const hang = (control: Node) => control.addChild(new UnlockTip()).pos(control.width / 2 - 90, -65);
    this.tips = { speed: hang(btnSpeed), auto: hang(boxAuto), fight: hang(boxAutoFight) };
  }

  // ---- walking speed

  private nextSpeed(click: PointerEvent) {
    this.setSpeed((UserLocalStore.getMainlineWalkSpeedIndex() + 1) % SPEEDS.length, click);
  }

  private setSpeed(index: number, click?: PointerEvent) {
    const fnId = SPEEDS[index];
    if (fnId && !OpenMgr.checkTipsOpen(fnId, click)) {
      if (click && fnId === mainlineSpeed2) VipProxy.re.openVipDialog(fnId, click);
      if (click && fnId === mainlineSpeed3) RechargeProxy.re.openMonthCardDialog([eMonthCardType.gold]);
      return;
    }
    UserLocalStore.setMainlineWalkSpeedIndex(index);
    if (click) this.tips.speed.hide('UnlockTip-MainSpeed');
    this.show();
  }

  /** Sets the highest speed that is unlocked. */
  private setFastest() {
    const closed = SPEEDS.findIndex((fnId) => fnId && !OpenMgr.checkOpenId(fnId));
    this.setSpeed(closed < 0 ? SPEEDS.length - 1 : closed - 1);
  }

  // ---- automatic walking

  get canAutoForward() {
    const cards = GameUtil.getConstantRefNumbers('MAIN_AUTO_FORWARD_MCID');
    return OpenMgr.checkOpenId(mainlineAutoForward) || cards.some(isCardActive);
  }

  private switchAuto() {
    const { autoForward } = GlobalData.player;
    if (!autoForward && !this.canAutoForward) {
      UIHelper.showTips(lockText(mainlineAutoForward));
      return RechargeProxy.re.openMonthCardDialog([eMonthCardType.silver]);
    }
    if (autoForward && MainLineAutoFightMgr.it.autoFight) this.switchAutoFight();
    MainlineProxy.re.requestAutoForward();
    return this.tips.auto.hide('UnlockTip-MainAuto');
  }

  // ---- automatic play

  private get canAutoFight() {
    return OpenMgr.checkOpenId(mainlineAutoFight);
  }

  private switchAutoFight() {
    if (!MainLineAutoFightMgr.it.autoFight && !this.canAutoFight) {
      UIHelper.showTips(lockText(mainlineAutoFight));
      return RechargeProxy.re.openMonthCardDialog([eMonthCardType.life]);
    }
    MainlineProxy.re.changeAutoFight();
    return this.tips.fight.hide('UnlockTip-MainFight');
  }

  onAutoFight() {
    this.show();
    if (!MainLineAutoFightMgr.it.autoFight || GlobalData.player.autoForward) return;
    this.switchAuto();
    this.setFastest();
  }

  // ---- button states and hints

  show() {
    const { view } = this;
    // `checkOpen` returns a text if the current speed is locked. This can happen after a monthly card has ended.
    const fnId = SPEEDS[UserLocalStore.getMainlineWalkSpeedIndex()];
    if (fnId && OpenMgr.checkOpen(fnId)) return this.setFastest();
    const { autoFight, autoState } = MainLineAutoFightMgr.it;
    view.imgSpeed.text = `x${UserLocalStore.getMainlineWalkSpeedIndex() + 1}`;
    light(GlobalData.player.autoForward, view.imgAutoUp, view.imgAutoMid, view.lbAuto, 'automatic');
    light(autoFight, view.imgAutoFightUp, view.imgAutoFightMid, view.lbAutoFight, 'speedup');
    const story = MainlineProxy.re;
    // On the map, automatic play also needs automatic walking.
    view.imgAutoFightTips.visible = autoFight && GlobalData.player.autoForward && view.boxProgress.visible;
    view.lblAutoFightTips.text =
      autoState === MainlineAutoFightState.OnGoing
        ? StringUtil.format(Lang.c46, story.getCurrentChapterId(), story.getCurrentLevelId())
        : autoFightLooks[autoState][1];
  }

  /** Shows how to unlock the locked buttons, and a speech bubble at a newly unlocked one. */
  showUnlocks() {
    const { btnSpeed, boxAuto, boxAutoFight, boxBtn, imgGround } = this.view;
    if (!boxBtn.visible) return;
    for (const hint of this.hints) hint?.destroy();
    const isOpen = (fnId: eFnId) => OpenMgr.checkOpenId(fnId);
    const { silver, gold, life } = eMonthCardType;
    const card = (node: Node, kind: eMonthCardType, text: string) => UIHelper.addMonthCardUnlockItem(node, kind, text);
    const speedHint = () =>
      isOpen(mainlineSpeed2)
        ? card(btnSpeed, gold, Lang.p1004)
        : UIHelper.addVipUnlockItem(btnSpeed, mainlineSpeed2, Lang.p1003);
    this.hints = [
      isOpen(mainlineSpeed2) && isOpen(mainlineSpeed3) ? undefined : speedHint(),
      isOpen(mainlineAutoForward) ? undefined : card(boxAuto, silver, Lang.p940),
      isOpen(mainlineAutoFight) ? undefined : card(boxAutoFight, life, Lang.p940),
    ];
    boxBtn.top = this.hints.some((hint) => hint?.visible) ? WITH_HINT : PLAIN;
    imgGround.top = boxBtn.top - MARGIN;
    this.showBubble([
      ['speed', 'UnlockTip-MainSpeed', isOpen(mainlineSpeed2)],
      ['auto', 'UnlockTip-MainAuto', GlobalData.player.autoForward || this.canAutoForward],
      ['fight', 'UnlockTip-MainFight', MainLineAutoFightMgr.it.autoFight || this.canAutoFight],
    ]);
  }

  /**
   * Shows the bubble of the first unlocked button that the player has never used. Several bubbles would cover each
   * other.
   */
  private showBubble(switches: readonly [name: keyof MapSwitches['tips'], key: string, isOpen: boolean][]) {
    let isShown = false;
    for (const [name, key, isOpen] of switches) {
      const tip = this.tips[name];
      tip.visible = false;
      if (isOpen && !isShown) tip.show(key);
      isShown ||= tip.visible;
    }
  }
}

function light(isOn: boolean, up: Image, mid: Image, label: Label, icon: string) {
  up.skin = `ui/common/com_btn_circular_0${isOn ? 2 : 5}.png`;
  mid.skin = `ui/system/icon/icon_${icon}_0${isOn ? 2 : 1}.png`;
  label.color = isOn ? '#5a2a12' : '#5a3a22';
}
