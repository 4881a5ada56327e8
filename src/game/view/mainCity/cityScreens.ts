/** Tabs of the main city that open a screen instead of a tab page. */
import { eFnId } from '../../../core/defs/eFnId';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';

interface CityScreen {
  /** Feature that the player must unlock before the tab can be used. */
  fnId?: eFnId;
  /** Loads data that the screen needs from the server. */
  prepare?(): unknown;
  /** Opens the screen. The meaning of `extra` depends on the screen: for the bag, it is the tab to select. */
  open(extra?: any): unknown;
}

export const cityScreens: Partial<Record<MainCityTab, CityScreen>> = {
  [MainCityTab.Bag]: { open: (tab) => ViewMgr.it.pushByName('BagView', tab) },
  [MainCityTab.Talent]: { fnId: eFnId.talent, open: () => ViewMgr.it.pushByName('TalentInfoView') },
  [MainCityTab.Mainline]: {
    fnId: eFnId.main,
    prepare: () => MainlineProxy.re.requestSceneInfo(),
    open: (extra) => ViewMgr.it.pushByName('MainlineChapterView', [extra]),
  },
};
