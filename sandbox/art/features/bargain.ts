/** Placeholder pictures for bargaining (players use sales tricks to sell products), drawn by code. */
import { type Column, grades, is, item, type Pictures, tag } from '../looks';

export const pictures: Pictures = {
  'ui/bargain': {
    ...grades('szxt_pj_', (grade) => grade),
    // Icons of the sales tricks with which players sell products.
    ...Object.fromEntries(
      '铃|糕点|书信|礼盒|画卷|令牌|红包|公平秤|笔墨|团扇|灯|香囊|罗裙|烟花|印章|茶'
        .split('|')
        .map((thing, index) => [`trick_${index + 1}`, item(thing, 120)]),
    ),
    new_stage: item('宝箱', 220),
    dh_14: tag('green:小试', 72, 32),
    dh_15: tag('blue:热卖', 72, 32),
    dh_16: tag('purple:抢手', 72, 32),
    dh_17: tag('orange:爆款', 72, 32),
    dh_18: tag('red:绝品', 72, 32),
    ...Object.fromEntries(
      ['river', 'garden', 'city', 'night'].map((look, index) => [`stage_${index + 1}`, is('scene', 630, 330, look)]),
    ),
  },
};

export const columns: readonly Column[] = [
  ['BargainStageRef', 'bg2', 'ui/bargain/*.png'],
  ['BargainTypeRandomRef', 'buildingPath', 'ui/bargain/*.png'],
  ['BargainTypeRandomRef', 'bigIcon', 'ui/mainline/map/*.jpg'],
];
