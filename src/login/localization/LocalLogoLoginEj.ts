/**
 * Shows the logo that the platform has configured for loading. Keeps the old one while an app store reviews the game.
 */
import type { Image } from '../../engine';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LocalizationBase } from './LocalizationBase';

export class LocalLogoLoginEj extends LocalizationBase<Image> {
  override handleNormal(image: Image) {
    if (GameConfig.logoBgLoading) image.skin = GameConfig.logoBgLoading;
  }
}
