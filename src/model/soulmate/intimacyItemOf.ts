/** Finds the item whose count is the intimacy with a soulmate. */
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { CmdItemType } from '../../runtime/net/protocol/enums';

export function intimacyItemOf(soulmateRefId: number): number {
  const rows = ItemRefMgr.it.getItemRefs(CmdItemType.soulmateIntimacyType) ?? [];
  return rows.find(({ effectValue }) => effectValue === String(soulmateRefId))?.refId ?? 0;
}
