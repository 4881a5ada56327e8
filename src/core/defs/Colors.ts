/** Colours of the game: by name, and by the quality of items and talents (staff members). */
import type { ByNumber } from './ByNumber';

export const ColorConsts = {
  WHITE: '#ffffff',
  GREEN: '#66c784',
  GREEN1: '#00a11a',
  GREEN4: '#77f37b',
  GREEN5: '#37b73b',
  GREEN6: '#42f10b',
  GREEN7: '#1da649',
  GREEN8: '#3EB345',
  GREEN9: '#01ad4a',
  GREEN10: '#57a74f',
  QUALITY_GREEN: '#1ea009',
  BLUE: '#23abec',
  BLUE1: '#73b4f5',
  BLUE3: '#b0c5e1',
  QUALITY_BLUE: '#1cb2e7',
  ORANGE: '#f3807e',
  ORANGE2: '#ffd053',
  ORANGE3: '#ffed99',
  RED: '#ee423f',
  RED1: '#ff3232',
  RED2: '#eb2f2f',
  RED5: '#ec7977',
  RED6: '#fe0707',
  RED7: '#ff625e',
  RED8: '#ea4d49',
  RED9: '#ef5555',
  RED10: '#ee685f',
  RED11: '#d89570',
  QUALITY_RED: '#df4545',
  BLACK: '#000000',
  BLACKBLUE: '#4a5375',
  QUALITY_GRAY: '#808080',
  GRAY1: '#b0c5e1',
  YELLOW: '#fffcca',
  QUALITY_PURPLE: '#945cdf',
  PURPLE1: '#c07ff5',
  PURPLE2: '#e3cffe',
  PURPLE3: '#a78ccb',
  YELLOW3: '#fea74a',
  QUALITY_YELLOW: '#ee8e1d',
  QUALITY_YELLOW1: '#a18e64',
  YELLOW5: '#b59079',
  YELLOW6: '#8d7239',
  YELLOW7: '#7f5728',
  YELLOW8: '#9f7457',
  PINK: '#e79392',
  GREY1: '#949494',
  Orange1: '#e9895f',
  Orange2: '#e2955c',
} as const;

export const TALENT_TAG_COLOR = {
  RED: '#d95753',
  BLUE: '#65aad3',
  GREEN: '#a0cb8d',
  YELLOW: '#dfc446',
  ORANGE: '#dda56a',
  RED1: '#e68a8b',
} as const;

/** Returns green if a condition is met, otherwise red. */
export const JudgeColor = (isMet: boolean) => (isMet ? '#22a74a' : '#f04b4b');

/** Text colours by quality, from plain to best. They are dark, for light backgrounds. */
export const ItemColor: ByNumber = {
  0: '#5a3a22',
  1: '#1b7a33',
  2: '#1f5fa8',
  3: '#8e3db3',
  4: '#b5540f',
  5: '#c62f4a',
  6: '#c2357a',
  7: '#0f7a78',
};

/** Text colours by quality, for dark backgrounds. */
export const ItemColorOnDark: ByNumber = {
  0: '#fff3d6',
  1: '#8fe0a0',
  2: '#8fc8ff',
  3: '#dcaef5',
  4: '#ffbe78',
  5: '#ff9dac',
  6: '#ff9fce',
  7: '#84e0da',
};

export const TalentNameOrderColor = ItemColor;
export const TalentLevelOrderColor = ItemColor;
export const InvestmentColor = ItemColor;
export const InvestmentItemColor = ItemColor;

export const eActivityColor: ByNumber = {
  1: '#66c784',
  2: '#65aad3',
  3: '#a68ccb',
  4: '#dda56a',
};
