/** The gods who come for money are sold one after the other: whether it is this one's turn. */
import { TimerUtils } from '../../core/util/TimerUtils';
import { GlobalData } from '../player/GlobalData';
import { TempleProxy } from './TempleProxy';
import type { TempleBuyRef } from './TempleRefMgr';

/** One who came for nothing counts as bought: only the server knows whose turn it is then. */
export function isGodOnSale({ refId, level, openDay, preBuy }: TempleBuyRef) {
  const { re } = TempleProxy;
  if (level > GlobalData.player.level || openDay > TimerUtils.distanceOpenServiceDay()) return false;
  return re.getBuyInfo()?.curRefId === refId && !re.hasBuy(refId) && (!preBuy || re.hasBuy(preBuy));
}
