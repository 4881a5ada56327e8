/** Server side of the guild workshop (百工坊): members learn skills, whose levels are limited by the guild's level. */
import { eGuildSkill } from '../../../src/core/defs/eGuildSkill';
import { FightAttributionVO } from '../../../src/model/talent/FightAttributionVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { constant } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import { highestIn, skillEffect, skillLevel, skillsOf } from '../guildSkills';
import { ownGuild } from '../guilds';
import { rowOf } from '../talents';

/**
 * Lists a member's guild skills, raises them one level at a time and supplies a talent's guild
 * bonus. Both handlers call ownGuild before they use the levels from skillsOf, and a level-up
 * writes its result back into that same object.
 */
const TOO_HIGH = 2931;

const opensAt = constant('GUILD_SKILL_OPEN_TARGET_GUILD_LEVEL');

export const strength: Feature['strength'] = (server, player, { talentRefId }) => {
  const effect = skillEffect(server, player, eGuildSkill.Country, rowOf(talentRefId).country);
  return { guild: effect ? FightAttributionVO.parseByArr(JSON.parse(effect)) : null };
};

export const handlers: Handlers = {
  [CmdCode.GuildSkillList](_, call) {
    ownGuild(call);
    const levels = Object.entries(skillsOf(call.server, call.player));
    return { guildSkillInfos: levels.map(([refId, level]) => ({ refId: Number(refId), level })) };
  },

  [CmdCode.GuildSkillLevelUp]({ refId = 0 }, call) {
    const guild = ownGuild(call);
    const levels = skillsOf(call.server, call.player);
    const level = levels[refId] ?? 0;
    const next = skillLevel(refId, level + 1);
    // One code covers three refusals: no row for the next level, a guild below opensAt, or a skill
    // at the guild's limit. With a limit of 5, level 4 may rise and level 5 may not.
    if (!next || guild.level < opensAt || level >= highestIn(guild, refId)) throw error(TOO_HIGH);
    // The price is in the current level's row, so going from 3 to 4 costs what row 3 says.
    call.take(skillLevel(refId, level)?.cost ?? '');
    levels[refId] = level + 1;
    return { guildSkillInfo: { refId, level: level + 1 } };
  },
};
