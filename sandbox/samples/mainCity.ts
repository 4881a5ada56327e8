/** Sample data for `npm run shot`, which draws the screens of the main city and its tabs. */
import { eFnId } from '../../src/core/defs/eFnId';
import { MainCityTab } from '../../src/core/defs/MainCityTab';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { timer } from '../../src/engine';
import { AppFacade } from '../../src/framework/AppFacade';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { LimitGiftProxy } from '../../src/model/limitGift/LimitGiftProxy';
import { hideWelcome } from './support/hideWelcome';
import { offerNewHandGift } from './support/newHandGift';

/** Faults that `npm run shot -- --tour` ignores, because they are intended. */
export const meant = {
  // The main city can't be closed. The button of the test console covers the end of the last chat line.
  MainCityView: { stays: true, texts: ['lbLine'] },
  // The menu covers all controls of the city. The next tap only closes the menu.
  MainCityView$offers: { covered: ['*'] },
  // A stamp covers the numbers of gifts that are already claimed.
  EnterGameDialog: { texts: ['labNum'] },
};

const city = (tabIndex?: MainCityTab) => () => {
  hideWelcome();
  return tabIndex === undefined ? undefined : TabArgs.create({ tabIndex });
};

export const MainCityView = city();
export const MainCityView$shops = city(MainCityTab.mainShop);
export const MainCityView$home = city(MainCityTab.Home);
export const MainCityView$building = city(MainCityTab.Building);
/** Shows small icons of packs, which count down the time that is left to buy them. */
export const MainCityView$gift = async () => {
  offerNewHandGift();
  await LimitGiftProxy.re.sendLimitGiftCheck([2]);
  return city(MainCityTab.mainShop)();
};
export const MainCityView$gifts = async () => {
  offerNewHandGift();
  await LimitGiftProxy.re.sendLimitGiftCheck([2]);
  return city(MainCityTab.Building)();
};

/** Shows the menu of everything that is sold. It opens shortly after the city. */
export const MainCityView$offers = () => {
  timer.once(200, AppFacade.it, openOffers);
  return city(MainCityTab.Building)();
};

const openOffers = () => AppFacade.it.sendNotification(NotifyName.MainCityFunctionBtns, [eFnId.SuperOneyuan, 120, 300]);
