/** Dialog where the player buys fireworks during the guild feast. All guests see them. */
import { eFnId } from '../../../core/defs/eFnId';
import type { Reactions } from '../../../framework/Mediator';
import { GuildFeastFireworksUI } from '../../../gen/ui/ui/guildFeast/GuildFeastFireworksUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

const counts = [1, 5, 10];

export class GuildFeastFireworks extends BaseMediator<GuildFeastFireworksUI> {
  static override readonly NAME = 'GuildFeastFireworks';
  static override readonly fnId = eFnId.guildFeast;
  override readonly layout = GuildFeastFireworksUI;

  override onInitUI() {
    const { item0, item1, item2 } = this.view;
    for (const [index, item] of [item0, item1, item2].entries())
      item.offer(counts[index], (count) => this.light(count));
  }

  /** Sets off the fireworks, and closes this dialog so that the player can see them. */
  private async light(count: number) {
    await GuildFeastProxy.re.sendGuildFeastFirework(count);
    this.destroy();
  }

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };
}
