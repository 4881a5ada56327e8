/**
 * Picture and level of a point on a zodiac board, which works like a skill tree. Grey until the player upgrades the
 * point.
 */
import { ZodiacPointCellUI } from '../../../../gen/ui/ui/zodiac/item/ZodiacPointCellUI';

const LARGE = 2;

export class ZodiacPointCell extends ZodiacPointCellUI {
  constructor(country: number, type: number) {
    super();
    this.imgPoint.skin = `ui/zodiac/point_${country}.png`;
    this.scale.set(type === LARGE ? 1 : 0.84);
    this.select = false;
    this.state = 0;
  }

  /** 1 if the player has upgraded the point at least once, otherwise 0. */
  set state(state: number) {
    this.imgPoint.gray = !state;
  }

  updateLv(level: number, isMax: boolean) {
    this.lbLevel.text = isMax ? '满' : String(level);
  }

  set select(flag: boolean) {
    this.imgSelect.visible = flag;
  }
}
