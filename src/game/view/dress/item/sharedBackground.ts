/** Checks the background of another player's outfit: only backgrounds from the wardrobe are allowed. */
import { ClothingBackgroundRefMgr } from '../../../../core/config/ClothingBackgroundRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export function sharedBackground(path: string | null | undefined): string {
  const isKnown = ClothingBackgroundRefMgr.it.getAllRefs().some((row) => PathUtil.getBgJpg(row.path) === path);
  return isKnown && path ? path : '';
}
