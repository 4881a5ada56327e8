/** The item that counts how close a soulmate is; 0 for somebody without one. */
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { CmdItemType } from '../../runtime/net/protocol/enums';

export function intimacyItemOf(soulmateRefId: number): number {
  const rows = ItemRefMgr.it.getItemRefs(CmdItemType.soulmateIntimacyType) ?? [];
  return rows.find(({ effectValue }) => effectValue === String(soulmateRefId))?.refId ?? 0;
}
