/**
 * Data tables of the feature preview, where players see which features they can unlock later, and claim a gift for
 * each. Features that aren't built yet are left out automatically.
 */
import type { FunctionForeshowRef as Row } from '../../src/core/config/FunctionOpenRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { stands } from './support/functions';

/**
 * Holds a row for the preview itself and for nothing else. The features in `announced` get no row
 * here; this file only refers to them by their ids.
 */
export const FunctionOpenRef = [stands(eFnId.foreshow)];

/** Announced features, in the order in which players unlock them. */
const announced: readonly (readonly [fnId: eFnId, color: string, pic: string, desc: string, reward: string])[] = [
  [eFnId.shop, '#a8552f', 'shop', '四方好货日日上新，银两、铜钱皆可买。', '1_100005_200'],
  [eFnId.soulmate, '#a8425a', 'soulmate', '与知己相逢相伴，共度良辰。', '1_200127_3'],
  [eFnId.welfare, '#a8552f', 'welfare', '每日签到，好礼不断。', '1_100002_30'],
  [eFnId.vehicle, '#2f6f6a', 'vehicle', '备一辆好车，门客出行更有面子。', '1_200009_10'],
  [eFnId.wishTree, '#a8425a', 'wishTree', '红绸系上枝头，心愿自有回音。', '1_100002_50'],
  [eFnId.arena, '#7d4a8c', 'arena', '与城中同行一较高下。', '1_100002_50'],
  [eFnId.guild, '#2f6f6a', 'guild', '同道相携，共谋商路。', '1_100002_100'],
  [eFnId.pet, '#2f6f6a', 'pet', '孵一枚蛋，养一只灵宠。', '1_200114_1'],
  [eFnId.farm, '#2f6f6a', 'farm', '春种一粒种，秋来满园香。', '1_100005_500'],
  [eFnId.easyPass, '#7d4a8c', 'easyPass', '日日做任务，级级有奖励。', '1_100002_50'],
  [eFnId.manor, '#2f6f6a', 'manor', '一方庭院，照自己的心意来修。', '1_100002_50'],
  [eFnId.investor, '#a8552f', 'investor', '研成新品，与人一同上市。', '1_100005_500'],
  [eFnId.fashionShow, '#a8425a', 'fashionShow', '霓裳登台，满城争看。', '1_200067_5'],
  [eFnId.stall, '#a8552f', 'stall', '支起小摊，叫卖声里见真章。', '1_100002_50'],
  [eFnId.mihui, '#a8425a', 'mihui', '赴知己的蜜会，听他说一段往事。', '1_200106_2'],
  [eFnId.SilkRoad, '#a8552f', 'silkRoad', '驼铃响处，一路皆是买卖。', '1_100002_50'],
  [eFnId.FashionCompetition, '#a8552f', 'fashionCompetition', '以一身搭配，与全城佳人争艳。', '1_200118_2'],
  [eFnId.supper, '#7d4a8c', 'supper', '炉火一开，百味出炉。', '1_100002_50'],
  [eFnId.DesignWorkshop, '#7d4a8c', 'designWorkshop', '裁云剪月，做自己的新衣。', '1_200118_2'],
  [eFnId.Temple, '#a8552f', 'temple', '五路财神，各有各的福气。', '1_100002_50'],
  [eFnId.kfStall, '#a8552f', 'kfStall', '别城的行家，也来摆摊了。', '1_100002_100'],
  [eFnId.Invest, '#7d4a8c', 'invest', '三城商战，同乡并肩。', '1_100002_100'],
];

/**
 * Turns each tuple into a row. The id of the feature becomes `refId`, so a feature may be
 * announced only once. `order` comes from the position: the shop gets 1, the soulmates get 2, and
 * the last entry gets 22. To move a feature in the preview, move its line; all later numbers shift
 * by themselves. Nothing is filtered here, so the numbers also count features that aren't built
 * yet. Color, picture, description and reward are all plain strings, so the compiler doesn't
 * notice if two of them are swapped in a tuple.
 */
export const FunctionForeshowRef: Row[] = announced.map(([refId, color, pic, desc, reward], index) => ({
  refId,
  color,
  pic,
  desc,
  reward,
  order: index + 1,
}));
