/** What each member has learned in her guild's workshop, and what it helps while she belongs to one. */
import { eGuildSkill } from '../../src/core/defs/eGuildSkill';
import type { GuildSkillLevelLimitRef } from '../../src/model/guild/config/GuildSkillLevelLimitRefMgr';
import type { GuildSkillLevelRef } from '../../src/model/guild/config/GuildSkillLevelRefMgr';
import type { GuildSkillRef } from '../../src/model/guild/config/GuildSkillRefMgr';
import { table } from '../tables';
import type { GameServer } from './GameServer';
import { type Guild, guildOf } from './guilds';
import type { Player } from './Player';

const skills = table<GuildSkillRef>('GuildSkillRef');
const levels = new Map(
  table<GuildSkillLevelRef>('GuildSkillLevelRef').map((row) => [`${row.refId}_${row.level}`, row]),
);
const limits = new Map(
  table<GuildSkillLevelLimitRef>('GuildSkillLevelLimitRef').map((row) => [`${row.guildLevel}_${row.refId}`, row]),
);

/** Levels by skill; they are her own and stay hers, whichever guild she joins. */
export const skillsOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'guildSkills', () => ({}));

export const skillLevel = (refId: number, level: number) => levels.get(`${refId}_${level}`);

/** How far a guild lets a skill be raised, 0 for not yet. */
export const highestIn = ({ level }: Guild, refId: number) => limits.get(`${level}_${refId}`)?.maxLevel ?? 0;

/** What her skill of a kind does now; nothing without a guild. */
export function skillEffect(server: GameServer, player: Player, type: eGuildSkill, target = 0): string | undefined {
  const guild = guildOf(server, player);
  const skill = skills.find((row) => row.type === type && row.effectTarget === target);
  if (!guild || !skill) return undefined;
  const own = skillsOf(server, player)[skill.refId] ?? 0;
  // A smaller guild holds back what a larger one taught her.
  const cap = type === eGuildSkill.Country ? highestIn(guild, skill.refId) : own;
  return skillLevel(skill.refId, Math.min(own, cap))?.effectDesc;
}
