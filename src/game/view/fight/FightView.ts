/**
 * Screen that replays a battle from the server's report. In each round, one talent (staff member) of each side strikes
 * the other.
 */
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { FightType } from '../../../core/defs/FightType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameLogic } from '../../../core/util/GameLogic';
import { longToNumber } from '../../../core/util/longToNumber';
import {
  type Image,
  type Label,
  type Node,
  NodeEvent,
  type PointerEvent,
  type ProgressBar,
  Tween,
  timer,
} from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { Utils } from '../../../framework/Utils';
import type { CmdBattleAtkInfo, CmdBattleEffectInfo, CmdBattleReportInfo } from '../../../gen/proto/battle_pb';
import { FightViewUI } from '../../../gen/ui/ui/fight/FightViewUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../mg/effect/EffectParams';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FightWordRefMgr } from '../../../model/fight/config/FightWordRefMgr';
import { FightProxy, type TalentInfo } from '../../../model/fight/FightProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { IdentityUtil } from '../../../model/identity/IdentityUtil';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { SysLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { UnlockTip } from '../common/item/UnlockTip';
import { fightResult } from './fightResult';
import { HurtNum } from './item/HurtNum';
import { PlayerItem } from './item/PlayerItem';

const SKILL = 2;
const SKILL_VIEW = 'FightSkillView';
/** Size of a card in layout pixels, and scale of the cards that aren't in the middle. */
const CARD = { width: 165, height: 325, behind: 0.8 };
/** Durations of animations and pauses, in milliseconds. */
const SLIDE = 300;
const BAR = 500;
const FIRST = 1000;
const LAST = 500;
/** Milliseconds after the start of a battle round: the blows, the end of the speech bubbles, the end of the round. */
const [HIT, SILENCE, END] = [700, 1700, 2500];

/** One side of the battle: its fighters with their cards, and the controls that show the current fighter. */
interface Side {
  fighters: readonly TalentInfo[];
  index: number;
  cards: PlayerItem[];
  panel: Node;
  portrait: Image;
  atk: Label;
  hp: Label;
  bar: ProgressBar;
  counter: Label;
  bubble: Node;
  words: Label;
  /** 1 if the next cards wait on the right of the current card, -1 if they wait on the left. */
  way: 1 | -1;
  /** Horizontal positions of the portrait: before the fighter enters, during the fight, and after a defeat. */
  places: readonly [from: number, at: number, gone: number];
}

export class FightView extends BaseMediator<FightViewUI> {
  static override readonly NAME = 'FightView';
  override readonly layout = FightViewUI;

  private reportIndex = 0;
  private fightRound: CmdBattleReportInfo | null = null;
  private own!: Side;
  private enemy!: Side;
  private hasEnded = false;
  private unlockTip: UnlockTip | null = null;

  private get report() {
    return FightProxy.re.fightReport;
  }

  private get sides() {
    return [this.own, this.enemy];
  }

  override onInitUI() {
    const { boxLock, skipBtn, panelEnemy } = this.view;
    this.fitItemsTopHeight = [panelEnemy];
    skipBtn.on(NodeEvent.Tap, this, this.skip);
    this.offerSkip(true);
    // Moves the speech bubble of the skip button to the left, because the button is at the right edge of the screen.
    this.unlockTip = skipBtn.addChild(new UnlockTip()).pos(skipBtn.width / 2 - 100, -65);
    boxLock.visible = !UIHelper.addVipUnlockItem(skipBtn, eFnId.skipBattle)?.visible;
    this.showUnlock();
    this.begin();
  }

  /** Runs when another battle starts while this screen is still open. Replays that battle. */
  override onReopen() {
    timer.clearAll(this);
    this.begin();
  }

  private begin() {
    const { view } = this;
    ViewMgr.it.popByName('FightLoadingView');
    this.reportIndex = 0;
    this.fightRound = null;
    this.hasEnded = false;
    this.own = this.sideOf(false);
    this.enemy = this.sideOf(true);
    view.playerBox.visible = view.enemyBox.visible = false;
    this.setMusic(eBackgroundMusic.Fight);
    if (!this.report) return;
    for (const side of this.sides) this.lineUp(side);
    // Automatic play skips the replay.
    const isRun = MainLineAutoFightMgr.it.canAutoFight && FightProxy.re.fightType === FightType.mainline;
    if (isRun) timer.frameOnce(1, this, this.end);
    else timer.once(FIRST, this, this.playEntry);
  }

  private sideOf(isEnemy: boolean): Side {
    const { view } = this;
    const common = { index: 0, cards: [] };
    if (isEnemy)
      return {
        ...common,
        fighters: this.report?.enemyLineup?.talent ?? [],
        panel: view.panelEnemy,
        portrait: view.boxEnemyImg,
        atk: view.enemySpeechTxt,
        hp: view.enemyMoraleTxt,
        bar: view.enemyProgressbar,
        counter: view.enemyBattleNumTxt,
        bubble: view.enemyBox,
        words: view.enemyTalkTxt,
        way: -1,
        places: [725, 550, -540],
      };
    return {
      ...common,
      fighters: this.report?.selfLineup?.talent ?? [],
      panel: view.panelSelf,
      portrait: view.playerImg,
      atk: view.playerSpeechTxt,
      hp: view.playerMoraleTxt,
      bar: view.playerProgressbar,
      counter: view.playerBattleNumTxt,
      bubble: view.playerBox,
      words: view.playerTalkTxt,
      way: 1,
      places: [-230, 182, 1057],
    };
  }

