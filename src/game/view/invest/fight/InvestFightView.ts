/**
 * Replay of a guild war battle (商会争锋). In each turn, one talent (staff member) of each side attacks, and both sides
 * lose coins, which are their health.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { type Label, type Node, NodeEvent, type PointerEvent, Tween, timer } from '../../../../engine';
import type { CmdInvestBattleLogVO } from '../../../../gen/proto/invest_pb';
import { InvestFightViewUI } from '../../../../gen/ui/ui/invest/fight/InvestFightViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { InvestFightCard } from './InvestFightCard';
import type { InvestFightHp } from './InvestFightHp';
import { type FightSide, InvestFightUtils } from './InvestFightUtils';

declare global {
  interface ScreenArgs {
    InvestFightView: readonly [isWin: boolean, log: CmdInvestBattleLogVO, attacker: FightSide, defender: FightSide];
  }
}

/**
 * Distance between two cards in layout pixels, then three durations in milliseconds: moving to the next card, waiting
 * before an attack, and a card's flight to its target.
 */
const [CARD, SLIDE, WAIT, FLIGHT] = [138, 300, 1000, 500];
/** How far a hit pushes a character, in layout pixels, and how long that takes, in milliseconds. */
const [JOLT, JOLTS] = [20, 100];
const RESULT = 'InvestFightResultView';

/** One side of the battle, with the controls that show its state. */
interface Party {
  side: FightSide;
  /** Coins that this side loses in each turn. */
  losses: readonly number[];
  left: number;
  bar: InvestFightHp;
  figure: Node;
  hurt: Label;
  /** Direction in which a hit pushes the character: -1 for left, 1 for right. */
  outward: number;
}

export class InvestFightView extends BaseMediator<InvestFightViewUI> {
  static override readonly NAME = 'InvestFightView';
  override readonly layout = InvestFightViewUI;

  private turn = 0;
  private length = 0;
  private isSkipped = false;
  private attacker!: Party;
  private defender!: Party;

  override onInitUI() {
    const { view } = this;
    const [, log, attacker, defender] = this.getArgs<'InvestFightView'>();
    const result = InvestFightUtils.genHpResultByBattleLog(log, attacker.talents, defender.talents);
    this.length = result.length;
    this.attacker = {
      side: attacker,
      losses: result.atkResult,
      left: attacker.hpBefore,
      outward: -1,
      bar: view.hpLeft,
      figure: view.boxFigureLeft,
      hurt: view.lblHurtLeft,
    };
    this.defender = {
      side: defender,
      losses: result.defResult,
      left: defender.hpBefore,
      outward: 1,
      bar: view.hpRight,
      figure: view.boxFigureRight,
      hurt: view.lblHurtRight,
    };
    view.lblNameLeft.text = attacker.playInfo.playerName;
    view.lblNameRight.text = defender.playInfo.playerName;
    for (const { bar, side } of [this.attacker, this.defender]) {
      bar.setInvestFightHp(side.isAtk, side.hpBefore, side.hpBefore);
      bar.lblHpText.text = coinsText(side.hpBefore);
    }
    view.btnSkip.on(NodeEvent.Tap, this, this.end);
    this.dress();
    this.deal(view.boxAtk, attacker, (index) => index * CARD);
    // The defenders' cards move to the right after each turn, so the first defender is at the right end.
    this.deal(view.boxDef, defender, (index) => view.boxDef.width - (index + 1) * CARD);
    if (attacker.talents.length && defender.talents.length) this.play();
    else this.end();
  }

  private dress() {
    const { modelLeft, modelRight } = this.view;
    const clothesOf = ({ side }: Party) => side.playInfo.clothingRefIds;
    DressHelper.putFcModelWithClothes(null, modelLeft, clothesOf(this.attacker), () => {
      if (!modelRight.destroyed) DressHelper.putFcModelWithClothes(null, modelRight, clothesOf(this.defender));
    });
  }

