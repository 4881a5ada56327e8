/** Dialog that lists all rewards of the guild feast: for voting, for staying, for each dish, and for fireworks. */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { GuildFeastRewardUI } from '../../../gen/ui/ui/guildFeast/GuildFeastRewardUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GuildFeastRefMgr } from '../../../model/guild/config/GuildFeastRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { type FeastReward, GuildFeastRewardItem } from './item/GuildFeastRewardItem';

/**
 * Builds its rows once, on opening, from the feast config; the only message it reacts to is
 * leaving the guild, which closes it. Each row holds a title, the condition and the reward, in
 * that order.
 */
export class GuildFeastReward extends BaseMediator<GuildFeastRewardUI> {
  static override readonly NAME = 'GuildFeastReward';
  static override readonly fnId = eFnId.guildFeast;
  override readonly layout = GuildFeastRewardUI;

  override onInitUI() {
    GameUtil.setList(this.view.listReward, this.rewards, GuildFeastRewardItem);
  }

  private get rewards(): FeastReward[] {
    const config = GuildFeastRefMgr.it.getConfigRef();
    // Without the config the list is empty, and even the dishes are left out.
    if (!config) return [];
    // The config gives seconds: 300 becomes 300,000 milliseconds, and so 5 minutes. There is no
    // rounding, so 90 seconds would read as 1.5.
    const minutes = (config.feastBaseRewardInterval * Second) / 60_000;
    const dishes = GuildFeastRefMgr.it
      .getTaskRefs()
      .map(({ name, reward }): FeastReward => [name, '备齐后在席上品尝', reward]);
    // The list shows rows in this order, with one row per dish after the reward for staying.
    return [
      ['入席', `每坐${minutes}分钟一份，至多${config.baseRewardCount}份`, config.feastBaseReward],
      ...dishes,
      ['燃放烟花', '自己燃放，每支', config.fireworkReward],
      ['观赏烟花', '会友燃放，每支', config.fireworkWatchReward],
      ['推选东道主', '每投一票', config.voteReward],
    ];
  }

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };
}
