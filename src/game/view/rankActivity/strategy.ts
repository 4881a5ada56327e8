/** Opens a dialog that explains how to raise the score in a ranking contest, with links to the right screens. */
import { Lang } from '../../../core/text/Lang';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { RankActivityRef } from '../../../model/rankActivity/rankActivityTables';

export function openStrategy({ getAway, desc, name }: RankActivityRef, text = desc) {
  const ways = getAway.split(',').map(Number).filter(Boolean);
  ViewMgr.it.pushByName('GetWayDescDialog', [ways, text, name + Lang.p175]);
}
