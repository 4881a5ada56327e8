/**
 * Dialog with the rewards for ranks of players and guilds at the welcome feast, to be claimed once the feast has ended.
 */
import { Lang } from '../../../core/text/Lang';
import { type Node, NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { FeastRankRewardUI } from '../../../gen/ui/ui/feast/FeastRankRewardUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { PLAYERS } from './FeastRank';
import { RewardItem1 } from './item/RewardItem1';
import { RewardItem2 } from './item/RewardItem2';
import { emptyBox, fillBox } from './pooledRows';
import { feastPath } from './RPFeastCtrl';
import { ownPlace } from './rankFace';

/**
 * Shows the rewards for one of two rankings and lets the player claim their own. Selecting a tab
 * requests that ranking, and the reply triggers the drawing, which also decides whether the claim
 * button appears. The order of `badges` matches the order of the tabs, with the players first.
 * Requests, drawing and claiming all depend on the tab that is selected at that moment.
 */
const badges = ['self', 'guild'] as const;

export class FeastRankReward extends BaseMediator<FeastRankRewardUI> {
  static override readonly NAME = 'FeastRankReward';
  override readonly layout = FeastRankRewardUI;

  /**
   * Pairs each badge path with its tab button. The buttons are looked up in the list by index, so
   * the labels must be set before this is read.
   */
  private get tabs(): readonly (readonly [string, Node])[] {
    return badges.map((badge, index) => [
      feastPath('event', 'rankReward', badge),
      this.view.list.children[index] as Node,
    ]);
  }

  private get isPlayers() {
    return this.view.list.selectedIndex === PLAYERS;
  }

  override onInitUI() {
    const { list, btn, btnRank } = this.view;
    list.labels = [Lang.y114, Lang.x35].join(',');
    for (const [path, tab] of this.tabs) RPMgr.setNode(tab, path);
    list.selectHandler = () => this.fetch();
    // Hidden until a reply has shown that there is something to claim.
    btn.visible = false;
    btn.on(NodeEvent.Tap, this, this.claim);
    btnRank.on(NodeEvent.Tap, this, () => {
      this.destroy();
      ViewMgr.it.pushByName('FeastRank');
    });
    // Comes last, because selecting the tab calls `fetch` through the handler set above.
    list.selectedIndex = PLAYERS;
  }

  override onClose() {
    emptyBox(this.view.box);
  }

  private fetch() {
    if (this.isPlayers) FeastProxy.re.sendReceptionFeastRank();
    else FeastProxy.re.sendReceptionFeastGuildRank();
  }

  private draw() {
    const { view, isPlayers } = this;
    const { re } = FeastProxy;
    const place = isPlayers ? re.getSelfRanks() : re.getGuildRanks();
    // Four conditions must hold: claiming has begun, the ranking has arrived, its reward hasn't
    // been taken, and there is a rank. Rank 3 with an untaken reward can claim; rank -1 can't,
    // since it stands for having no place.
    const canClaim = re.getRewardTime() > 0 && !!place && !place.reward && place.rank !== -1;
    view.btn.visible = canClaim;
    RPMgr.setIcon(canClaim, view.btn);
    view.lblRank.text = ownPlace(place?.rank);
    // The two rankings use different reward tables and row classes, but share one box.
    if (isPlayers) fillBox(view.box, RewardItem1, re.getFeastReward());
    else fillBox(view.box, RewardItem2, re.getFeastGuildReward());
  }

  /**
   * Claims for the selected tab. The button isn't hidden here but when the server confirms.
   */
  private claim() {
    const { isPlayers } = this;
    if (isPlayers) FeastProxy.re.sendReceptionRankReward();
    else FeastProxy.re.sendReceptionGuildRankReward();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.ReceptionFeastRank, CmdCode.ReceptionFeastGuildRank], () => this.draw()),
    ...onAny([CmdCode.ReceptionRankReward, CmdCode.ReceptionGuildRankReward], () => {
      // Hides the button without a redraw. Selecting a tab later requests the ranking again, and
      // `draw` then decides anew.
      this.view.btn.visible = false;
    }),
  };
}
