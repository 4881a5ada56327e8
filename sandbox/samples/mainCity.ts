/** Sample data with which `npm run shot` draws the screens of the main city and its tabs. */
import { eFnId } from '../../src/core/defs/eFnId';
import { MainCityTab } from '../../src/core/defs/MainCityTab';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { timer } from '../../src/engine';
import { AppFacade } from '../../src/framework/AppFacade';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { LimitGiftProxy } from '../../src/model/limitGift/LimitGiftProxy';
import { hideWelcome } from './support/hideWelcome';
import { offerNewHandGift } from './support/newHandGift';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // The main city can't be closed. The button of the test console covers the end of the last chat line.
  MainCityView: { stays: true, texts: ['lbLine'] },
  // The menu of offers covers all controls of the city, because the next tap should only close the menu.
  MainCityView$offers: { covered: ['*'] },
  // On claimed gifts, a stamp covers the number of items (`labNum`). This is intended.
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
/** Shows the small icons of packs that are sold for a short time. Each icon counts down the time that is left. */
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

/** Opens the main city and, a moment later, its menu of offers. */
export const MainCityView$offers = () => {
  timer.once(200, AppFacade.it, openOffers);
  return city(MainCityTab.Building)();
};

const openOffers = () => AppFacade.it.sendNotification(NotifyName.MainCityFunctionBtns, [eFnId.SuperOneyuan, 120, 300]);
