/**
 * Data tables of the guild prefix event (商会同名): rewards for guilds with many members, and for guilds in which many
 * members have put the guild's prefix into their names.
 */
import { eItem } from '../../../src/core/defs/eItem';
import { eGuildNameTask, type GuildSameNameTaskRef } from '../../../src/model/guild/GuildNameTaskVO';
import { stacks } from './stacks';

const { Gather, SameName } = eGuildNameTask;
const { DIAMONDS, GOLD, GUILD_CONTRIBUTION } = eItem;

const rows = (type: eGuildNameTask, counts: readonly number[], name: (count: number) => string) =>
  counts.map((count, index) => ({
    refId: 10 * (type - 1) + index + 1,
    type,
    name: name(count),
    count,
    rewardCount: 12,
    reward: stacks([DIAMONDS, 20 * (index + 1)], [GOLD, 300 * (index + 1)], [GUILD_CONTRIBUTION, 15 * (index + 1)]),
  }));

export const guildSameNameTaskRef: GuildSameNameTaskRef[] = [
  ...rows(Gather, [5, 8, 12, 16], (count) => `商会满${count}人`),
  ...rows(SameName, [2, 4, 6, 10], (count) => `${count}人同名`),
];
