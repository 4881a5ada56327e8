/** Skills that players learn in the guild workshop. They have an effect only while the player belongs to a guild. */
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

/** Levels of the player's skills, by skill id. Players keep them when they join another guild. */
export const skillsOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'guildSkills', () => ({}));

export const skillLevel = (refId: number, level: number) => levels.get(`${refId}_${level}`);

/** Returns the highest skill level that members of this guild can learn, or 0 if the skill is still locked. */
export const highestIn = ({ level }: Guild, refId: number) => limits.get(`${level}_${refId}`)?.maxLevel ?? 0;

/** Returns the effect of the player's guild skill of this type, or undefined if the player is in no guild. */
export function skillEffect(server: GameServer, player: Player, type: eGuildSkill, target = 0): string | undefined {
  const guild = guildOf(server, player);
  const skill = skills.find((row) => row.type === type && row.effectTarget === target);
  if (!guild || !skill) return undefined;
  const own = skillsOf(server, player)[skill.refId] ?? 0;
  // Skills that strengthen talents (staff members) work only up to the level that the current guild allows.
  const cap = type === eGuildSkill.Country ? highestIn(guild, skill.refId) : own;
  return skillLevel(skill.refId, Math.min(own, cap))?.effectDesc;
}
