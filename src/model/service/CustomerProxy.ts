/** Decides who is offered customer service for VIPs (贵宾客服): players who have paid a sum that the platform sets. */
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import { AccountManager } from '../../login/account/AccountManager';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { NetLog } from '../../runtime/log/loggers';
import { CommonName } from '../common/CommonName';
import { CommonProxy } from '../common/CommonProxy';
import { GlobalData } from '../player/GlobalData';

export class CustomerProxy extends BaseProxy {
  static override readonly NAME = 'CustomerProxy';

  static get re() {
    return registered(this);
  }

  showVipCustomer = false;

  override onRegister() {
    EventCenter.ED.on(NotifyName.RECHARGE_CHANGE, this, this.checkVipCustomer);
  }

  override clear() {
    this.showVipCustomer = false;
  }

  /** Returns true if the player has customer service for VIPs, but hasn't opened its dialog yet. */
  hasVipCustomerRp() {
    return this.showVipCustomer && CommonProxy.re.getValue(CommonName.VipCustomerShow) === null;
  }

  /** Offers customer service to players who have paid enough. They keep it until they log out. */
  checkVipCustomer() {
    try {
      if (this.showVipCustomer || !isEntitled()) return;
    } catch (error) {
      NetLog.error("can't check whether the player gets customer service for VIPs:", error);
      return;
    }
    this.showVipCustomer = true;
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
    badgeControllers.get('vipCustomerCtrl')?.init();
  }
}

/** Returns true if the player has paid enough, and customer service is available for their server, platform and app. */
function isEntitled() {
  const settings = GameConfig.gameConfigInfo?.gameConfig.channelJsonConfigs;
  const least = settings?.vipCustomerRecharge;
  if (!settings || !least) return false;
  const isListed = (setting: string, own: string) => {
    const list = settings[setting];
    return !list || String(list).split(',').includes(own);
  };
  return (
    Number.parseInt(least, 10) <= GlobalData.player.cumulativeChargeVipExp &&
    isListed('vipCustomerServers', String(AccountManager.ins().getLoginServer()?.id)) &&
    isListed('vipCustomerChannel', GameConfig.smallChannelSimpleName) &&
    isListed('vipCustomerPackage', GameConfig.channelPackage)
  );
}
