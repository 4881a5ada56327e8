/** A woman's figure as one thing to place: it stands at the middle of the box's lower edge. */
import { Box, Skeleton } from '../../engine';

/** The figure's underclothes: the slot of each, and what it shows there. */
const underclothes = {
  1: ['hidden_0_01', 'hidden_0'],
  2: ['hidden_1_01', 'hidden_1'],
} as const;

export class DressModelBox extends Box {
  readonly skeleton = new Skeleton();
  /** The part files that it has on. */
  private parts: readonly string[] = [];

  constructor() {
    super();
    this.addChild(this.skeleton);
  }

  protected override onResize() {
    this.skeleton?.pos(this.hasWidth ? Math.floor(this.width / 2) : 0, this.hasHeight ? this.height : 0);
  }

  /** Resolves to whether the figure is there. */
  loadAni(path: string) {
    return this.skeleton.load(path);
  }

  /** Takes part files off, then puts others on. */
  changeParts(add: readonly string[], remove: readonly string[] = []) {
    this.parts = [...this.parts.filter((path) => !remove.includes(path)), ...add];
    return this.skeleton.changeParts(add, remove);
  }

  /** Has just these on in the end. */
  wearOnly(wanted: readonly string[]) {
    const { parts } = this;
    const without = (list: readonly string[], others: readonly string[]) =>
      list.filter((path) => !others.includes(path));
    return this.changeParts(without(wanted, parts), without(parts, wanted));
  }

  setUnderclothes(which: 1 | 2, shown: boolean) {
    const [slot, picture] = underclothes[which];
    this.skeleton.setAttachment(slot, shown ? picture : null);
  }

  stop() {
    this.skeleton.stop();
  }
}
