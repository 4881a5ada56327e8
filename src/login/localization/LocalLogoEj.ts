/** Shows the logo that the platform has configured. Keeps the layout's logo while an app store reviews the game. */
import type { Image } from '../../engine';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LocalizationBase } from './LocalizationBase';

export class LocalLogoEj extends LocalizationBase<Image> {
  override handleNormal(image: Image) {
    if (GameConfig.logoBg) image.skin = GameConfig.logoBg;
  }
}
