/** Controller for the badges (red dots) of the guild feast. Its methods are empty, so these badges never appear. */
import { eFUNCTION_TYPE } from '../../../core/defs/eFUNCTION_TYPE';
import { CommonName } from '../../../model/common/CommonName';
import { type Follows, itemUse, savedKey } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';

class GuildFeastCtrl extends RPBaseCtrl {
  override readonly follows: Follows<GuildFeastCtrl> = {
    throttle: ['GuildFeastInfo', 'GuildFeatsVote', 'GuildApply', 'GuildCreate', 'GuildExitBc', 'GuildExit'],
    redApplyVote: [savedKey(CommonName.GuildFeastVote)],
    redGuildFeastReward: ['GuildFeastDonate', 'GuildFeastDonateCount'],
    redGuildFeastDonate: [
      itemUse(eFUNCTION_TYPE.Feast),
      ...(['GuildFeastDonate', 'GuildFeastDonateCount', 'GuildFeastTaskBc'] as const),
    ],
  };

  throttle() {}
  redApplyVote() {}
  redGuildFeastReward() {}
  redGuildFeastDonate() {}
}

export const RPGuildFeastCtrl = new GuildFeastCtrl();
