/** The edition's logo while the game loads is what the channel configures, outside of reviews. */
import type { Image } from '../../engine';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LocalizationBase } from './LocalizationBase';

export class LocalLogoLoginEj extends LocalizationBase<Image> {
  override handleNormal(image: Image) {
    if (GameConfig.logoBgLoading) image.skin = GameConfig.logoBgLoading;
  }
}
