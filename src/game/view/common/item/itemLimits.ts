/** Limits of items that refill by themselves, such as stamina: how many a player can have, and can buy today. */
import { VipModuleChallengeCountRefMgr } from '../../../../core/config/VipModuleChallengeCountRefMgr';
import { eDestinyPrivigeEffect } from '../../../../core/defs/eDestinyPrivigeEffect';
import { eItem } from '../../../../core/defs/eItem';
import { ePrivilegeEffectRefId } from '../../../../core/defs/ePrivilegeEffectRefId';
import { callNamed, type NamedCall } from '../../../../framework/callByName';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { GlobalData } from '../../../../model/player/GlobalData';
import { VipProxy } from '../../../../model/vip/VipProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';

/** Items that refill by themselves. The values are calls that return how much a privilege adds to the item's limit. */
const refilled: Record<number, NamedCall | null> = {
  [eItem.HOUSE_CONTRACT]: null,
  [eItem.INJECTION_NUM]: null,
  [eItem.BargainNum]: null,
  [eItem.PHYSICAL]: null,
  [eItem.STALL_STRENGTH]: null,
  [eItem.POSTCARD]: ['PrivilegeProxy', 'getPrivigeNum', ePrivilegeEffectRefId.Privige5],
  [eItem.SILK_ROAD_COIN2]: ['DestinyProxy', 'getPrivigeNum', eDestinyPrivigeEffect.Privige13],
};
const MORE_POSTCARDS: NamedCall = ['PrivilegeProxy', 'getPrivigeNum', ePrivilegeEffectRefId.Privige6];

const numberOf = (call: NamedCall | null) => (call && (callNamed(...call) as number | undefined)) || 0;

/** Returns how many of an item the player can have, or undefined if there is no limit. */
export function limitOf(refId: number): number | undefined {
  if (refId === eItem.AUDITION_NUM) {
    const accessor = 'BuildingStarNewConfigRefMgr';
    return (callNamed(accessor, 'getBuildingStarNewConfigRefDicttRefById', 1) as { pkCount: number } | undefined)
      ?.pkCount;
  }
  if (!(refId in refilled)) return undefined;
  const { vipLevel } = GlobalData.player;
  const row = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(vipLevel, refId);
  return row ? row.restoreLimit + numberOf(refilled[refId]) : undefined;
}

/** How many more of an item the player can buy today, and at which price. */
export interface BuysLeft {
  count: number;
  /** Price of the next purchase. Empty if no price is known. */
  cost: readonly ItemVO[];
}

/**
 * Notifications after which the limit or the price of purchases can change: after an earlier purchase, at midnight, or
 * when the player gets a new VIP level or privilege card.
 */
export const buysLeftNews = [
  CmdCode.VipBuyModuleChallengeCount,
  CmdCode.VipModuleChallengeCountList,
  CmdCode.VipModuleChallengeCountBc,
  CmdCode.PlayerBc,
  CmdCode.PrivilegeCardPayBc,
] as const;

export function buysLeftOf(refId: number): BuysLeft {
  const { count, cost } = VipProxy.re.getModuleLeftBuyCount(refId);
  return { count: count + (refId === eItem.POSTCARD ? numberOf(MORE_POSTCARDS) : 0), cost };
}