  // ---- cards of the fighting talents

  private lineUp(side: Side) {
    side.panel.destroyChildren();
    side.portrait.gray = false;
    side.portrait.x = side.places[0];
    side.cards = side.fighters.map((fighter, index) => {
      const card = new PlayerItem();
      if (side === this.own) card.setIsSelf();
      card.updateView(fighter);
      side.panel.addChild(card);
      Object.assign(card, placeOf(side, index, 0));
      return card;
    });
    this.showFighter(side);
  }

  private showFighter(side: Side) {
    const fighter = side.fighters[side.index];
    side.counter.text = `${Math.min(side.index + 1, side.fighters.length)}/${side.fighters.length}`;
    if (!fighter) return;
    side.atk.text = String(fighter.atk);
    showHealth(side, longToNumber(fighter.hp), longToNumber(fighter.maxHp));
  }

  private advance(side: Side) {
    const next = side.index + 1;
    side.portrait.gray = false;
    side.portrait.x = side.places[0];
    for (const [index, card] of side.cards.entries()) {
      card.select(false);
      card.gray = index < next;
      Tween.to(card, placeOf(side, index, next), SLIDE);
    }
  }

  // ---- battle rounds and skills

  private playEntry() {
    const entries = this.report?.reportInfo ?? [];
    const entry = entries[this.reportIndex];
    if (!entry) return this.finish();
    if (entry.reportType === SKILL && entry.effectInfo) return this.playSkill(entry.effectInfo);
    ViewMgr.it.popByName(SKILL_VIEW);
    this.offerSkip(true);
    return this.playRound(entry);
  }

  /**
   * Shows or hides the skip button. It is hidden while a skill plays on a separate screen, which has its own skip
   * button.
   */
  private offerSkip(isOffered: boolean) {
    this.view.skipBtn.visible = isOffered && !SdkUtils.hideRecharge;
  }

  private goOn() {
    this.reportIndex++;
    this.playEntry();
  }

  private playSkill({ casterId, skillId, level, targets }: CmdBattleEffectInfo) {
    const { re: fight } = FightProxy;
    const [blow] = this.fightRound?.atkInfo ?? [];
    const current = [blow?.atkId ?? this.own.fighters[0]?.id, blow?.defId ?? this.enemy.fighters[0]?.id];
    for (const { targetId, afterAtk, afterHp, maxHp } of targets) {
      const side = this.sides[current.indexOf(targetId)];
      if (!side) continue;
      side.atk.text = String(afterAtk);
      side.hp.text = `${afterHp}/${maxHp}`;
    }
    const fighters = targets.flatMap(({ targetId }) => fight.getTalentById(targetId) ?? []);
    const skill = [fight.getTalentById(casterId), skillId, level, fighters] as const;
    if (ViewMgr.it.getTop()?.getMediatorName() === SKILL_VIEW) GameLogic.ins().postPlayNextSkill(skill);
    else if (ViewMgr.it.pushByName(SKILL_VIEW, skill)) this.offerSkip(false);
    else this.goOn();
  }

  private playRound(entry: CmdBattleReportInfo) {
    this.fightRound = entry;
    const [struck, answered] = entry.atkInfo;
    const blows: [Side, CmdBattleAtkInfo][] = [
      [this.own, struck],
      [this.enemy, answered],
    ];
    for (const [side, { atkId }] of blows) {
      side.cards[side.index]?.select(true);
      const talent = TalentRefMgr.it.getTalentRefById(FightProxy.re.getTalentById(atkId)?.talentRefId ?? 0);
      side.portrait.skin = PathUtil.getPaintingLargeBg(talent);
      Tween.to(side.portrait, { x: side.places[1] }, SLIDE);
    }
    timer.once(SLIDE, this, this.flash);
    timer.once(HIT, this, this.strike, [struck, answered]);
    timer.once(SILENCE, this, this.fall, [struck, answered]);
    timer.once(END, this, this.endRound, [struck, answered]);
  }

  private flash() {
    const { x, y, width, scaleX } = this.enemy.portrait;
    const place = EffectParams.create('fight/attack/normal', { x: x - width * scaleX * 0.8, y });
    EffectHelper.playOnceAtlas(place, this.view.boxField);
  }

