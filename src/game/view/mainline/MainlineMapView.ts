/**
 * Screen where the player walks through a stage of the story. Each step costs coins and leads to a story event; the
 * last one is a boss.
 */
import { MonthlyCardRefMgr } from '../../../core/config/MonthlyCardRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eItem } from '../../../core/defs/eItem';
import { eMonthCardType } from '../../../core/defs/eMonthCardType';
import { eSysType } from '../../../core/defs/eSysType';
import { Global } from '../../../core/defs/Global';
import { MainlineAutoFightState } from '../../../core/defs/MainlineAutoFightState';
import { MainlineEventType } from '../../../core/defs/MainlineEventType';
import { MainlineLevelType } from '../../../core/defs/MainlineLevelType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import {
  type Callback,
  Image,
  type Node,
  NodeEvent,
  type PointerEvent,
  runCallback,
  Tween,
  timer,
} from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { MainlineMapViewUI } from '../../../gen/ui/ui/mainline/MainlineMapViewUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ActivityProxy } from '../../../model/activity/ActivityProxy';
import { changeOf } from '../../../model/activity/monthCardEffects';
import { FightProxy } from '../../../model/fight/FightProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { type StageRef, StageRefMgr } from '../../../model/mainline/config/StageRefMgr';
import { stepIdsOf } from '../../../model/mainline/config/stepIds';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { MainlineEventHandler } from '../../../model/mainline/MainlineEventHandler';
import { MainlineProxy, tellGains } from '../../../model/mainline/MainlineProxy';
import { nextStepPrice } from '../../../model/mainline/nextStepPrice';
import { GlobalData } from '../../../model/player/GlobalData';
import { FightUtil } from '../../../model/talent/FightUtil';
import { calculateTogether } from '../../../model/talent/strengthOf';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { ItemCountChangedFlyItem } from '../common/item/ItemCountChangedFlyItem';
import { headOf } from './item/MainlineEnemyView';
import type { OpenTradeLineItem } from './item/OpenTradeLineItem';
import { MapSwitches } from './MapSwitches';

/**
 * Names of the five price ranges for a step in the story, the highest price first. A step costs less if the player's
 * talents (staff members) are stronger.
 */
const BANDS = [Lang.Lang.j18, Lang.Lang.j19, Lang.Lang.j20, Lang.Lang.j21, Lang.Lang.j22];
/**
 * Horizontal positions of the marker that shows how expensive the next step is, one for each price range in `BANDS`.
 */
const MARKS = [579, 470, 360, 249, 139];
const GAUGE = 500;
const EVENT_FRAMES = 5;
const GO_PAUSE = 1000;
const BREATH = 400;
const STEP_MARK = 'ui/mainline/map/jqpt_jd_03.png';
const MONTH_CARDS = 'MainlineMonthCardDialog';
/** Position of the glow around the button for monthly cards. */
const GLOW = { x: -15, y: -50 };
const SECOND_HINT = 500;
/**
 * Times in milliseconds for the counter of celebration points (庆典值): it slides in after `delay`, moves for `ms`, and
 * slides out after `stay`.
 */
const SLIDE = { delay: 100, ms: 200, stay: 2500 };

export class MainlineMapView extends BaseMediator<MainlineMapViewUI> {
  static override readonly NAME = 'MainlineMapView';
  override readonly layout = MainlineMapViewUI;

  private config: StageRef | undefined;
  private curStep = 0;
  private isForwarding = false;
  /** True if automatic walking waits until this screen is in front again. */
  private isPaused = false;
  private stepPrice = 0;
  /** Price of the last step. `showCardHints` uses it once, to show how much a monthly card would have saved. */
  private paidPrice = 0;
  private closed = false;
  /** Id of the stage whose boss has just been beaten, until `endLevel` runs. Otherwise 0. */
  private endingStage = 0;
  private click: PointerEvent | undefined;
  private switches!: MapSwitches;

