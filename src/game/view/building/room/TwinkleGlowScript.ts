/** Makes a picture glow a few times, to show the player which furniture is selected. */
import { Component, lighten, Tween } from '../../../../engine';

/** Milliseconds for one step. The picture gets brighter in the first step, darker in the second, and so on. */
const PULSE = 350;
const PULSES = 6;

export class TwinkleGlowScript extends Component {
  static readonly NAME = 'TwinkleGlowScript';

  private readonly light = { amount: 0 };

  flush() {
    const { light, owner } = this;
    Tween.clearAll(light);
    light.amount = 0;
    Tween.to(light, { amount: 0.35 }, PULSE, {
      repeat: PULSES - 1,
      yoyo: true,
      update: () => lighten(owner, light.amount),
      complete: () => lighten(owner, 0),
    });
  }

  override onDestroy() {
    Tween.clearAll(this.light);
  }
}
