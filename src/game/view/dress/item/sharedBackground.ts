/** Backgrounds that other players name: only those of the wardrobe are shown. */
import { ClothingBackgroundRefMgr } from '../../../../core/config/ClothingBackgroundRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export function sharedBackground(path: string | null | undefined): string {
  const isKnown = ClothingBackgroundRefMgr.it.getAllRefs().some((row) => PathUtil.getBgJpg(row.path) === path);
  return isKnown && path ? path : '';
}
