/** Checks which god the player can buy for the temple with real money. The gods are sold one after another. */
import { TimerUtils } from '../../core/util/TimerUtils';
import { GlobalData } from '../player/GlobalData';
import { TempleProxy } from './TempleProxy';
import type { TempleBuyRef } from './TempleRefMgr';

/**
 * Returns true if the player can buy the god now. Only the server knows which god is offered next, because it skips
 * gods that the player owns or can get for free.
 */
export function isGodOnSale({ refId, level, openDay, preBuy }: TempleBuyRef) {
  const { re } = TempleProxy;
  if (level > GlobalData.player.level || openDay > TimerUtils.distanceOpenServiceDay()) return false;
  return re.getBuyInfo()?.curRefId === refId && !re.hasBuy(refId) && (!preBuy || re.hasBuy(preBuy));
}
