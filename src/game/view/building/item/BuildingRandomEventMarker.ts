/** Marker above a visitor who waits in front of a shop. The player taps it to get the visitor's reward. */
import { Tween } from '../../../../engine';
import { BuildingRandomEventMarkerUI } from '../../../../gen/ui/ui/building/item/BuildingRandomEventMarkerUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';

const HOP = { y: -10, ms: 500 };

export class BuildingRandomEventMarker extends BuildingRandomEventMarkerUI {
  constructor(tapped: () => unknown) {
    super();
    ClickEffect.onTap(this, this, tapped);
    this.playAni();
  }

  playAni() {
    this.pauseAni();
    Tween.to(this.boxSign, { y: HOP.y }, HOP.ms, { ease: 'quadOut', repeat: true, yoyo: true });
  }

  pauseAni() {
    Tween.clearAll(this.boxSign);
    this.boxSign.y = 0;
  }

  override destroy() {
    if (!this.destroyed) Tween.clearAll(this.boxSign);
    super.destroy();
  }
}
