/** The tabs of the main city that open a screen over it. */
import { eFnId } from '../../../core/defs/eFnId';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';

interface CityScreen {
  /** The function that has to be open. */
  fnId?: eFnId;
  /** What it needs of the server first. */
  prepare?(): unknown;
  /** With what the sender of the tab change added. */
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
