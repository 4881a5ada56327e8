/** What badge controllers will follow that aren't built yet. Whoever builds one says it there, as `follows`: its lines here count no more. */
import { eFUNCTION_TYPE } from '../../../../core/defs/eFUNCTION_TYPE';
import { CommonName } from '../../../../model/common/CommonName';
import { itemUse, type News, savedKey } from '../../../../redpoint/follows';

export const newsToCome: Record<string, Record<string, readonly News[]>> = {
  RPGuildFeastCtrl: {
    throttle: ['GuildFeastInfo', 'GuildFeatsVote', 'GuildApply', 'GuildCreate', 'GuildExitBc', 'GuildExit'],
    redApplyVote: [savedKey(CommonName.GuildFeastVote)],
    redGuildFeastDonate: [itemUse(eFUNCTION_TYPE.Feast)],
  },
};
