/** Dialog that ranks players and guilds at the welcome feast by their score for donated ingredients and purchases. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { FeastRankUI } from '../../../gen/ui/ui/feast/FeastRankUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { PlaceItem } from './item/PlaceItem';
import { nameOf, ownPlace } from './rankFace';
/** Indexes of the two tabs. */

export const [PLAYERS, GUILDS] = [0, 1];

export class FeastRank extends BaseMediator<FeastRankUI> {
  static override readonly NAME = 'FeastRank';
  override readonly layout = FeastRankUI;

  override onInitUI() {
    const { list, btnRank } = this.view;
    list.labels = [Lang.y114, Lang.x35].join(',');
    // The handler must be in place before `selectedIndex` is set below, because that assignment
    // selects the first tab and so sends the first request.
    list.selectHandler = (index: number) => this.choose(index);
    btnRank.on(NodeEvent.Tap, this, () => {
      // Closes this dialog before opening the one with the rewards. That dialog has a button for
      // the way back, so the two replace each other instead of piling up.
      this.destroy();
      ViewMgr.it.pushByName('FeastRankReward');
    });
    list.selectedIndex = PLAYERS;
  }

  /**
   * Switches the column label at once but only requests the ranking. The rows change when the
   * reply arrives and `draw` runs.
   */
  private choose(index: number) {
    this.view.lbl1.visible = index === PLAYERS;
    this.view.lbl2.visible = index === GUILDS;
    if (index === PLAYERS) FeastProxy.re.sendReceptionFeastRank();
    else FeastProxy.re.sendReceptionFeastGuildRank();
  }

  /**
   * Runs after a reply to either request and picks the board by the tab selected now, not by the
   * reply. A late reply for the other tab therefore can't put its rows under the wrong label.
   */
  private draw() {
    const { view } = this;
    const { re } = FeastProxy;
    const board = view.list.selectedIndex === PLAYERS ? re.getSelfRanks() : re.getGuildRanks();
    // Sorts a copy, so the order of the records in the proxy stays untouched. Ranks 3, 1, 2 are
    // listed as 1, 2, 3. A missing board gives an empty list and brings up the tip below.
    const places = [...(board?.rankInfos ?? [])]
      .sort((a, b) => a.rank - b.rank)
      .map(({ rank, score, serverId, playerName, guildName }) => ({
        rank,
        score,
        name: nameOf(serverId, playerName || guildName),
      }));
    GameUtil.setList(view.listRank, places, PlaceItem);
    EmptyTip.checkTip(!places.length, Lang.w153, view.listRank);
    // The player's or guild's own place comes from the board itself, so it is shown even if it
    // isn't among the listed rows.
    view.lblRank.text = ownPlace(board?.rank);
    view.lblName.text = '';
    view.lblScore.text = String(board?.score ?? 0);
  }

  protected override readonly reactions = drawsAt([CmdCode.ReceptionFeastRank, CmdCode.ReceptionFeastGuildRank], () =>
    this.draw(),
  );
}
