/** The edition's logo is what the channel configures, outside of reviews. */
import type { Image } from '../../engine';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LocalizationBase } from './LocalizationBase';

export class LocalLogoEj extends LocalizationBase<Image> {
  override handleNormal(image: Image) {
    if (GameConfig.logoBg) image.skin = GameConfig.logoBg;
  }
}
