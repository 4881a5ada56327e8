/** Plays the animations for a present to a soulmate: a heart flies to the intimacy display and bursts there. */
import { type Callback, loader, type Node, runCallback, Tween } from '../../../engine';
import { Dictionary } from '../../../framework/Dictionary';
import { single } from '../../../framework/single';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { SoulmateGiftAni } from './SoulmateGiftAni';

const files = {
  renwuaixin: 'ani/soulmateGift/renwuaixin.ani',
  dandao: 'ani/soulmateGift/dandao.ani',
  baokaiguangxiao: 'ani/soulmateGift/baokaiguangxiao.ani',
};

interface Play {
  name: keyof typeof files;
  parent: Node;
  x: number;
  y: number;
  loop?: boolean;
  /** Each animation is drawn twice: slot 1 is a dim copy, and slot 2 a bright copy above it. */
  slot: 1 | 2;
  isBright: boolean;
  alpha: number;
}

const FLIGHT = 1000;
const ABOVE_MIDDLE = 200;
const slots = [
  { slot: 1, isBright: false, alpha: 0.5 },
  { slot: 2, isBright: true, alpha: 1 },
] as const;

export class SoulmateGiftAniMgr {
  static get it() {
    return single(this);
  }

  /**
   * Loaded animations, kept for the player's next present. The key is the file's name and the animation's `slot` (see
   * `Play`), joined by "#".
   */
  private readonly effects = Dictionary.create<SoulmateGiftAni>();
  /** Counts the calls of `clear()`. An animation isn't shown if `clear()` was called while it was loading. */
  private era = 0;

  playEffect(root: Node, burstTarget: Node, target: Node, arrived: Callback | null = null) {
    const { topLayer } = LayerMgr.it;
    const from = { x: topLayer.mouseX, y: topLayer.mouseY };
    const to = topLayer.toLocal({ x: target.width / 2, y: target.height / 2 }, target);
    for (const slot of slots) {
      const middle = { x: root.width / 2, y: root.height / 2 - ABOVE_MIDDLE };
      void this.play({ name: 'renwuaixin', parent: root, ...middle, ...slot });
      void this.play({ name: 'dandao', parent: topLayer, ...from, ...slot, loop: true }, (effect) => {
        Tween.clearAll(effect);
        const complete = () => {
          effect.parent?.removeChild(effect);
          if (slot.slot === 1 || burstTarget.destroyed) return;
          const centre = { x: burstTarget.width / 2, y: burstTarget.height / 2 };
          void this.play({
            name: 'baokaiguangxiao',
            parent: burstTarget,
            ...centre,
            slot: 1,
            isBright: true,
            alpha: 1,
          });
          runCallback(arrived);
        };
        Tween.to(effect, { x: to.x, y: to.y }, FLIGHT, { ease: 'linear', complete });
      });
    }
  }

  clear() {
    this.era++;
    for (const effect of this.effects.values()) effect.destroy();
    this.effects.clear();
  }

  private async play(
    { name, parent, x, y, loop = false, slot, isBright, alpha }: Play,
    begun?: (effect: SoulmateGiftAni) => void,
  ) {
    const file = files[name];
    const atlas = `res/atlas/effect/soulmateGift/${name}.atlas`;
    const { era } = this;
    await loader.soon(loader.loadAsync(atlas));
    if (parent.destroyed || era !== this.era) return;
    const key = `${file}#${slot}`;
    const known = this.effects.get(key);
    const effect = known && !known.destroyed ? known : new SoulmateGiftAni(file, atlas, isBright, alpha);
    this.effects.set(key, effect);
    parent.addChild(effect.pos(x, y));
    effect.play(loop);
    begun?.(effect);
  }
}
