/** Shows the button for the platform's account page in the native app. Elsewhere, there is no such page. */
import type { Node } from '../../engine';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { LocalizationBase } from './LocalizationBase';

export class LocalUserCenterDefault extends LocalizationBase {
  override handleAudit(button: Node) {
    button.visible = false;
  }

  override handleNormal(button: Node) {
    button.visible = SdkPlatform.isNative;
  }
}
