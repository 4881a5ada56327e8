/** Shows the platform's logo while the game loads. Keeps the layout's logo while an app store reviews the game. */
import type { Image } from '../../engine';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LocalizationBase } from './LocalizationBase';

export class LocalLogoLoginEj extends LocalizationBase<Image> {
  override handleNormal(image: Image) {
    if (GameConfig.logoBgLoading) image.skin = GameConfig.logoBgLoading;
  }
}
