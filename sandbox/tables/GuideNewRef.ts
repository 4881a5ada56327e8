/**
 * Sample data tables of the new-player guide: the opening story and a first tour of the city. Steps for main tasks are
 * in the same files as those tasks.
 */
import type { GuideNewRef as Row } from '../../src/core/config/GuideNewRef';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { EGuideTips } from '../../src/core/defs/EGuideTips';
import { step } from './support/guideRows';

const inCity = (text: string) => ({ name: 'MainCityView', text });

export const GuideNewRef: Row[] = [
  // Plays the opening story at the first login. Later, players go directly to the city.
  { ...step, refId: 110, group: 1, order: 1, tipType: EGuideTips.None, exeInfo: { external: 'GuideExeAnimationBO' } },

  {
    ...step,
    refId: 201,
    group: 2,
    order: 1,
    uiId: CGuideUid.uid103,
    exeInfo: inCity('掌柜的，恭喜商号开张！先去城坊走一走，认认路。'),
  },
  { ...step, refId: 203, group: 2, order: 3, uiId: CGuideUid.uid1, exeInfo: inCity('累了，就回家园歇歇脚。') },
  {
    ...step,
    refId: 204,
    group: 2,
    order: 4,
    uiId: CGuideUid.uid102,
    must: 1,
    exeInfo: inCity('生意都在商街：铺子时时进账，您多来照看。祝掌柜的财源广进！'),
  },
  { ...step, refId: 205, group: 2, order: 5, uiId: CGuideUid.uid28, exeInfo: inCity('接下来该做什么，这里都写着。') },
];

/**
 * Steps that lead players back to where they left the guide. This guide needs none, because players always start in the
 * city.
 */
export const GuideNewAuxiliaryRef: Row[] = [];
