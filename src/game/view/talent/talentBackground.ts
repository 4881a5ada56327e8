/** A talent's portrait, and what stands behind it by her order; above the last picture the last one serves. */
import { eImgTalentBg } from '../../../core/defs/eImgTalentBg';
import { eImgTalentQualityBg } from '../../../core/defs/eImgTalentQualityBg';
import type { Image } from '../../../engine';
import type { TalentRef } from '../../../model/talent/config/TalentRefMgr';
import { AutoAssetMgr } from '../../../runtime/assets/AutoAssetMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';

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
}

/** The node stays, so it gives up its last picture itself. */
function changePicture(image: Image, skin: string) {
  if (image.skin === skin) return;
  AutoAssetMgr.it.removerAssetRef(image.skin, image, false);
  image.skin = skin;
}
