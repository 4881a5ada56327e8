/**
 * Dialog that lists which guild members have joined tonight's tour (夜游), where they show their outfits. Leaders can
 * remind the others.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { GuildNoctivagantJoinDetailDialogUI } from '../../../gen/ui/ui/guild/GuildNoctivagantJoinDetailDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildMainShowVO } from '../../../model/guild/GuildMainShowVO';
import { GuildNoctivagantProxy } from '../../../model/guild/GuildNoctivagantProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildNoctivagantJoinDetailItem } from './item/GuildNoctivagantJoinDetailItem';

/**
 * Draws the list, the joined count and the remind button afresh from the proxy when the dialog
 * opens and after each of four notifications, so it keeps no copy of the members. A tap on the
 * button sends a reminder for the player's guild and then shows a tip. Leaving the guild destroys
 * the dialog.
 */
const { GuildNoctivagantInfo, GuildNoctivagantTips, GuildExit } = CmdCode;

export class GuildNoctivagantJoinDetailDialog extends BaseMediator<GuildNoctivagantJoinDetailDialogUI> {
  static override readonly NAME = 'GuildNoctivagantJoinDetailDialog';
  override readonly layout = GuildNoctivagantJoinDetailDialogUI;

  override onInitUI() {
    this.view.btnTipAll.on(NodeEvent.Tap, this, this.remindAll);
    this.show();
  }

  protected override readonly reactions: Reactions = {
    [GuildExit]: () => this.destroy(),
    ...drawsAt([GuildNoctivagantInfo, GuildNoctivagantTips, 'Noctivagant_Change', 'Noctivagant_Opening'], () =>
      this.show(),
    ),
  };

  private show() {
    const { re } = GuildNoctivagantProxy;
    const { lbNum, btnTipAll, listPlayer } = this.view;
    // The spread makes a copy first, because `sort` works in place and would reorder the array
    // that the proxy returned. `Number` gives the comparator the plain number that it must return.
    const players = [...re.getPlayers()].sort((a, b) => Number(b.maxScore - a.maxScore));
    lbNum.text = `${re.getJoinCount()}/${re.getJoinMaxCount()}`;
    btnTipAll.visible = GuildMainShowVO.current().getOpenFunction();
    // The button is usable only while the tour is open and `isCanTipAll` holds. `visible` is
    // decided separately, so a leader can see a gray button before the opening.
    btnTipAll.disabled = btnTipAll.gray = !re.isOpening() || !re.isCanTipAll();
    GameUtil.setList(
      listPlayer,
      players.map((player, index) => ({ player, rank: index + 1 })),
      GuildNoctivagantJoinDetailItem,
    );
  }

  private async remindAll() {
    // The tip waits for this call. If it rejects, no tip appears.
    await GuildNoctivagantProxy.re.sendGuildNoctivagantTips(0, GlobalData.player.guildId);
    UIHelper.showTips(Lang.y149);
  }
}