  private deal(box: Node, { talents, isAtk }: FightSide, place: (index: number) => number) {
    for (const [index, talent] of talents.entries()) {
      const card = box.addChild(new InvestFightCard());
      card.name = `${isAtk ? 'atk' : 'def'}${index}`;
      card.index = index;
      card.setData(talent);
      card.pos(place(index), 0);
    }
  }

  override onClose() {
    this.stopTweens();
    super.onClose();
  }

  private stopTweens() {
    const { boxAtk, boxDef, boxFigureLeft, boxFigureRight, lblHurtLeft, lblHurtRight } = this.view;
    const moving = [boxAtk, boxDef, boxFigureLeft, boxFigureRight, lblHurtLeft, lblHurtRight];
    for (const node of [...moving, ...boxAtk.children, ...boxDef.children]) Tween.clearAll(node);
  }

  // ---- turns of the battle

  private play() {
    const { boxAtk, boxDef } = this.view;
    const { turn } = this;
    for (const card of boxAtk.children as InvestFightCard[]) card.setState(turn, true);
    for (const card of boxDef.children as InvestFightCard[]) card.setState(turn, false);
    if (turn >= this.length) return this.end();
    Tween.to(boxDef, { x: CARD * turn - 325 }, SLIDE, { ease: 'strongOut' });
    Tween.to(boxAtk, { x: 228 - CARD * turn }, SLIDE, { ease: 'strongOut' });
    timer.once(WAIT, this, this.attack);
  }

  private attack() {
    const { view } = this;
    const { boxAtk, imgRight } = view;
    const target = { x: view.width - 350, y: view.toLocal({ x: 0, y: 0 }, imgRight).y - 300 };
    this.strike(boxAtk, 'atk', target, this.defender, () => this.answer());
  }

  private answer() {
    const { boxDef, height } = this.view;
    this.strike(boxDef, 'def', { x: 100, y: height - 900 }, this.attacker, () => {
      this.turn++;
      this.play();
    });
  }

  /** Moves this turn's card to the other side, shows the hit there, and moves the card back. */
  private strike(box: Node, name: string, to: { x: number; y: number }, hit: Party, done: () => void) {
    const card = box.getChildByName(name + this.turn);
    if (!card || this.isSkipped) return;
    const { x, y } = card;
    const spot = box.toLocal(to, this.view);
    const goOn = (run: () => void) => () => {
      if (!this.isSkipped) run();
    };
    Tween.to(card, { x: spot.x, y: spot.y }, FLIGHT, {
      ease: 'quadIn',
      complete: goOn(() => {
        this.hit(hit);
        Tween.to(card, { x, y }, FLIGHT, { ease: 'quadOut', complete: goOn(done) });
      }),
    });
  }

  private hit(party: Party) {
    const { figure, hurt, bar, side, outward } = party;
    const loss = party.losses[this.turn] ?? 0;
    const { x } = figure;
    Tween.to(figure, { x: x + outward * JOLT }, JOLTS, { complete: () => Tween.to(figure, { x }, JOLTS) });
    party.left -= loss;
    bar.lblHpText.text = coinsText(party.left);
    bar.progress = party.left / Math.max(1, side.hpBefore);
    hurt.text = `-${loss}`;
    hurt.y = 140;
    Tween.to(hurt, { y: 80 }, SLIDE, { ease: 'strongOut', complete: () => Object.assign(hurt, { text: '' }) });
  }

  private end(event?: PointerEvent) {
    if (this.isSkipped) return;
    this.isSkipped = true;
    timer.clearAll(this);
    const [isWin, , attacker, defender] = this.getArgs<'InvestFightView'>();
    ViewMgr.it.pushFrom(event?.target, RESULT, [isWin, attacker, defender]);
  }
}

const coinsText = (coins: number) => StringUtil.format(Lang.zz34, MathUtil.brief(coins));
