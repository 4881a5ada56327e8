/**
 * Background behind the portrait of a talent (staff member). The value is the talent's quality, the name is the
 * picture's file name.
 */
export enum eImgTalentBg {
  partner_img_green_01 = 1,
  partner_img_blue_00 = 2,
  partner_img_purlie_04 = 3,
  partner_img_orange_03 = 4,
  partner_img_gules_02 = 5,
  partner_img_purlie_05 = 6,
}
