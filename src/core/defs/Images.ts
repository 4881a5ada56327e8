/**
 * Maps ids, such as those of attributes and ranks, to pictures. A picture is a path, or a file name in an icon folder.
 */
import type { ByNumber } from './ByNumber';

/** Backgrounds for the results of arena battles, by `eArenaType`. */
export const ArenaImgCountry: ByNumber = {
  1: 'ui/common/gg_88_2.png',
  2: 'ui/common/gg_88_1.png',
  3: 'ui/common/gg_88_2.png',
  4: 'ui/common/gg_88_1.png',
};

/** Arrows for a better or worse rank after an arena battle, by `eArenaType`. */
export const ArenaArrowImgCountry: ByNumber = {
  1: 'ui/common/gg_87.png',
  2: 'ui/common/gg_87_2.png',
  3: 'ui/common/gg_87.png',
  4: 'ui/common/gg_87_2.png',
};

/** Icons for the attributes of talents (staff members), by `eAttributeType`. */
export const ATTR_SKIN_MAP: ByNumber = {
  1: 'ui/common/gg_sx_jy_1.png',
  2: 'ui/common/gg_sx_kc_1.png',
  3: 'ui/common/gg_sx_kc_1.png',
  4: 'ui/common/gg_sx_sq_1.png',
  5: 'ui/common/gg_sx_sq_1.png',
  6: 'ui/common/gg_sx_lb_1.png',
  7: 'ui/common/gg_sx_lb_1.png',
  8: 'ui/common/gg_sx_lb_1.png',
  9: 'ui/common/gg_sx_lb_1.png',
  99: 'ui/common/gg_sx_sl_1.png',
};

export const ATTR_ICON_MAP: ByNumber = {
  1: 'icon_shengming',
  2: 'icon_shengming',
  3: 'icon_wugong',
  4: 'icon_mogong',
  5: 'icon_wufang',
  6: 'icon_mofang',
  7: 'icon_baojishanghai',
  9: 'b-baojigailv',
  10: 'b-shanbi',
  11: 'b-mingzhong',
  12: 'icon_jiashang',
  13: 'icon_jianshang',
  14: 'icon_sudu',
  15: 'icon_juli',
  23: 'icon_baojishanghai',
  29: 'icon_b-zlxg',
  34: 'icon_b-wlshjm',
  35: 'icon_b-mfshjm',
  50: 'icon_kongzhi',
  51: 'icon_kangkong',
  52: 'icon_kangbao',
  53: 'icon_b-zlxg',
  54: 'icon_shouliao',
  55: 'icon_b-ws',
  56: 'icon_b-fashang',
  57: 'icon_b-wlshjm',
  58: 'icon_b-mfshjm',
  1000: 'icon_leixing',
  1001: 'b-youxianjuli',
};

/** Pictures for the quality levels of the products that players develop and sell. */
export const InvestmentItemQuality: ByNumber = {
  1: 'ui/investment/txt_yz_f.png',
  2: 'ui/investment/txt_yz_p.png',
  3: 'ui/investment/txt_yz_l.png',
  4: 'ui/investment/txt_yz_y.png',
  5: 'ui/investment/txt_yz_z.png',
};

export const MakeTotalTargetImgTitle: ByNumber = {
  1: 'ui/makeMoney/zjmb_01_1.png',
  2: 'ui/makeMoney/zjmb_01_4.png',
  3: 'ui/makeMoney/zjmb_01_2.png',
  4: 'ui/makeMoney/zjmb_01_3.png',
  5: 'ui/makeMoney/zjmb_01_5.png',
};

export const MakeTotalTargetImgTalent: ByNumber = {
  1: 'ui/makeMoney/zjmb_02_1.png',
  2: 'ui/makeMoney/zjmb_02_4.png',
  3: 'ui/makeMoney/zjmb_02_2.png',
  4: 'ui/makeMoney/zjmb_02_3.png',
  5: 'ui/makeMoney/zjmb_02_5.png',
};

/** Pictures with the titles of the welcome gifts (进城贺礼), which new players claim. */
export const eEnterGameWelafe: ByNumber = {
  1: 'ui/enterGame/jyfl_04_1.png',
  2: 'ui/enterGame/jyfl_04_2.png',
  3: 'ui/enterGame/jyfl_04_3.png',
};

/** Pictures for the tabs of the club for paying players (贵客雅集), by `eHouseElite`. They show account books. */
export const eHouseEliteAccountbook: ByNumber = {
  1: 'ui/houseElite/jyzb_06_1.png',
  2: 'ui/houseElite/jyzb_06_2.png',
  3: 'ui/houseElite/jyzb_06_3.png',
};

/**
 * Label that shows a player's merchant rank or position in the guild: picture, outline colour of the text, and width.
 */
export type Tag = readonly [image: string, stroke: string, width: number];

/**
 * Labels of merchant ranks. Each key is the highest rank that uses the label. Ranks above the last key use the last
 * label.
 */
export const IDENTITY_TAG: Readonly<Record<number, Tag>> = {
  6: ['ui/main/fontui_main_img_title_01.png', '#34a7a2', 150],
  11: ['ui/main/fontui_main_img_title_02.png', '#5895d6', 150],
  16: ['ui/main/fontui_main_img_title_03.png', '#f87070', 150],
  21: ['ui/main/fontui_main_img_title_04.png', '#d1881f', 150],
};

/** Labels of positions in the guild, from member (1) to leader (4). */
export const GUILD_TAG: Readonly<Record<number, Tag>> = {
  1: ['ui/common/fontui_chat_img_cy.png', '#70cac4', 113],
  2: ['ui/common/fontui_chat_img_jy.png', '#6ab1de', 113],
  3: ['ui/common/fontui_chat_img_fhz.png', '#fa9978', 113],
  4: ['ui/common/fontui_chat_img_hz.png', '#fa9978', 113],
};
