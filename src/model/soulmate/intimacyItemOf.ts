/** Finds the item that represents the intimacy with a soulmate: the player owns one for each point of intimacy. */
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { CmdItemType } from '../../runtime/net/protocol/enums';

export function intimacyItemOf(soulmateRefId: number): number {
  const rows = ItemRefMgr.it.getItemRefs(CmdItemType.soulmateIntimacyType) ?? [];
  return rows.find(({ effectValue }) => effectValue === String(soulmateRefId))?.refId ?? 0;
}
