/**
 * Light effect around a vehicle: an animation and its mirror image. It shows that the vehicle has an echo (共鸣), a bonus
 * for upgrading all its inscriptions.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import type { Box, Skeleton } from '../../../engine';

export class VehicleEchoEffect {
  private shown = '';
  private turn = 0;

  constructor(private readonly box: Box) {}

  /**
   * Shows the effect with this name, or no effect if the name is empty. Discards effects that are still loading from
   * earlier calls.
   */
  show(name: string) {
    if (name === this.shown) return;
    this.shown = name;
    const turn = ++this.turn;
    this.box.destroyChildren();
    if (!name) return;
    for (const isMirrored of [false, true]) {
      GameUtil.getSkeletonByPath(`spine/vehicleEchoEff/${name}.sk`, (light: Skeleton) => {
        if (this.box.destroyed || this.turn !== turn) return light.destroy();
        this.box.addChild(light).pos(isMirrored ? this.box.width : 0, this.box.height);
        if (isMirrored) light.scaleX = -1;
        light.play(0, true);
      });
    }
  }
}
