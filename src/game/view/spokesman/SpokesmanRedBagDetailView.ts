/**
 * Dialog where the spokesman (代言人), the wealthiest player, chooses friends who get red packets (gifts). A second tab
 * shows how many each friend has got.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { SpokesmanRedBagDetailViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanRedBagDetailViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { FriendInfo } from '../../../model/friend/FriendInfo';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { isTicked, SpokesmanFriendItem } from './item/SpokesmanFriendItem';
import { SpokesmanRecordItem } from './item/SpokesmanRecordItem';

/**
 * Keeps one flag for the current tab and derives everything else from it and the proxies on each
 * draw. Choosing a tab sets the flag and redraws, and so do the server messages about the
 * spokesman's data and sent packets, without leaving the tab. Ticks are not held here: the rows
 * save them through CommonProxy, and giveTicked reads them back with isTicked.
 */
export class SpokesmanRedBagDetailView extends BaseMediator<SpokesmanRedBagDetailViewUI> {
  static override readonly NAME = 'SpokesmanRedBagDetailView';
  override readonly layout = SpokesmanRedBagDetailViewUI;

  /**
   * False on the tab for giving packets, true on the tab with the records. It decides the filter,
   * the sort order, the row class and the text for an empty list.
   */
  private isRecord = false;

  override onInitUI() {
    const { btnFriends, btnRecords, btnAutoGive } = this.view;
    btnFriends.label = Lang.zz52;
    btnRecords.label = Lang.zz53;
    btnFriends.on(NodeEvent.Tap, this, () => this.choose(false));
    btnRecords.on(NodeEvent.Tap, this, () => this.choose(true));
    btnAutoGive.on(NodeEvent.Tap, this, this.giveTicked);
    // Also does the first draw, so the dialog shows the friends before any message arrives.
    this.choose(false);
  }

  protected override readonly reactions = drawsAt([CmdCode.SpokesmanInfo, CmdCode.SpokesmanRedPackage], () =>
    this.draw(),
  );

  private choose(isRecord: boolean) {
    // Must be set before draw, which reads it through the friends getter.
    this.isRecord = isRecord;
    this.view.btnFriends.selected = !isRecord;
    this.view.btnRecords.selected = isRecord;
    this.draw();
  }

  /**
   * Returns the friends on the current tab. The first tab lists all friends, the closest first. The second tab lists
   * only friends who have got red packets, those with the most packets first.
   */
  private get friends() {
    // Sorting works in place, so without this copy it could reorder the proxy's list.
    const all = [...FriendProxy.re.getFriendList()];
    const worth = ({ rpRecord, friendValue }: FriendInfo) => (this.isRecord ? rpRecord : friendValue);
    const listed = this.isRecord ? all.filter(({ rpRecord }) => rpRecord > 0) : all;
    // Higher values come first, and power breaks ties. With friend values 50 and 50 and powers 300
    // and 900, the first difference is 0, so the second one, 600, puts the friend with 900 in
    // front.
    return listed.sort((a, b) => worth(b) - worth(a) || b.power - a.power);
  }

  private draw() {
    const { list, lbCount } = this.view;
    // Read once per draw, because the getter filters and sorts anew on each access.
    const { friends } = this;
    lbCount.text = `${SpokesmanProxy.re.infoVO.dailyRPCount}${Lang.w15}`;
    GameUtil.setList(list, friends, this.isRecord ? SpokesmanRecordItem : SpokesmanFriendItem);
    EmptyTip.checkTip(!friends.length, this.isRecord ? Lang.zz69 : Lang.p291, list);
  }

  private giveTicked() {
    const left = SpokesmanProxy.re.infoVO.dailyRPCount;
    if (left <= 0) return UIHelper.showTips(Lang.z18);
    const ticked = this.friends.filter(({ playerId }) => isTicked(playerId));
    const waiting = ticked.filter(({ rpIsSend }) => !rpIsSend);
    // Tells two cases apart: friends are ticked but all have their packet already, or nobody is
    // ticked.
    if (!waiting.length) return UIHelper.showTips(ticked.length ? Lang.zz73 : Lang.zz70);
    // Sends one request per friend, up to the number of packets left. With 2 left and 5 friends
    // waiting, the first 2 in list order get one.
    for (const { serverId, playerId } of waiting.slice(0, left))
      void SpokesmanProxy.re.sendSpokesmanRedPackage(serverId, playerId);
  }
}
