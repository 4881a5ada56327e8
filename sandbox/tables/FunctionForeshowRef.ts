/** Announcements of functions that are still to open, with what waits for the player then; only those that stand are made. */
import type { FunctionForeshowRef as Row } from '../../src/core/config/FunctionOpenRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { stands } from './support/functions';

export const FunctionOpenRef = [stands(eFnId.foreshow)];

const announced: readonly (readonly [fnId: eFnId, color: string, pic: string, desc: string, reward: string])[] = [
  [eFnId.shop, '#a8552f', 'shop', '四方好货日日上新，银两、铜钱皆可买。', '1_100005_200'],
  [eFnId.soulmate, '#a8425a', 'soulmate', '与知己相逢相伴，共度良辰。', '1_200127_3'],
  [eFnId.welfare, '#a8552f', 'welfare', '每日签到，好礼不断。', '1_100002_30'],
  [eFnId.vehicle, '#2f6f6a', 'vehicle', '备一辆好车，门客出行更有面子。', '1_200009_10'],
  [eFnId.arena, '#7d4a8c', 'arena', '与城中同行一较高下。', '1_100002_50'],
  [eFnId.pet, '#2f6f6a', 'pet', '孵一枚蛋，养一只灵宠。', '1_200114_1'],
  [eFnId.easyPass, '#7d4a8c', 'easyPass', '日日做任务，级级有奖励。', '1_100002_50'],
  [eFnId.fashionShow, '#a8425a', 'fashionShow', '霓裳登台，满城争看。', '1_200067_5'],
  [eFnId.mihui, '#a8425a', 'mihui', '赴知己的蜜会，听他说一段往事。', '1_200106_2'],
  [eFnId.FashionCompetition, '#a8552f', 'fashionCompetition', '以一身搭配，与全城佳人争艳。', '1_200118_2'],
  [eFnId.DesignWorkshop, '#7d4a8c', 'designWorkshop', '裁云剪月，做自己的新衣。', '1_200118_2'],
  [eFnId.guild, '#2f6f6a', 'guild', '同道相携，共谋商路。', '1_100002_100'],
];

export const FunctionForeshowRef: Row[] = announced.map(([refId, color, pic, desc, reward], index) => ({
  ...{ refId, color, pic, desc, reward },
  order: index + 1,
}));
