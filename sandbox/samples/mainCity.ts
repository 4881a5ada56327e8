/** The parts of the main city. */
import { eFnId } from '../../src/core/defs/eFnId';
import { MainCityTab } from '../../src/core/defs/MainCityTab';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { timer } from '../../src/engine';
import { AppFacade } from '../../src/framework/AppFacade';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { LimitGiftProxy } from '../../src/model/limitGift/LimitGiftProxy';
import { hideWelcome } from './support/hideWelcome';
import { offerNewHandGift } from './support/newHandGift';

export const meant = {
  // From here all ways begin. The game master's button lies over the end of the chat's last line.
  MainCityView: { stays: true, texts: ['lbLine'] },
  // A tap beside the menu only closes it.
  MainCityView$offers: { covered: ['*'] },
  // What she has already got lies under its seal.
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
/** Gifts count down beside the small icons. */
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

/** The menu of all that is sold: it opens once the city stands. */
export const MainCityView$offers = () => {
  timer.once(200, AppFacade.it, openOffers);
  return city(MainCityTab.Building)();
};

const openOffers = () => AppFacade.it.sendNotification(NotifyName.MainCityFunctionBtns, [eFnId.SuperOneyuan, 120, 300]);
