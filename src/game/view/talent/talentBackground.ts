/** Shows a talent's (staff member's) portrait, and a background that depends on their quality. */
import { eImgTalentBg } from '../../../core/defs/eImgTalentBg';
import { eImgTalentQualityBg } from '../../../core/defs/eImgTalentQualityBg';
import type { Image } from '../../../engine';
import type { TalentRef } from '../../../model/talent/config/TalentRefMgr';
import { AutoAssetMgr } from '../../../runtime/assets/AutoAssetMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';

/** Highest quality of a talent that has its own background. Talents of a higher quality get the same background. */
const HIGHEST = 6;

interface Background {
  imgBg: Image;
  imgQualityBg: Image;
}

export function showTalentBackground({ imgBg, imgQualityBg }: Background, order: number) {
  const grade = Math.min(order, HIGHEST);
  changePicture(imgBg, `ui/bg/${eImgTalentBg[grade]}.png`);
  changePicture(imgQualityBg, `ui/bg/${eImgTalentQualityBg[grade]}.png`);
}

export function showTalentPortrait(view: Background & { imgPlayer: Image }, row: TalentRef, order: number) {
  showTalentBackground(view, order);
  changePicture(view.imgPlayer, PathUtil.getPaintingLargeBg(row, false));
  view.imgPlayer.hideOld();
}

/**
 * Replaces the picture of a node, and reports that the node no longer uses the old picture, which can then be unloaded.
 */
function changePicture(image: Image, skin: string) {
  if (image.skin === skin) return;
  AutoAssetMgr.it.removerAssetRef(image.skin, image, false);
  image.skin = skin;
}
