/**
 * Offers players the partner app (同好有礼), a separate app with rewards. The offer is a dialog that opens when the feature
 * is unlocked, and each time the city screen opens until the player has installed the app.
 */
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import { AccountManager } from '../../login/account/AccountManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { OpenMgr } from '../funcOpen/OpenMgr';

/**
 * Returns true if the platform's configuration contains a link to the partner app, a separate app with rewards for
 * players.
 */
const isOffered = () => !!GameConfig.gameConfig().channelJsonConfigs?.vqUrl;

export class TeshanProxy extends BaseProxy {
  static override readonly NAME = 'TeshanProxy';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, this.showPtvqMainDialog);
  }

  showPtvqMainDialog(fnIds: readonly number[]) {
    if (isOffered() && fnIds.includes(eFnId.TeShanVq)) ViewMgr.it.pushByName('PtvqMainDialog');
  }

  showPtvqMainSVDialog() {
    const hasApp = AccountManager.ins().getAccountInfo()?.isAppInstalled;
    if (isOffered() && !hasApp && OpenMgr.checkOpenId(eFnId.TeShanVq)) ViewMgr.it.pushByName('PtvqMainDialog');
  }
}
