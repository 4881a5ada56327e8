/**
 * Frame around the portrait of a talent (staff member). The value is the talent's quality, the name is the picture's
 * file name.
 */
export enum eImgTalentQualityBg {
  partner_img_quality_01 = 1,
  partner_img_quality_02 = 2,
  partner_img_quality_03 = 3,
  partner_img_quality_04 = 4,
  partner_img_quality_05 = 5,
  partner_img_quality_06 = 6,
}
