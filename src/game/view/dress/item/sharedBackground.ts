/** Returns the background path that another player sent, or an empty text if the wardrobe has no such background. */
import { ClothingBackgroundRefMgr } from '../../../../core/config/ClothingBackgroundRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export function sharedBackground(path: string | null | undefined): string {
  const isKnown = ClothingBackgroundRefMgr.it.getAllRefs().some((row) => PathUtil.getBgJpg(row.path) === path);
  return isKnown && path ? path : '';
}
