/** Screen with the result of an outfit contest: scores, stars and the reward. A tap skips the animations. */
import { ClothingStageRefMgr } from '../../../core/config/ClothingStageRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { NotifyName } from '../../../core/defs/NotifyName';
import { getSkeletonByPath } from '../../../core/util/skeletons';
import {
  type Callback,
  type FrameAnimation,
  loader,
  NodeEvent,
  runCallback,
  type Skeleton,
  skeletonCache,
  Tween,
  timer,
} from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdClothingBattleInfo } from '../../../gen/proto/clothing_pb';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import { DressResultViewUI } from '../../../gen/ui/ui/dress/DressResultViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { thresholdsOf } from '../../../model/dress/judge';
import { showGains } from '../../../model/item/showGains';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import type { DressScoreDetailView } from './DressScoreDetailView';
import type { DressResultScoreItem } from './item/DressResultScoreItem';
import { ResultEffects } from './ResultEffects';

declare global {
  interface ScreenArgs {
    DressResultView: readonly [
      stageId: number,
      verdict: CmdClothingBattleInfo,
      reward?: readonly CmdItemVO[] | null,
      /** Runs when the player leaves the screen. The argument is true if they have won at least one star. */
      closed?: Callback | null,
    ];
  }
}

const GATHERING = 'ani/dress/score/juqi1.ani';
const SUM = 'ani/dress/score/juqi2.ani';
const WATER = 'ani/dress/score/water.ani';
/**
 * Animations that flash once around the last flower that opens. The index is the number of stars: each star opens one
 * flower.
 */
const glows = [
  '',
  'ani/dress/score/shuzifaguang1.ani',
  'ani/dress/score/shuzifaguang2.ani',
  'ani/dress/score/shuzifaguang3.ani',
];
/** Animations of a lasting shine around the last flower that opens. The index is the number of stars. */
const shines = [
  '',
  'ani/dress/score/shuziliuguang1.ani',
  'ani/dress/score/shuziliuguang2.ani',
  'ani/dress/score/shuziliuguang3.ani',
];
/** Animations of flowers that open, one for each star. */
const blossoms = [
  '',
  'ani/dress/score/yulanhua1.ani',
  'ani/dress/score/yulanhua2.ani',
  'ani/dress/score/yulanhua3.ani',
];
const FAILED = 'effect/dress/score/fail/pf.sk';
const RETRIES = 3;
const CELLS = 6;
const POP_IN = 200;
const WAIT = 500;
const AUTO_CLOSE = 1000;
/** Milliseconds between the opening of one flower and the next. */
const BLOOM = 150;
/** Milliseconds from the opening of a flower until its star lights up. */
const LIGHT_UP = 500;
/** Positions of the flowers on the branch. One flower opens for each star that the player wins. */
const flowers = [
  { x: 0, y: 400 },
  { x: 26, y: 240 },
  { x: 0, y: 84 },
];
const MIDDLE = { x: 10, y: 160, scale: 2, adds: true };
/** Returns the position and the scale of the light around a flower. The screen shows one flower for each star. */
const aroundFlower = (star: number) => {
  const { x, y } = flowers[star - 1];
  return { ...MIDDLE, x: x - 80, y: y - 80 };
};
const praises: Partial<Record<number, string>> = { 2: '15jiesuan2xing', 3: '16jiesuan3xing' };

export class DressResultView extends BaseMediator<DressResultViewUI> {
  static override readonly NAME = 'DressResultView';
  override readonly layout = DressResultViewUI;

  private readonly effects = new ResultEffects();
  private isLoading = false;
  private isLoaded = false;
  private isSkipped = false;
  private hasEnded = false;
  private isRewardShown = false;
  private isLeaving = false;

  /** Controls with the score for each style. They disappear when the scores are added up. */
  private cells: DressResultScoreItem[] = [];
  private lights = new Set<FrameAnimation>();
  private water: FrameAnimation | null = null;
  private shine: FrameAnimation | null = null;
  private readonly bloomed = new Set<number>();
  private hasFailed = false;

  private get verdict() {
    return this.getArgs<'DressResultView'>()[1];
  }

