/**
 * Maps numbers from the game's data to the names that players see, such as 1 to the name of a gender. The names are
 * copied from `Lang` when this file loads.
 */
import { Lang } from '../text/Lang';

import type { ByNumber } from './ByNumber';

export const numberChange: ByNumber = {
  1: Lang.p99,
  2: Lang.p100,
  3: Lang.p101,
};

export const Rome: ByNumber = {
  1: 'Ⅰ',
  2: 'Ⅱ',
  3: 'Ⅲ',
  4: 'Ⅳ',
  5: 'Ⅴ',
};

export const Gender: ByNumber = {
  1: Lang.p134,
  2: Lang.p135,
};

/** Countries that talents (staff members) come from. */
export const Country: ByNumber = {
  0: Lang.p623,
  1: Lang.p888,
  2: Lang.p889,
  3: Lang.p890,
  4: Lang.p890xy,
};

/** Labels that tell which attribute of a talent (staff member) grows faster: attack, health, or neither. */
export const TalentGrowingType: ByNumber = {
  1: Lang.p142,
  2: Lang.p143,
  3: Lang.p882,
};

/** Names of the quality levels of talents (staff members). Each level is named after a colour. */
export const TalentOrderColorName: ByNumber = {
  0: Lang.p915,
  1: Lang.p915,
  2: Lang.p916,
  3: Lang.p917,
  4: Lang.p918,
  5: Lang.p919,
  6: Lang.p919p,
  7: Lang.p919pp,
};

/** Letter for each quality of a talent (staff member), used in names of animations such as `animation_a`. */
export const TalentOrderCharacter: ByNumber = {
  1: 'a',
  2: 'b',
  3: 'c',
  4: 'd',
  5: 'e',
};

/** Names of the attributes of talents (staff members), by `eAttributeType`. */
export const ATTR_STR_MAP: ByNumber = {
  1: Lang.p404,
  2: Lang.p405,
  3: Lang.p405,
  4: Lang.p406,
  5: Lang.p406,
  6: Lang.p407,
  7: Lang.p408,
  8: Lang.p409,
  9: Lang.p410,
  10: Lang.p879,
  11: Lang.p880,
  99: Lang.p411,
};

/** Names of quality levels for the products that players develop and sell. */
export const InvestmentName: ByNumber = {
  1: Lang.m223,
  2: Lang.m224,
  3: Lang.m225,
  4: Lang.m226,
  5: Lang.m227,
};

/** Names for kinds of goals, such as income goals and social goals. Players get rewards when they reach a goal. */
export const MakeTotalTargetName: ByNumber = {
  1: Lang.x206,
  2: Lang.x207,
  3: Lang.x208,
  4: Lang.x209,
  5: Lang.x210,
};

/** Names of the tabs in the club for paying players (贵客雅集), by `eHouseElite`. */
export const eHouseEliteAccount: ByNumber = {
  1: Lang.xf95,
  2: Lang.xf96,
};

/** Messages that the bag shows if a tab has no items, by `eITEM_TYPE`. The message 888 is never shown. */
export const BagViewTips: ByNumber = {
  1: Lang.xf62,
  2: Lang.xf63,
  24: Lang.xf64,
  888: Lang.xf65,
};

/**
 * Labels by `buyType`, such as "Limit this week:". They stand before the number of items that the player can still buy.
 * Unknown types use the label of type 3.
 */
export const ShopItemBuyTypeLang: ByNumber = {
  1: Lang.zz38,
  2: Lang.zz39,
  3: Lang.zz40,
  4: Lang.zz41,
  5: Lang.zz42,
};

/**
 * Names of the chat's tabs, by `eCHAT_TAB`. Each name is two characters with a space between them, such as "世 界". The
 * tabs remove the space.
 */
export const chatShowTips: ByNumber = {
  0: Lang.p999,
  1: Lang.p896,
  2: Lang.p897,
  3: Lang.p898,
  4: Lang.p899,
};

/** Names of the chat's tabs on the screens of cross-server activities. The keys are `ChatChannel` values. */
export const ChatChannelName: ByNumber = {
  2: Lang.p897,
  11: Lang.m282,
  12: Lang.m282,
};
