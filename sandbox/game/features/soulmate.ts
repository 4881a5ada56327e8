/**
 * Server side of soulmates (知己), characters whose affection the player wins: presents, chance meetings, clothes and
 * skills, and the bonuses that talents (staff members) get from soulmates.
 */
import type { PlayerLevelRef } from '../../../src/core/config/PlayerLevelRefMgr';
import type { VipLevelRef } from '../../../src/core/config/VipLevelRefMgr';
import { ESoulmateId } from '../../../src/core/defs/ESoulmateId';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { SoulmateClothingRef } from '../../../src/model/plot/config/SoulmateClothingRefMgr';
import type { SoulmateBiographyRef } from '../../../src/model/soulmate/config/SoulmateBiographyRefMgr';
import type { SoulmateGiftRef } from '../../../src/model/soulmate/config/SoulmateGiftRefMgr';
import type { SoulmateSkillLevelRef } from '../../../src/model/soulmate/config/SoulmateSkillLevelRefMgr';
import type { SoulmateSkillRef } from '../../../src/model/soulmate/config/SoulmateSkillRefMgr';
import { valuesOfRanges, valuesOfSkills } from '../../../src/model/soulmate/soulmateStrength';
import { FightAttributionVO } from '../../../src/model/talent/FightAttributionVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdItemType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { delightOf, intimacyOf } from '../../tables/soulmate';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import type { Player } from '../Player';
import { CLAIMED, NOT_ENOUGH } from '../refusals';
import {
  addIntimacy,
  circleOf,
  findSoulmate,
  type Soulmate,
  soulmateOf,
  soulmateRecord,
  soulmateRow,
  stranger,
} from '../soulmates';
import { rowOf } from '../talents';
import { countInfo } from './refill';

declare global {
  interface Deeds {
    /** Counts the soulmates that the player has got to know, in total and by soulmate id. */
    companion: true;
    /** Counts the player's chance meetings with soulmates, in total and by soulmate id. */
    date: true;
    /** Counts the presents that the player has given to soulmates, in total and by soulmate id. */
    gift: true;
  }
}

const NO_GIFT = 1952;
const LOCKED_SKILL = 1953;
const TOP_SKILL = 1954;
const SKILL_CAP = 1955;
const NOT_HIS = 1956;
const ACTIVE = 1957;
const INACTIVE = 1958;
const NOT_TOLD = 1959;

/** Multiplier for the intimacy that the player gains with a soulmate's favourite presents. */
const FAVORITE_GIFT = 1.5;
/** How many items the player gets at a chance meeting. Players spend these items on the soulmate's skills. */
const DELIGHT = 12;
/** Minutes until the player gets one more attempt for a chance meeting. */
const MINUTES_TO_REST = 20;

const gifts = table<SoulmateGiftRef>('SoulmateGiftRef');
const clothes = new Map(table<SoulmateClothingRef>('SoulmateClothingRef').map((row) => [row.refId, row]));
const skills = new Map(table<SoulmateSkillRef>('SoulmateSkillRef').map((row) => [row.refId, row]));
const biographies = table<SoulmateBiographyRef>('SoulmateBiographyRef');
const playerLevels = new Map(table<PlayerLevelRef>('PlayerLevelRef').map((row) => [row.level, row]));
const vipLevels = new Map(table<VipLevelRef>('VipLevelRef').map((row) => [row.refId, row]));
const skillLevels = new Map(
  table<SoulmateSkillLevelRef>('SoulmateSkillLevelRef').map((row) => [`${row.effectRefId}_${row.level}`, row]),
);
const skillLevel = (skillRefId: number, level: number) =>
  skillLevels.get(`${skills.get(skillRefId)?.effectRefId}_${level}`);

/**
 * The story stage or player level at which the player meets each soulmate. One soulmate isn't in this list, because
 * players know them from the beginning.
 */
const meetings: readonly (readonly [id: ESoulmateId, kind: 'stage' | 'level', at: number])[] = [
  [ESoulmateId.SGMY, 'stage', 107],
  [ESoulmateId.LY, 'level', 10],
  [ESoulmateId.STH, 'level', 13],
];

export const startItems: Feature['startItems'] = { 200401: 5 };

export const refills: Feature['refills'] = {
  [eItem.EDGE]: {
    minutes: MINUTES_TO_REST,
    most: ({ level, vipLevel }) =>
      (playerLevels.get(level)?.soulmateRandomDialogCountLimit ?? 0) +
      (vipLevels.get(vipLevel)?.soulmateRandomDialogCountLimit ?? 0),
  },
};

/** The intimacy with each soulmate is also an item. Giving the player this item raises the intimacy. */
export const goods: Feature['goods'] = {
  [CmdItemType.soulmateIntimacyType](server, player, refId, count) {
    const soulmate = circleOf(server, player).soulmates.find((one) => intimacyOf(one.refId) === refId);
    if (soulmate) addIntimacy(server, player, soulmate, count);
    return undefined;
  },
};

export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (kind !== 'stage' && kind !== 'level') return;
  for (const [refId, by, at] of meetings) {
    if (by === kind && server.sum(player, kind) >= at && !findSoulmate(server, player, refId))
      meet(server, player, refId);
  }
};

function meet(server: GameServer, player: Player, refId: number) {
  const soulmate = stranger(refId);
  circleOf(server, player).soulmates.push(soulmate);
  server.tell(player, CmdCode.SoulmateUnlockBc, { soulmate: soulmateRecord(soulmate) });
  server.count(player, 'companion', 1, refId);
}