  override onInitUI() {
    const { boxUI, btnNext, viewDetail } = this.view;
    boxUI.visible = false;
    viewDetail.alpha = 0;
    this.showStage();
    this.showLook();
    this.view.on(NodeEvent.Tap, this, this.skip);
    boxUI.on(NodeEvent.Tap, this, this.goOn);
    btnNext.on(NodeEvent.Tap, this, this.goOn);
    this.setMusic(null);
    MusicManager.ins().playSound(this.verdict.star ? '7jiesuanchenggong' : '8jiesuanshibai');
    void this.load();
    const { canAutoFight, inDressView } = MainLineAutoFightMgr.it;
    // The screen closes by itself if the story plays automatically and the player has won one of its outfit contests.
    if (this.verdict.star && canAutoFight && inDressView) this.autoClose(AUTO_CLOSE);
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid168, this.view.btnNext);
  }

  private showStage() {
    const { txtWord, imgWordBG, boxBar } = this.view;
    const stage = ClothingStageRefMgr.it.getClothingStageRefById(this.getArgs<'DressResultView'>()[0]);
    const thresholds = stage ? thresholdsOf(stage) : [];
    for (const star of [1, 2, 3]) {
      const { box, label } = this.rank(star);
      box.gray = true;
      label.visible = true;
      label.text = String(thresholds[star - 1] ?? '');
    }
    txtWord.text = DressUtil.getLevelRatedWord(this.verdict.star) ?? '';
    imgWordBG.size(txtWord.width + 42, txtWord.height + 18);
    this.cells = Array.from(
      { length: CELLS },
      (_, index) => boxBar.getChildByName(`itemScore${index}`) as DressResultScoreItem,
    );
    for (const cell of this.cells) cell.visible = false;
  }

  /** Returns the box and label of a star. The lowest star is number 1, but its controls end with 3: `boxRank3`. */
  private rank(star: number) {
    const { boxRank1, boxRank2, boxRank3, lbRank1, lbRank2, lbRank3 } = this.view;
    const places = [
      { box: boxRank3, label: lbRank3 },
      { box: boxRank2, label: lbRank2 },
      { box: boxRank1, label: lbRank1 },
    ];
    return places[star - 1];
  }

  private showLook() {
    const look = this.verdict.look?.clothingRefId ?? [];
    this.setBg(PathUtil.getDressBackgroundPath(DressProxy.re.getBackgroundId()));
    this.setFemaleBg(look, this.view.getChildIndex(this.view.boxEffect));
    DressHelper.putModelWithClothes(this.view.boxAvatar, look);
  }

  // ---- loading the animations

  protected override readonly reactions: Reactions = { [NotifyName.SOCKET_RECONNECT_SUC]: () => this.load() };

  /** Loads the animations. If this fails, the result of the contest appears without them. */
  private async load() {
    if (this.isLoading || this.isLoaded) return;
    this.isLoading = true;
    ViewMgr.it.showLoading(true);
    const isThere = await loader.soon(this.fetchAll());
    ViewMgr.it.showLoading(false);
    this.isLoading = false;
    if (this.view.destroyed) return;
    this.isLoaded = true;
    if (isThere) this.flyIn();
    else this.skip();
  }

  private async fetchAll() {
    const { star } = this.verdict;
    const wanted = [GATHERING, SUM];
    if (star) wanted.push(WATER, glows[star], shines[star], ...blossoms.slice(1, star + 1));
    for (let tries = 0; tries <= RETRIES && !this.view.destroyed; tries++) {
      if (!(await this.effects.fetch(wanted))) continue;
      if (star || (await skeletonCache.load(FAILED))) return true;
    }
    return false;
  }

  // ---- animation of the scores

  private flyIn() {
    const { scoreInfo } = this.verdict;
    const scores = scoreInfo.slice(0, CELLS);
    for (const cell of this.cells.splice(scores.length)) cell.destroy();
    if (!scores.length) return this.grade();
    for (const [index, cell] of this.cells.entries()) {
      cell.setData(scores[index]);
      cell.shine();
      cell.visible = true;
      cell.alpha = 0;
      cell.scale.set(0);
      Tween.to(cell, { alpha: 1, scaleX: 1, scaleY: 1 }, POP_IN, { delay: 50 + POP_IN * index });
    }
    timer.once(100 + POP_IN * scores.length + WAIT, this, this.gather);
  }

  private gather() {
    let left = this.cells.length;
    for (const cell of this.cells.splice(0)) {
      const place = { x: cell.x - 160, y: cell.y - 160, scale: 2 };
      cell.destroy();
      this.flash(GATHERING, place, () => {
        if (!--left) this.flash(SUM, MIDDLE, () => this.grade());
      });
    }
  }

  /** Plays an animation once, then runs `next`, unless the player has skipped the animations. */
  private flash(ani: string, place: typeof MIDDLE | { x: number; y: number; scale: number }, next: () => void) {
    const light = this.effects.flash(ani, this.view.boxBar, place, () => {
      this.lights.delete(light);
      if (!this.isSkipped) next();
    });
    this.lights.add(light);
  }

  // ---- animation of the stars

  private grade() {
    const { star } = this.verdict;
    if (!star) return this.fail();
    this.ripple().playOnce(() => {
      if (this.isSkipped) return;
      for (let flower = 1; flower <= star; flower++) timer.once(BLOOM * flower, this, this.bloom, [flower], false);
      this.flash(glows[star], aroundFlower(star), () => {
        this.glitter();
        this.showPanel(false);
      });
    });
  }

  private ripple() {
    this.water ??= this.effects.add(WATER, this.view.boxWater, { x: 10, y: -60, scale: 2 });
    return this.water;
  }

  private bloom(flower: number) {
    if (this.bloomed.has(flower)) return;
    this.bloomed.add(flower);
    this.effects.add(blossoms[flower], this.view.boxBar, flowers[flower - 1]).playOnce();
    const { box } = this.rank(flower);
    timer.once(LIGHT_UP, box, () => {
      box.gray = false;
    });
  }

  /** Adds the lasting shine behind the labels of the stars, so that the labels stay readable. */
  private glitter() {
    if (this.shine) return;
    const { boxBar, boxRank1 } = this.view;
    const { star } = this.verdict;
    this.shine = this.effects.add(shines[star], boxBar, aroundFlower(star)).play();
    boxBar.setChildIndex(this.shine, boxBar.getChildIndex(boxRank1));
  }

  /** Plays the animation of a breaking branch. Called when the player has won no star. */
  private fail() {
    if (this.hasFailed) return;
    this.hasFailed = true;
    getSkeletonByPath(
      FAILED,
      (skeleton: Skeleton) => {
        if (this.view.destroyed) return skeleton.destroy();
        this.view.boxBar.addChild(skeleton.pos(-70, 400));
        this.view.imgTree.visible = false;
        skeleton.once(NodeEvent.Stopped, this, () => !this.isSkipped && this.showPanel(false));
        skeleton.play(0, false);
      },
      false,
    );
  }

  // ---- total score, reward and skipping

  private showPanel(atOnce: boolean) {
    const { btnNext, boxUI, viewDetail } = this.view;
    const panel = viewDetail as DressScoreDetailView;
    const praise = praises[this.verdict.star];
    btnNext.disabled = true;
    panel.setData(this.verdict, () => {
      btnNext.disabled = false;
      boxUI.visible = true;
      this.hasEnded = true;
      this.showReward();
    });
    if (praise) MusicManager.ins().playSound(praise);
    Tween.clearAll(panel);
    if (atOnce) {
      panel.alpha = 1;
      panel.showAllScore();
    } else {
      Tween.to(panel, { alpha: 1 }, WAIT);
      panel.showScoreAnimation();
    }
  }

  private showReward() {
    const [, , reward] = this.getArgs<'DressResultView'>();
    if (this.isRewardShown || !reward?.length) return;
    this.isRewardShown = true;
    showGains(reward);
  }

  /** Skips the animations and shows the final result. */
  private skip() {
    if (this.hasEnded || this.isSkipped || !this.isLoaded) return;
    this.isSkipped = true;
    const { star } = this.verdict;
    timer.clear(this, this.gather);
    for (const node of [...this.cells.splice(0), ...this.lights]) node.destroy();
    this.lights.clear();
    if (star) {
      const water = this.ripple();
      water.stop();
      // An infinite index always shows the last frame, even if more frames load later.
      water.index = Number.POSITIVE_INFINITY;
      this.glitter();
      for (let flower = star; flower > 0; flower--) this.bloom(flower);
    } else {
      this.fail();
    }
    this.showPanel(true);
  }

  // ---- closing

  /**
   * Closes the screen. A tap on the button calls this twice, because the box that contains the button gets the tap,
   * too.
   */
  private goOn() {
    if (!this.hasEnded || this.isLeaving) return;
    this.isLeaving = true;
    const [, { star }, , closed] = this.getArgs<'DressResultView'>();
    runCallback(closed, star > 0);
    this.destroy();
  }

  override onClose() {
    super.onClose();
    ViewMgr.it.popByName('DressMainView');
    MainlineProxy.re.requestSceneInfo();
    this.effects.release();
    this.showReward();
  }
}
