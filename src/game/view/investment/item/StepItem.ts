/** Animated picture from the comic that shows how a product is made. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { Handler, NodeEvent, type Skeleton } from '../../../../engine';
import { StepItemUI } from '../../../../gen/ui/ui/investment/item/StepItemUI';
import { InvestmentRefMgr, type InvestmentStepRef } from '../../../../model/investment/InvestmentRefMgr';
import { panelMotions } from '../../../../model/investment/panelMotions';
import { KeLog } from '../../../../runtime/log/loggers';

const SPEED = 5;

/** Returns the paths of all animations that play on one picture of the comic. */
export const skeletonsOf = ({ id, progressEffectName, effect }: InvestmentStepRef) =>
  [progressEffectName, ...effect.split(',')].filter(Boolean).map((name) => `effect/investment/${id}/${name}.sk`);

export class StepItem extends StepItemUI {
  override $varName = 'StepItem';
  /** Type of product, an id of the data table `InvestmentRef`. */
  type = 0;
  /** Part of the comic that this picture is from, one of `eComicTag`. The comic shows how the product is made. */
  comic = 0;
  private skeleton: Skeleton | null = null;
  private extras: Skeleton[] = [];
  private played = '';
  private completed: (() => unknown) | null = null;

  /** Shows the picture with the number `process`, without its animations. Hides the picture if `process` is 0. */
  show(process: number) {
    this.boxAni.visible = process !== 0;
    this.imgBg.skin = process ? `ui/investmentBg/${this.type}/${this.comic}_${process}.jpg` : '';
  }

  /** Plays the animation of a picture. Calls `completed` at its end, or at once if the picture has no animation. */
  play(process: number, loop: boolean, completed: (() => unknown) | null) {
    this.completed = completed;
    const row = InvestmentRefMgr.it.getStepRefByArgs(this.type, this.comic, process);
    if (!row?.progressEffectName) {
      this.show(process);
      this.clear();
      completed?.();
      return;
    }
    const key = [this.type, this.comic, process].join('_');
    const motion = panelMotions[this.type]?.[this.comic - 1]?.[process - 1] || 0;
    if (key === this.played) this.skeleton?.play(motion, loop);
    else this.load(row, key, motion, loop);
  }

  /**
   * Loads and plays the animations for one step of a product's development, unless another step is requested in the
   * meantime.
   */
  private load(row: InvestmentStepRef, key: string, motion: string | number, loop: boolean) {
    const [main, ...others] = skeletonsOf(row);
    this.played = key;
    const isLate = () => this.destroyed || this.played !== key;
    const ready = (skeleton: Skeleton) => {
      if (isLate()) return skeleton.destroy();
      this.dropSkeletons();
      for (const path of others) this.loadExtra(path, row, isLate);
      this.skeleton = this.attach(skeleton, row.mode);
      skeleton.on(NodeEvent.Stopped, this, () => this.completed?.());
      KeLog.debug('investment animation', main);
      skeleton.play(motion, loop);
      this.show(row.process);
    };
    const failed = () => {
      // The animation couldn't be loaded. Clears `played`, so that the next call of `play` loads it again.
      if (!isLate()) this.played = '';
    };
    GameUtil.getSkeletonByPath(main, Handler.build(this, ready), false, Handler.build(this, failed));
  }

  private loadExtra(path: string, { effectMode }: InvestmentStepRef, isLate: () => boolean) {
    const ready = (skeleton: Skeleton) => {
      if (isLate()) return skeleton.destroy();
      this.extras.push(this.attach(skeleton, effectMode));
      return skeleton.play(0, true);
    };
    GameUtil.getSkeletonByPath(path, Handler.build(this, ready), false);
  }

  private attach(skeleton: Skeleton, lightens: number) {
    const { boxAni } = this;
    skeleton.pos(Math.floor(boxAni.width / 2), Math.floor(boxAni.height / 2));
    skeleton.playbackRate = SPEED;
    if (lightens) skeleton.blendMode = 'add';
    return boxAni.addChild(skeleton);
  }

  clear() {
    this.played = '';
    this.dropSkeletons();
  }

  private dropSkeletons() {
    for (const skeleton of [this.skeleton, ...this.extras]) skeleton?.destroy();
    this.skeleton = null;
    this.extras = [];
  }

  protected override onDestroy() {
    this.clear();
  }
}