export const strength: Feature['strength'] = (server, player, talent) => {
  const { soulmates } = circleOf(server, player);
  const practised = soulmates.flatMap(({ skills: levels }) =>
    Object.entries(levels).flatMap(([id, level]) => {
      const skill = skills.get(Number(id));
      return skill ? { skill, row: skillLevel(skill.refId, level) } : [];
    }),
  );
  const worn = soulmates.flatMap(({ clothes: owned }) => owned.map((id) => clothes.get(id)));
  const { country } = rowOf(talent.talentRefId);
  return { soulmates: FightAttributionVO.sum([valuesOfSkills(practised, country), valuesOfRanges(worn)]) };
};

export const handlers: Handlers = {
  [CmdCode.SoulmateList]: (_, { server, player }) => ({
    soulmate: circleOf(server, player).soulmates.map(soulmateRecord),
  }),

  [CmdCode.SoulmateInfo](_, { server, player }) {
    const { favorite } = circleOf(server, player);
    const { clothingRefId } = soulmateOf(server, player, favorite);
    const { nextRestoreTime } = countInfo(server, player, eItem.EDGE);
    return { favorite: { soulmateRefId: favorite, clothingRefId }, nextRestoreEnergyTime: nextRestoreTime };
  },

  [CmdCode.SoulmateChooseFavorite]({ soulmateRefId }, { server, player }) {
    circleOf(server, player).favorite = soulmateOf(server, player, soulmateRefId).refId;
    return { soulmateRefId };
  },

  [CmdCode.SoulmateSendGift]({ soulmateRefId, giftRefId = 0, count = 1 }, call) {
    requireLevelOf(call.player, eFnId.soulmate);
    const soulmate = soulmateOf(call.server, call.player, soulmateRefId);
    const gift = gifts.find(({ refId }) => refId === giftRefId);
    if (!gift) throw error(NO_GIFT);
    call.take([[giftRefId, count]]);
    const each = gift.intimacy * (gift.soulmateIds.includes(soulmate.refId) ? FAVORITE_GIFT : 1);
    addIntimacy(call.server, call.player, soulmate, count * each);
    call.server.count(call.player, 'gift', count, soulmate.refId);
    return {};
  },

  /**
   * Arranges a chance meeting with a random soulmate whom the player knows. With `oneClick`, uses all attempts that the
   * player has left.
   */
  [CmdCode.SoulmateRandomDialog]({ oneClick = false }, call) {
    const { server, player } = call;
    requireLevelOf(player, oneClick ? eFnId.soulmateYjyytd : eFnId.chooseByGod);
    const times = oneClick ? (player.items[eItem.EDGE] ?? 0) : 1;
    if (!times) throw error(NOT_ENOUGH, '缘分不足');
    call.take([[eItem.EDGE, times]]);
    const randomDialog = Array.from({ length: times }, () => {
      const { refId } = anyOf(circleOf(server, player).soulmates);
      const dialogGroupId = Number(anyOf(soulmateRow(refId).randomDialogGroupRefIds.split(',')));
      server.count(player, 'date', 1, refId);
      return { soulmateRefId: refId, dialogGroupId, reward: call.give([[delightOf(refId), DELIGHT]]) };
    });
    return { oneClick, randomDialog };
  },

  [CmdCode.SoulmateSkillLevelUp]({ soulmateRefId, skillRefId = 0 }, call) {
    const { player } = call;
    const soulmate = soulmateOf(call.server, player, soulmateRefId);
    const level = soulmate.skills[skillRefId];
    if (!level) throw error(LOCKED_SKILL);
    if (!skillLevel(skillRefId, level + 1)) throw error(TOP_SKILL);
    if (level >= (playerLevels.get(player.level)?.soulmateSkillLevelLimit ?? 0)) throw error(SKILL_CAP);
    call.take(soulmateRow(soulmate.refId).skillBaseCost, skillLevel(skillRefId, level)?.costMultiple);
    soulmate.skills[skillRefId] = level + 1;
    return { soulmateRefId, skill: { skillRefId, level: level + 1 } };
  },

  [CmdCode.SoulmateClothingActive]({ soulmateRefId, clothingRefId = 0 }, call) {
    const soulmate = soulmateOf(call.server, call.player, soulmateRefId);
    checkOwner(soulmate, clothingRefId);
    if (soulmate.clothes.includes(clothingRefId)) throw error(ACTIVE);
    call.take([[clothingRefId, 1]]);
    soulmate.clothes.push(clothingRefId);
    return { soulmate: soulmateRecord(soulmate) };
  },

  [CmdCode.SoulmateChangeClothing]({ soulmateRefId, clothingRefId = 0 }, { server, player }) {
    const soulmate = soulmateOf(server, player, soulmateRefId);
    checkOwner(soulmate, clothingRefId);
    if (!soulmate.clothes.includes(clothingRefId)) throw error(INACTIVE);
    soulmate.clothingRefId = clothingRefId;
    return { soulmateRefId, clothingRefId };
  },

  /** Gives the reward for reading a soulmate's story. Replies without a reward if the player has claimed it before. */
  [CmdCode.SoulmateBiographyReward]({ refId = 0 }, call) {
    const row = biographies.find((row) => row.refId === refId);
    const soulmate = soulmateOf(call.server, call.player, row?.soulmateId);
    if (!row || row.intimacyLevel > soulmate.level) throw error(NOT_TOLD);
    if (soulmate.claimed.includes(refId)) return { refId };
    soulmate.claimed.push(refId);
    return { refId, reward: call.give(row.reward) };
  },

  /** Always refuses the request: the server gives the reward as soon as the player reaches an intimacy level. */
  [CmdCode.SoulmateIntimacyReward]() {
    throw error(CLAIMED);
  },
};

function checkOwner({ refId }: Soulmate, clothingRefId: number) {
  if (clothes.get(clothingRefId)?.soulmateRefId !== refId) throw error(NOT_HIS);
}

const anyOf = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)];
