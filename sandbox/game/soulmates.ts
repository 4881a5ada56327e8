/**
 * Soulmates are characters whose affection the player wins. This file stores the player's progress with them: intimacy,
 * skills, stories and cards.
 */
import { ESoulmateId } from '../../src/core/defs/ESoulmateId';
import { eItem } from '../../src/core/defs/eItem';
import type { CmdSoulmateBiographyVO, CmdSoulmateCardVO, CmdSoulmateVO } from '../../src/gen/proto/soulmate_pb';
import type { SoulmateBiographyRef } from '../../src/model/soulmate/config/SoulmateBiographyRefMgr';
import type { SoulmateCardRef } from '../../src/model/soulmate/config/SoulmateCardRefMgr';
import type { SoulmateIntimacyLevelRef } from '../../src/model/soulmate/config/SoulmateIntimacyLevelRefMgr';
import type { SoulmateRef } from '../../src/model/soulmate/config/SoulmateRefMgr';
import type { SoulmateSkillRef } from '../../src/model/soulmate/config/SoulmateSkillRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { TaskState } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { table } from '../tables';
import { intimacyOf } from '../tables/soulmate';
import { companions } from '../tables/support/companions';
import { stack } from '../tables/support/stacks';
import { sendLetter } from './features/email';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Records } from './goods';
import type { Player } from './Player';

const UNMET = 1951;
/** Intimacy level at which a soulmate sends the player a letter. */
const LETTER_LEVEL = 4;

export interface Soulmate {
  refId: number;
  intimacy: number;
  level: number;
  clothingRefId: number;
  clothes: number[];
  /** Levels of the soulmate's skills, by skill id. */
  skills: Record<number, number>;
  /** Ids of the stories whose rewards the player has claimed. */
  claimed: number[];
  /**
   * Progress on each card with memories of the soulmate, by card id. Cards that the player hasn't opened are missing.
   */
  cards: Record<number, CardState>;
}

export interface CardState {
  /** Highest card level that the player has unlocked by paying. */
  unlockedLevel: number;
  /** Highest card level whose text the player has read. */
  level: number;
  /** Card levels whose rewards the player has claimed. */
  rewardedLevel: number[];
  /** True if the card shows its second picture. */
  colorEggFlag: boolean;
}

interface Circle {
  /** Soulmates that the player has met, in the order of their first meetings. */
  soulmates: Soulmate[];
  favorite: number;
}

const rows = new Map(table<SoulmateRef>('SoulmateRef').map((row) => [row.refId, row]));
const levels = table<SoulmateIntimacyLevelRef>('SoulmateIntimacyLevelRef');
const skills = table<SoulmateSkillRef>('SoulmateSkillRef');
const cards = table<SoulmateCardRef>('SoulmateCardRef');
const biographies = table<SoulmateBiographyRef>('SoulmateBiographyRef');

/** Returns the state of the player's soulmates. Each player has one soulmate from the beginning. */
export const circleOf = (server: GameServer, player: Player) =>
  server.stateOf<Circle>(player, 'soulmate', () => ({
    soulmates: [stranger(ESoulmateId.MY)],
    favorite: ESoulmateId.MY,
  }));

export const findSoulmate = (server: GameServer, player: Player, refId: number | undefined) =>
  circleOf(server, player).soulmates.find((soulmate) => soulmate.refId === refId);

/** Returns the soulmate. Refuses the request if the player hasn't met them. */
export function soulmateOf(server: GameServer, player: Player, refId: number | undefined) {
  const soulmate = findSoulmate(server, player, refId);
  if (!soulmate) throw error(UNMET);
  return soulmate;
}

export const soulmateRow = (refId: number) => rows.get(refId) as SoulmateRef;

/** Returns the state of a soulmate that the player has just met. */
export function stranger(refId: number): Soulmate {
  const { clothingRefId } = soulmateRow(refId);
  return { refId, intimacy: 0, level: 1, clothingRefId, clothes: [clothingRefId], skills: {}, claimed: [], cards: {} };
}

