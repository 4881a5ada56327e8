/** Tab page with all dishes that members can donate to the guild feast. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { stage } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import type { GuildFeastRaiseUI } from '../../../../gen/ui/ui/guildFeast/GuildFeastRaiseUI';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { GuildFeastRefMgr } from '../../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdGuildFeastStatus } from '../../../../runtime/net/protocol/enums';
import { GuildFeastRaiseItem } from '../item/GuildFeastRaiseItem';

/**
 * Shows the dishes that members donate, and the host once the donation phase has begun. A change
 * of host redraws the whole page, while donations and changes to the player's items only refresh
 * the list, whose entries show the progress and the number owned. The constants here fit the list
 * and its paper to the height of the stage.
 */
const DESIGN = 1334;
const LIST = { least: 610, most: 680 };
const MARGIN = 24;

export class GuildFeastRaiseScript extends SMediator<GuildFeastRaiseUI> {
  static override readonly NAME = 'GuildFeastRaiseScript';

  protected override readonly reactions: Reactions = {
    [CmdCode.GuildFeastHostChangeBc]: () => this.flush(),
    ...onAny([CmdCode.GuildFeastTaskBc, CmdCode.GuildFeastDonate, CmdCode.GuildFeastDonateCount, CmdCode.ItemBc], () =>
      this.view.listTask.refresh(),
    ),
  };

  override flush() {
    const { boxPlayer, boxHost, lbDesc, imgNobody, imgPaper, listTask } = this.view;
    const feast = GuildFeastProxy.re.getGuildFeastVO();
    const isPossible = !!feast?.anyMemberHomeAreaUnlock;
    imgNobody.visible = !isPossible;
    boxPlayer.visible = isPossible;
    if (!isPossible) return;
    // This relies on the order of the status numbers: the donation phase and all higher values
    // show the host, lower ones the description.
    boxHost.visible = feast.status >= CmdGuildFeastStatus.Guild_Feast_Task;
    lbDesc.visible = !boxHost.visible;
    if (boxHost.visible) boxHost.showHost();
    // A stage 1334 high gives a list of 610, and one of 1374 gives 650. From 1404 on the list
    // stays at 680, and a lower stage never makes it smaller than 610.
    listTask.height = GameUtil.clamp(LIST.least + stage.height - DESIGN, LIST.least, LIST.most);
    // The paper ends 24 below the list, so the list's height must be set first.
    imgPaper.height = listTask.y + listTask.height + MARGIN;
    GameUtil.setList(listTask, GuildFeastRefMgr.it.getTaskRefs(), GuildFeastRaiseItem);
  }
}
