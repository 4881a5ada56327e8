/** The logo that the channel configures for its package, else the layout's own. */
import type { Image } from '../../engine';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LocalizationBase } from './LocalizationBase';

export class LocalLogoDefault extends LocalizationBase<Image> {
  override handleAudit(image: Image) {
    this.handleNormal(image);
  }

  override handleNormal(image: Image) {
    const logo = GameConfig.logoDict[GameConfig.channelPackage];
    if (logo) image.skin = logo;
  }
}
