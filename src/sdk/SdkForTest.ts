/** The adapter for a page that names no channel: players log in with an account of their own. */
import { Utils } from '../framework/Utils';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { type SdkCallback, SdkPlatform } from './SdkPlatform';

export class SdkForTest extends SdkPlatform {
  override init(_fields: object, callback: SdkCallback) {
    callback({ result: true });
  }

  override login(_fields: object, callback: SdkCallback) {
    ViewMgr.it.pushByName('AccountDialog', callback);
  }

  override switchUser(_fields: object, callback: SdkCallback) {
    callback({});
  }

  override logout() {
    Utils.reload();
  }
}