  override onInitUI() {
    const { view } = this;
    const { boxTitle, boxRes, boxProgress, imgAutoFightTips, boxForward, btnGO, btnTips, btnBuyBuff } = view;
    this.fitItemsTopHeight = [boxTitle, boxRes, boxProgress, imgAutoFightTips];
    boxProgress.visible = imgAutoFightTips.visible = view.boxBoss.visible = false;
    view.viewMoney.dataSource = eItem.DOLLAR;
    view.viewCoin.dataSource = eItem.GOLD;
    // All of `boxForward` reacts to taps: the button for the next step, and the price beside the button.
    boxForward.on(NodeEvent.Tap, this, this.handleGO);
    btnGO.on(NodeEvent.Tap, this, this.onGO);
    btnTips.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.mainline));
    opens(btnBuyBuff, MONTH_CARDS);
    void EffectHelper.putAtlasEffect('dress/getNewClothes', btnBuyBuff, GLOW.x, GLOW.y, 1, 'lighter');
    this.switches = new MapSwitches(view);
    this.breathe();
    EventCenter.ED.on(NotifyName.ITEM_COUNT_CHANGED, this, this.flyItems);
    EventCenter.ED.on(NotifyName.FIGHT_ATTR_CHANGE, this, this.showPower);
    EventCenter.ED.on(NotifyName.MAINLINE_GET_FORWARD_COST, this, (ask: Callback) => runCallback(ask, this.stepPrice));
    MainLineAutoFightMgr.it.inMainLineView = true;
    this.refresh();
    MainlineProxy.re.requestSceneInfo();
    ActivityProxy.re.sendMonthlyCardInfo();
  }

  override collectGuideNode() {
    const { btnGuide, boxForwardCost, boxCost, boxPower } = this.view;
    this.setGuideUI(CGuideUid.uid59, btnGuide);
    this.setGuideUI(CGuideUid.uid60, boxForwardCost);
    this.setGuideUI(CGuideUid.uid61, boxCost);
    this.setGuideUI(CGuideUid.uid62, boxPower);
  }

  /** Lets the picture on the button for the next step grow and shrink, so that the player notices it. */
  private breathe() {
    const { imgForward } = this.view;
    Tween.to(imgForward, { scaleX: 0.9, scaleY: 0.9 }, BREATH, { repeat: true, yoyo: true });
  }

  canSkipEventShow() {
    return this.switches.canAutoForward;
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.MainGetCurrentStage]: () => this.refresh(),
    [CmdCode.MainChangeAutoForward]: () => {
      this.switches.show();
      this.goOnAlone();
    },
    [CmdCode.MainForward]: () => this.onForward(),
    ...onAny([CmdCode.MonthlyCardBc, CmdCode.MonthlyCardInfo], () => this.onCards()),
    [CmdCode.FuncOpenBc]: () => this.switches.showUnlocks(),
    [NotifyName.MAINLINE_AUTO_FIGHT]: () => this.onAutoFight(),
    [NotifyName.MAINLINE_AUTO_FIGHT_UPDATE_STATE]: () => this.switches.show(),
    // Continues automatic walking if the player returns to this map from the chapter screen.
    [NotifyName.MAINLINE_START_LEVEL]: () => this.resume(),
  };

  private onAutoFight() {
    this.switches.onAutoFight();
    if (MainLineAutoFightMgr.it.autoFight) this.goOnAlone();
  }

  private onCards() {
    RPMgr.setIcon(ActivityProxy.re.hasStoryReward(), this.view.btnBuyBuff);
    this.showPrice();
    this.switches.show();
    this.switches.showUnlocks();
  }

  // ---- current stage and automatic walking

  private get stepCount() {
    return this.config ? stepIdsOf(this.config).length : 0;
  }

  private get isAtEnd() {
    return this.curStep >= this.stepCount;
  }

  private refresh() {
    const story = MainlineProxy.re;
    const stage = story.getCurrentChapterRef();
    // Keeps the passed stage on the map until `endLevel` runs.
    if (this.endingStage) return;
    if (stage?.type !== MainlineLevelType.Normal) return this.destroy();
    // The boss has been beaten although the request failed. The next stage begins on the chapter screen.
    if (this.config && (stage !== this.config || story.isAllFinished())) return this.destroy();
    if (this.isForwarding && stage === this.config) return;
    this.config = stage;
    this.curStep = story.getCurrentLevelStep();
    this.view.txtTitle.text = `${stage.chapterRefId}-${stage.levelId} ${stage.name}`;
    const { viewCoin, viewMap } = this.view;
    const target = GameUtil.localToGlobal(viewCoin, viewCoin.width / 2, viewCoin.height / 2);
    viewMap.setFlyTargetPosition(target.x, target.y);
    viewMap.init();
    this.isForwarding = false;
    const power = calculateTogether(() => {
      this.showAll();
      return FightUtil.getTotalTalentPower();
    });
    this.setMusic(eBackgroundMusic.MainlineMap);
    if (power !== story.getLastPower()) story.setLastPower(power);
    timer.frameOnce(1, this, this.goOnAlone);
    timer.frameOnce(EVENT_FRAMES, this, this.showWaiting);
  }

  private showAll() {
    const { view, isAtEnd } = this;
    view.boxCost.visible = true;
    view.boxBoss.visible = false;
    view.boxProgress.visible = !isAtEnd;
    view.btnBuyBuff.visible = !isAtEnd && !SdkUtils.hideRecharge;
    RPMgr.setIcon(ActivityProxy.re.hasStoryReward(), view.btnBuyBuff);
    this.showPower();
    this.showProgress();
    this.switches.show();
    this.switches.showUnlocks();
  }

  private showWaiting() {
    if (!this.isForwarding && MainlineProxy.re.getCurrentEvent()) this.showEvent();
  }

  /** Takes the next step or fights the boss if automatic walking is on. */
  private goOnAlone() {
    const { autoFight, canAutoFight } = MainLineAutoFightMgr.it;
    if (!this.mayGoOnAlone() || (autoFight && !canAutoFight)) return;
    if (this.view.boxBoss.visible) this.startEvent();
    else this.handleGO();
  }

  /**
   * Returns true if the next step needs no tap. Automatic walking (`autoForward`) pauses while another screen is in
   * front, unless the whole story plays itself (`autoFight`).
   */
  private mayGoOnAlone() {
    const { autoForward } = GlobalData.player;
    this.isPaused = autoForward && !MainLineAutoFightMgr.it.autoFight && ViewMgr.it.getTop() !== this;
    return autoForward && !this.isPaused;
  }

  override onFront() {
    super.onFront();
    this.resume();
  }

  private resume() {
    if (this.isPaused) this.goOnAlone();
  }

  /** Takes the next step for automatic play. */
  static walkOn() {
    (ViewMgr.it.getMediator(MainlineMapView.NAME) as MainlineMapView | undefined)?.handleGO();
  }

  // ---- walking

  handleGO(click: PointerEvent | undefined = this.click) {
    if (this.closed || this.isForwarding || !this.config) return;
    this.click = click;
    if (this.isAtEnd) return this.showEvent();
    const price = `1_${eItem.DOLLAR}_${this.stepPrice}`;
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(price, click)) {
      // `checkAndShowConsumeEnoughWithLog` also returns false for the second tap of a double tap. If the player has
      // enough coins, this is the reason: ignore the tap.
      if (ItemUtils.isCostEnough(price)) return;
      ItemUtils.moneyNotEnough();
      const auto = MainLineAutoFightMgr.it;
      if (auto.autoFight && auto.autoState === MainlineAutoFightState.OnGoing)
        auto.autoState = MainlineAutoFightState.MoneyNotEnough;
      return;
    }
    if (MainlineProxy.re.getCurrentEvent()) return this.showEvent();
    this.paidPrice = this.stepPrice;
    MainlineProxy.re.checkShowForwardCostTips(nextStepPrice()?.band ?? 0, () => {
      this.isForwarding = true;
      this.view.viewMap.forward(() => this.pay());
    });
  }

  private async pay() {
    if (this.closed) return;
    const auto = MainLineAutoFightMgr.it;
    if (auto.autoFight && !auto.isGuide) auto.autoState = MainlineAutoFightState.OnGoing;
    try {
      await MainlineProxy.re.requestForward();
    } catch {
      // The character goes back to the current step, and the player can tap the button again.
      this.isForwarding = false;
      if (this.closed) return;
      this.view.viewMap.stand();
      void auto.onRefused();
    }
  }

  private onForward() {
    if (this.closed || !this.isForwarding) return;
    this.curStep = MainlineProxy.re.getCurrentLevelStep();
    this.showPrice();
    this.showProgress();
    if (MainlineProxy.re.getCurrentEvent()) return this.view.viewMap.beforeEvent(() => this.showEvent());
    if (this.isAtEnd) return this.onFinished();
    UIHelper.showTips(Lang.p561);
    this.isForwarding = false;
    return undefined;
  }

  // ---- story events

  private showEvent() {
    if (this.closed) return;
    if (this.isAtEnd) this.showBoss();
    else this.startEvent();
  }

  private showBoss() {
    const { view } = this;
    const event = MainlineProxy.re.getCurrentEvent();
    if (event?.eventType !== MainlineEventType.BOSS || view.boxBoss.visible || !this.config) return;
    this.isForwarding = false;
    view.boxCost.visible = view.boxProgress.visible = view.imgAutoFightTips.visible = false;
    view.boxBoss.visible = true;
    const enemy = StageRefMgr.it.getStepRefById(this.config.stageRefId, this.curStep)?.enemy ?? '';
    view.viewEnemy.setData(enemy);
    view.txtTargetPower.text = MathUtil.brief(FightUtil.getEnemyPower(Number(enemy)));
    this.showPower();
    if (this.mayGoOnAlone()) this.startEvent();
  }

  private onGO(click: PointerEvent) {
    const { btnGO } = this.view;
    this.click = click;
    this.startEvent();
    btnGO.disabled = true;
    timer.once(GO_PAUSE, btnGO, () => {
      btnGO.disabled = false;
    });
  }

  private isInEvent = false;

  /** Starts the story event at the current step, unless it has already started. */
  private startEvent() {
    if (this.isInEvent || this.endingStage || !MainlineProxy.re.getCurrentEvent()) return;
    this.isInEvent = this.isForwarding = true;
    this.bindClick();
    MainlineEventHandler.start((success = true, rewards: readonly ItemVO[] = []) => this.onFinished(success, rewards));
  }

  private bindClick() {
    const target = this.click?.target;
    if (!target) return;
    const { it } = BeMgr;
    for (const code of [
      CmdCode.MainBossBattle,
      CmdCode.MainClothingBattle,
      CmdCode.MainOptSelect,
      CmdCode.MainTalentSelect,
    ])
      it.bindCode(target, code);
    for (const name of ['CommonAlertDialog', 'DressMainView', 'MainlineDecisionView', 'MainlineDispatchPersonView'])
      it.bindView(name, BeTransVO.create(target));
  }

  private onFinished(success = true, rewards: readonly ItemVO[] = []) {
    // At logout, the battle closes before the map, and must not continue the story.
    if (!Global.isLogin) return undefined;
    this.isInEvent = false;
    const { view, isAtEnd } = this;
    if (success && isAtEnd) this.endingStage = this.config?.stageRefId ?? 0;
    if (this.closed) return this.endLevel();
    if (!success) {
      this.isForwarding = false;
      return undefined;
    }
    MainlineProxy.re.clearCurrentEvent();
    if (isAtEnd) {
      view.boxCost.visible = true;
      view.boxBoss.visible = false;
    }
    return view.viewMap.afterEvent(() => {
      if (this.closed) return;
      this.isForwarding = false;
      tellGains(rewards);
      if (this.endingStage) this.endLevel();
      else if (this.mayGoOnAlone()) this.handleGO();
    });
  }

  /** Shows the last story scene and the rewards of a passed stage, even if the player has already closed the map. */
  private endLevel() {
    const stage = this.endingStage;
    this.endingStage = 0;
    if (stage) MainlineProxy.re.checkShowEndDialog(stage);
  }

  // ---- power, price and progress

  private readonly showPower = () => calculateTogether(() => this.drawPower());

  private drawPower() {
    const { view } = this;
    const power = FightUtil.getTotalTalentPower();
    const enemy = this.config && StageRefMgr.it.getStepRefById(this.config.stageRefId, this.stepCount)?.enemy;
    view.lbMyPower.text = view.txtMyPower1.text = MathUtil.brief(power);
    view.txtMyPower1.color = enemy && FightUtil.getEnemyPower(Number(enemy)) > power ? '#d8352a' : '#1b7a33';
    this.showPrice();
  }

  private showPrice() {
    const next = nextStepPrice();
    if (!next) return;
    const { view } = this;
    const { price, band } = next;
    this.stepPrice = price;
    view.txtForwardCost.text = MathUtil.brief(price);
    for (const [index, label] of BANDS.entries())
      view.boxCost
        .findByName<OpenTradeLineItem>(`cost${index}`)
        ?.setData(label, index === band, index >= band, index > 0);
    Tween.clearAll(view.pbPower);
    Tween.to(view.pbPower, { value: (5 - band) / 5 }, GAUGE);
    Tween.clearAll(view.boxPower);
    Tween.to(view.boxPower, { x: MARKS[band] }, GAUGE);
  }

  private showProgress() {
    const { pbProgress, boxProgress, imgBossHead, imgHeadFrame } = this.view;
    const { stepCount, curStep } = this;
    pbProgress.value = stepCount ? curStep / stepCount : 0;
    for (let step = 1; step < stepCount; step++) {
      const name = `step${step}`;
      const mark =
        boxProgress.getChildByName<Image>(name) ?? boxProgress.addChild(Object.assign(new Image(), { name }));
      mark.skin = STEP_MARK;
      mark.anchorX = 0.5;
      mark.anchorY = 1;
      mark.pos(pbProgress.x + (pbProgress.width * step) / stepCount, pbProgress.y + pbProgress.height);
      mark.gray = curStep < step;
    }
    const last = this.config && StageRefMgr.it.getStepRefById(this.config.stageRefId, stepCount);
    const [leader] = (last?.enemy && FightProxy.re.getEnemyList(Number(last.enemy))) || [];
    imgBossHead.visible = imgHeadFrame.visible = !!leader;
    if (leader) imgBossHead.skin = headOf(leader.talentId);
  }

  // ---- animations for gained items

  private flyItems(changes: readonly { itemId: number; value: number }[]) {
    const { viewMoney, viewCoin, viewMarketing } = this.view;
    const targets: Partial<Record<number, Node>> = {
      [eItem.DOLLAR]: viewMoney,
      [eItem.GOLD]: viewCoin,
      [eItem.MARKETING_POINT]: viewMarketing,
    };
    if (changes.some(({ itemId, value }) => itemId === eItem.MARKETING_POINT && value > 0)) this.showMarketing();
    GameUtil.showBatchItemCountFlyEffect(changes, (itemId: number) => {
      const target = targets[itemId];
      return target && GameUtil.localToGlobal(target, target.width / 2, target.height / 2);
    });
    this.showCardHints(changes.find(({ itemId }) => itemId === eItem.GOLD)?.value ?? 0);
  }

  /**
   * Shows how much more silver the player would have got, and how many coins they would have saved, with the monthly
   * cards that they don't own.
   */
  private showCardHints(silver: number) {
    const { btnBuyBuff } = this.view;
    if (!btnBuyBuff.visible) return;
    const from = GameUtil.localToGlobal(btnBuyBuff, btnBuyBuff.width / 2, 0);
    const hint = (card: eMonthCardType, item: eItem, amount: number, delay: number) => {
      const row = ActivityProxy.re.isMonthCardEnable(card) ? null : MonthlyCardRefMgr.it.getMonthlyCardRefById(card);
      const value = row ? Math.floor((amount * Math.abs(changeOf([row], item))) / 10_000) : 0;
      if (value > 0) void new ItemCountChangedFlyItem().flyAndFadeOut(item, value, from, delay);
    };
    hint(eMonthCardType.gold, eItem.GOLD, silver, 0);
    hint(eMonthCardType.silver, eItem.DOLLAR, this.paidPrice, SECOND_HINT);
    this.paidPrice = 0;
  }

  private showMarketing() {
    const { viewMarketing } = this.view;
    const least = GameUtil.getConstantRefNumber('MarketingPointShowTipsValue') || 0;
    if (ItemUtils.getResItemNum(eItem.MARKETING_POINT) < least) return;
    const { delay, ms, stay } = SLIDE;
    Tween.clearAll(viewMarketing);
    viewMarketing.visible = true;
    viewMarketing.left = -viewMarketing.width;
    Tween.to(viewMarketing, { left: 0 }, ms, { delay });
    const complete = () => {
      viewMarketing.visible = false;
    };
    Tween.to(viewMarketing, { left: -viewMarketing.width }, ms, { delay: delay + ms + stay, complete });
  }

  override onVisibleUI(visible: boolean) {
    super.onVisibleUI(visible);
    if (visible) return;
    Tween.clearAll(this.view.viewMarketing);
    this.view.viewMarketing.visible = false;
  }

  // ---- closing

  override onBtnClose(event?: PointerEvent) {
    if (MainLineAutoFightMgr.it.canAutoFight) ViewMgr.it.popByName('MainlineChapterView');
    super.onBtnClose(event);
  }

  override onClose() {
    super.onClose();
    this.closed = true;
    const { viewMap, imgForward, pbPower, boxPower, viewMarketing } = this.view;
    viewMap.dispose();
    for (const node of [imgForward, pbPower, boxPower, viewMarketing]) Tween.clearAll(node);
    MainLineAutoFightMgr.it.inMainLineView = false;
  }

  override finalClose() {
    if (GlobalData.isPlayer) this.endLevel();
  }
}