  /** Shows the blows of both fighters at the same time. */
  private strike(struck: CmdBattleAtkInfo, answered: CmdBattleAtkInfo) {
    const { own, enemy } = this;
    // The speech bubbles are beside the fighters' heads, so that they don't cover the damage below.
    own.bubble.pos(own.portrait.x + 56, own.portrait.y - 230);
    enemy.bubble.pos(enemy.portrait.x - 56 - enemy.bubble.width, enemy.portrait.y - 120);
    for (const [side, { atkId }] of [
      [own, struck],
      [enemy, answered],
    ] as const) {
      side.bubble.visible = true;
      side.words.text = FightWordRefMgr.it.getFightWord(FightProxy.re.getTalentById(atkId)?.talentRefId ?? 0);
    }
    this.hurt(enemy, struck, { x: enemy.portrait.x + enemy.portrait.width / 2, y: enemy.portrait.y });
    this.hurt(own, answered, own.portrait);
    Utils.shake(enemy.portrait);
  }

  private hurt(
    side: Side,
    { damage, crit, defId, defAfterHp, defMaxHp }: CmdBattleAtkInfo,
    place: { x: number; y: number },
  ) {
    const number = new HurtNum();
    number.startHurtAnim(place, damage, this.view.boxField);
    if (crit) number.showCrit();
    side.atk.text = String(FightProxy.re.getTalentById(defId)?.atk ?? '');
    showHealth(side, longToNumber(defAfterHp), longToNumber(defMaxHp));
  }

  private fallen(struck: CmdBattleAtkInfo, answered: CmdBattleAtkInfo): Side[] {
    return [...(struck.defAfterHp ? [] : [this.enemy]), ...(answered.defAfterHp ? [] : [this.own])];
  }

  private fall(struck: CmdBattleAtkInfo, answered: CmdBattleAtkInfo) {
    for (const side of this.sides) side.bubble.visible = false;
    for (const { portrait, places } of this.fallen(struck, answered)) {
      portrait.gray = true;
      Tween.to(portrait, { x: places[2] }, SLIDE);
    }
  }

  private endRound(struck: CmdBattleAtkInfo, answered: CmdBattleAtkInfo) {
    if (this.reportIndex + 1 >= (this.report?.reportInfo.length ?? 0)) return this.finish();
    const fallen = this.fallen(struck, answered);
    for (const side of fallen) this.advance(side);
    timer.once(SLIDE, this, () => {
      for (const side of fallen) {
        side.index++;
        this.showFighter(side);
      }
      this.goOn();
    });
    return undefined;
  }

  // ---- end of the battle

  private finish() {
    SysLog.info('战斗结束！');
    timer.once(LAST, this, this.end);
  }

  private skip(click?: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.skipBattle, click)) return;
    this.unlockTip?.hide('UnlockTip-Fight');
    this.end();
  }

  /** Opens the result, once: after the last battle round, or when the player skips the battle. */
  private end() {
    if (this.hasEnded) return;
    this.hasEnded = true;
    timer.clearAll(this);
    ViewMgr.it.popByName(SKILL_VIEW);
    fightResult(() => this.destroy());
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.FuncOpenBc]: () => this.showUnlock(),
    [NotifyName.SkillViewSkipFight]: () => this.skip(),
    [NotifyName.POST_PLAY_SKILL_DONE]: () => this.hasEnded || this.goOn(),
  };

  /** Updates the skip button. While it is locked, it is grey and says what unlocks it. */
  private showUnlock() {
    const { boxLock, lbLock, skipBtn } = this.view;
    const lock = OpenMgr.checkOpen(eFnId.skipBattle);
    skipBtn.gray = !!lock;
    lbLock.text = lock;
    if (lock) return;
    boxLock.visible = false;
    this.unlockTip?.show('UnlockTip-Fight');
  }

  override onClose() {
    super.onClose();
    FightProxy.re.isRequestFight = false;
    for (const { bar, portrait, cards } of this.sides)
      for (const node of [bar, portrait, ...cards]) Tween.clearAll(node);
    // Opens the postponed dialogs, such as those about a new merchant rank. If this battle ends a story stage, they
    // open after the story scene that follows.
    if (!this.endsLevel()) IdentityUtil.showWaitingLevelUp();
  }

  private endsLevel() {
    const { fightType, fightReport } = FightProxy.re;
    return fightType === FightType.mainline && !!fightReport?.isVictory && MainlineProxy.re.isAtEnd();
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, FightView.NAME);
  }
}

function showHealth({ hp, bar }: Side, now: number, most: number) {
  hp.text = `${now}/${most}`;
  Tween.clearAll(bar);
  Tween.to(bar, { value: most ? now / most : 0 }, BAR);
}

/** Returns the position and scale of a card. The current one is in the middle, the others are smaller beside it. */
function placeOf({ panel, way }: Side, index: number, current: number) {
  const { width, height, behind } = CARD;
  const scale = index === current ? 1 : behind;
  const isPast = way < 0 ? index < current : index > current;
  const below = ((1 - scale) * height) / 2;
  return {
    x: panel.width / 2 + way * (index - current) * width * scale - width / 2 + (isPast ? width * (1 - behind) : 0),
    y: way < 0 ? 20 + below : panel.height - 345 + below,
    scaleX: scale,
    scaleY: scale,
  };
}
