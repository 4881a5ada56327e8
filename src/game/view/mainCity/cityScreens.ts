/** The tabs of the main city that open a screen over it. */
import { eFnId } from '../../../core/defs/eFnId';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';

interface CityScreen {
  name: string;
  /** The function that has to be open. */
  fnId?: eFnId;
  /** What it needs of the server first. */
  prepare?(): unknown;
  /** From what the sender of the tab change added. */
  args?(extra: unknown): unknown;
}

export const cityScreens: Partial<Record<MainCityTab, CityScreen>> = {
  [MainCityTab.Bag]: { name: 'BagView', args: (tab) => tab },
  [MainCityTab.Talent]: { name: 'TalentInfoView', fnId: eFnId.talent },
  [MainCityTab.Mainline]: {
    name: 'MainlineChapterView',
    fnId: eFnId.main,
    prepare: () => MainlineProxy.re.requestSceneInfo(),
    args: (extra) => [extra],
  },
};