/** Returns the state of a card that the player hasn't opened. */
export const unread = (): CardState => ({ unlockedLevel: 0, level: 0, rewardedLevel: [], colorEggFlag: false });

/** Returns all cards of a soulmate, including those that the player doesn't have. */
export const cardsOf = ({ refId, cards: known }: Soulmate): Init<CmdSoulmateCardVO>[] =>
  cards
    .filter((row) => row.soulmateRefId === refId)
    .map((row) => ({ cardRefId: row.refId, ...(known[row.refId] ?? unread()) }));

export function soulmateRecord(soulmate: Soulmate): Init<CmdSoulmateVO> {
  const { refId, level, intimacy, clothingRefId, clothes, skills } = soulmate;
  return {
    soulmateRefId: refId,
    clothingRefId,
    intimacy: { level, oldLevel: level, intimacy: BigInt(intimacy) },
    skill: Object.entries(skills).map(([skillRefId, level]) => ({ skillRefId: Number(skillRefId), level })),
    clothing: clothes,
    biography: biographiesOf(soulmate),
    rewardedLevel: levels.filter((row) => row.refId > 1 && row.refId <= level).map((row) => row.refId),
    card: cardsOf(soulmate),
  };
}

const biographiesOf = ({ refId, level, claimed }: Soulmate): Init<CmdSoulmateBiographyVO>[] =>
  biographies
    .filter((row) => row.soulmateId === refId)
    .map((row) => {
      const open = claimed.includes(row.refId) ? TaskState.Finished : TaskState.Achieved;
      return { soulmateRefId: refId, refId: row.refId, state: row.intimacyLevel <= level ? open : TaskState.Accepted };
    });

/**
 * Raises the intimacy with a soulmate, and gives the rewards for new levels. The intimacy is also saved as the count of
 * an item in the player's bag.
 */
export function addIntimacy(server: GameServer, player: Player, soulmate: Soulmate, amount: number) {
  const { refId, level: oldLevel } = soulmate;
  soulmate.intimacy += amount;
  server.stack(player, intimacyOf(refId), amount);
  server.figure(player, 'intimacy', soulmate.intimacy, refId);
  const reached = levels.filter((row) => row.targetIntimacy <= soulmate.intimacy);
  soulmate.level = Math.max(...reached.map((row) => row.refId));
  const rewards = reached.filter((row) => row.refId > oldLevel && row.reward).map((row) => row.reward);
  const reward: Records = server.give(player, rewards.join(','));
  const intimacy = { level: soulmate.level, oldLevel, intimacy: BigInt(soulmate.intimacy), reward };
  server.tell(player, CmdCode.SoulmateIntimacyInfoBc, { soulmateRefId: refId, intimacy });
  learnSkills(server, player, soulmate);
  if (soulmate.level === oldLevel) return;
  server.tell(player, CmdCode.SoulmateBiographyBc, { vos: biographiesOf(soulmate) });
  if (oldLevel < LETTER_LEVEL && soulmate.level >= LETTER_LEVEL) writeLetter(server, player, refId);
}

function learnSkills(server: GameServer, player: Player, { refId, intimacy, skills: known }: Soulmate) {
  const learnt = skills.filter(
    (row) => row.soulmateRefId === refId && row.targetIntimacy <= intimacy && !known[row.refId],
  );
  if (!learnt.length) return;
  for (const row of learnt) known[row.refId] = 1;
  const skill = learnt.map((row) => ({ skillRefId: row.refId, level: 1 }));
  server.tell(player, CmdCode.SoulmateSkillUnlockBc, { soulmateRefId: refId, skill });
}

function writeLetter(server: GameServer, player: Player, refId: number) {
  const him = companions.find(({ id }) => id === refId);
  if (him) sendLetter(server, player, { title: him.letter[0], text: him.letter[1], goods: stack(eItem.DOLLAR, 500) });
}
