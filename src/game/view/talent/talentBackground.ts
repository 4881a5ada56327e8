/** What stands behind a talent's portrait, by her order; above the last picture the last one serves. */
import { eImgTalentBg } from '../../../core/defs/eImgTalentBg';
import { eImgTalentQualityBg } from '../../../core/defs/eImgTalentQualityBg';
import type { Image } from '../../../engine';

const HIGHEST = 6;

export function showTalentBackground({ imgBg, imgQualityBg }: { imgBg: Image; imgQualityBg: Image }, order: number) {
  const grade = Math.min(order, HIGHEST);
  imgBg.skin = `ui/bg/${eImgTalentBg[grade]}.png`;
  imgQualityBg.skin = `ui/bg/${eImgTalentQualityBg[grade]}.png`;
}
