/** A part of the feast's week; a tap shows its page. */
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

  /** One part, and the one that she looks at. */
  setTab({ refId, name, desc }: GuildFeastTimeRef, shown: number) {
    this.phase = refId;
    this.btnTab.label = name;
    this.btnTab.selected = refId === shown;
    this.lbDays.text = desc;
    this.lbDays.color = refId === GuildFeastProxy.re.getGuildFeastVO()?.status ? NOW : ELSE;
  }
}
