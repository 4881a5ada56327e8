/** What a round of the guild-name activity brings: for many members, and for many names alike. */
import { eItem } from '../../../src/core/defs/eItem';
import { eGuildNameTask, type GuildSameNameTaskRef } from '../../../src/model/guild/GuildNameTaskVO';

const { Gather, SameName } = eGuildNameTask;
const { DIAMONDS, GOLD, GUILD_CONTRIBUTION } = eItem;

const rows = (type: eGuildNameTask, counts: readonly number[], name: (count: number) => string) =>
  counts.map((count, index) => ({
    refId: 10 * (type - 1) + index + 1,
    type,
    name: name(count),
    count,
    rewardCount: 12,
    reward: `1_${DIAMONDS}_${20 * (index + 1)},1_${GOLD}_${300 * (index + 1)},1_${GUILD_CONTRIBUTION}_${15 * (index + 1)}`,
  }));

export const guildSameNameTaskRef: GuildSameNameTaskRef[] = [
  ...rows(Gather, [5, 8, 12, 16], (count) => `商会满${count}人`),
  ...rows(SameName, [2, 4, 6, 10], (count) => `${count}人同名`),
];
