/** Shows the logo that the platform has configured for this app package, or else the logo of the layout. */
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
