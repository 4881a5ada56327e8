/**
 * Sample data with which `npm run shot` draws the screens where players buy a god with real money. Gods strengthen the
 * player's shops and talents (staff members).
 */
import { TempleProxy } from '../../src/model/temple/TempleProxy';
import { TempleRefMgr } from '../../src/model/temple/TempleRefMgr';

export const GodBuyMain = () => {
  const info = TempleProxy.re.getBuyInfo();
  if (info) info.curRefId = 1;
};
export const GodBuyDetailDialog = () => 3;
export const GodBuyTip = () => TempleRefMgr.it.getRef(3);
