/** Tab button for one phase of the weekly guild feast, such as the vote for a host. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { NodeEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { GuildFeastTabUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastTabUI';
import type { GuildFeastTimeRef } from '../../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';

declare global {
  interface NewsBodies {
    [NotifyName.GuildFeastSelectTab]: number;
  }
}

const [NOW, ELSE] = ['#b23a22', '#5a3a22'];

export class GuildFeastTab extends GuildFeastTabUI {
  override $varName = 'GuildFeastTab';
  private phase = 0;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, () => AppFacade.it.sendNotification(NotifyName.GuildFeastSelectTab, this.phase));
  }

  /** Shows a phase of the guild feast, such as voting. `shown` is the phase whose tab is selected. */
  setTab({ refId, name, desc }: GuildFeastTimeRef, shown: number) {
    this.phase = refId;
    this.btnTab.label = name;
    this.btnTab.selected = refId === shown;
    this.lbDays.text = desc;
    this.lbDays.color = refId === GuildFeastProxy.re.getGuildFeastVO()?.status ? NOW : ELSE;
  }
}
