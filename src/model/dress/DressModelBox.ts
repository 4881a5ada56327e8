/** Female character whose clothes can be changed. The feet are at the middle of this node's lower edge. */
import { Box, Skeleton } from '../../engine';

/** Slot and picture of the underwear: 1 for the upper body, 2 for the lower body. */
const underclothes = {
  1: ['hidden_0_01', 'hidden_0'],
  2: ['hidden_1_01', 'hidden_1'],
} as const;

export class DressModelBox extends Box {
  readonly skeleton = new Skeleton();
  /** Files of the garments that the character wears. */
  private parts: readonly string[] = [];

  constructor() {
    super();
    this.addChild(this.skeleton);
  }

  protected override onResize() {
    this.skeleton?.pos(this.hasWidth ? Math.floor(this.width / 2) : 0, this.hasHeight ? this.height : 0);
  }

  /** Loads the character's file. Resolves to false if it is missing. */
  loadAni(path: string) {
    return this.skeleton.load(path);
  }

  /** Takes off the garments with the files in `remove`, then puts on those in `add`. */
  changeParts(add: readonly string[], remove: readonly string[] = []) {
    this.parts = [...this.parts.filter((path) => !remove.includes(path)), ...add];
    return this.skeleton.changeParts(add, remove);
  }

  /**
   * Changes the outfit to exactly these garments. Garments that the character already wears aren't loaded again, but
   * those that couldn't be loaded before are.
   */
  wearOnly(wanted: readonly string[]) {
    const remove = this.parts.filter((path) => !wanted.includes(path));
    this.parts = wanted;
    return this.skeleton.changeParts(wanted, remove);
  }

  setUnderclothes(which: 1 | 2, shown: boolean) {
    const [slot, picture] = underclothes[which];
    this.skeleton.setAttachment(slot, shown ? picture : null);
  }

  stop() {
    this.skeleton.stop();
  }
}
