/**
 * Line from one point of a zodiac board (skill tree) to the next point. It lights up when the player has upgraded the
 * next point.
 */
import { Box, Image } from '../../../../engine';

export class ZodiacLine extends Box {
  private readonly light: Image;

  constructor(country: number) {
    super();
    const [dark, light] = ['dark', 'bright'].map(
      (tone) => new Image(`ui/zodiac/guard_img_${tone}line_0${country}.png`),
    );
    for (const image of [dark, light]) this.addChild(Object.assign(image, { left: 0, right: 0, centerY: 0 }));
    this.height = 8;
    this.light = light;
  }

  isActive() {
    this.light.visible = true;
  }

  notActive() {
    this.light.visible = false;
  }
}
