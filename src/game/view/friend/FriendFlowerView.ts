/** Screen that lists the flowers the player got from friends, those the player sent, and the totals for each friend. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { ERPIconType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { FriendFlowerViewUI } from '../../../gen/ui/ui/friend/FriendFlowerViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn6 } from '../common/item/CommonTagBtn6';
import { friendCtrl } from './friendCtrl';
import { FriendFlowerGiveItem } from './item/FriendFlowerGiveItem';
import { FriendFlowerReciprocalGiftItem } from './item/FriendFlowerReciprocalGiftItem';

/**
 * Presents three tabs with two lists: flowers received and flowers sent share `listLog`, and the
 * totals use `listSum`. The values of this enum are also the tab indexes, so they must keep the
 * order of the labels in `onInitUI`. Choosing a tab or getting a flower leads to `fill`, which
 * reads the data again from `FriendProxy`. Closing the screen marks the entries as seen.
 */
enum Tab {
  Got,
  Given,
  Mutual,
}

export class FriendFlowerView extends BaseMediator<FriendFlowerViewUI> {
  static override readonly NAME = 'FriendFlowerView';
  override readonly layout = FriendFlowerViewUI;

  private tab = Tab.Got;

  override onInitUI() {
    const { listTab } = this.view;
    GameUtil.setSelectableList(
      listTab,
      [Lang.xf79, Lang.xf78, Lang.xf80],
      CommonTagBtn6,
      (index: number) => this.turn(index),
      (index: number) => index === this.tab,
      (button: CommonTagBtn6, index: number) => {
        // The list may draw the same button more than once, so an earlier badge is released first.
        // Otherwise a tab could keep a badge that isn't its own.
        RPMgr.release(button);
        if (index === Tab.Got) RPMgr.setNode(button, friendCtrl.getFlowerPath(), ERPIconType.NewIcon);
      },
    );
    this.fill();
  }

  private turn(tab: Tab) {
    this.tab = tab;
    this.fill();
  }

  private fill() {
    const { listLog, listSum, lbDesc } = this.view;
    const flowers = FriendProxy.re.getFriendFlowerVO();
    const isMutual = this.tab === Tab.Mutual;
    const isGot = this.tab === Tab.Got;
    // On the tab with totals this picks the sent flowers, but has no effect, as `listLog` is
    // hidden there.
    const logs = isGot ? flowers.getFriendGetFlowerLogs() : flowers.getFriendFlowerLogVOs();
    const sums = flowers.getFriendFlowerInfoVOs();
    listLog.itemRender = FriendFlowerGiveItem;
    // The function holds the `logs` and `isGot` of this call, so it must be replaced on each fill.
    // An older one would go on drawing the entries of the previous tab.
    listLog.renderHandler = (cell: FriendFlowerGiveItem, index: number) => cell.setData(logs[index], isGot);
    listLog.array = logs;
    GameUtil.setList(listSum, sums, FriendFlowerReciprocalGiftItem);
    // At most one of the two lists is visible, and neither is when the chosen tab has no entries,
    // which leaves room for the tip.
    listLog.visible = !isMutual && logs.length > 0;
    listSum.visible = isMutual && sums.length > 0;
    lbDesc.visible = !isMutual;
    EmptyTip.checkTip(!(isMutual ? sums : logs).length, '还没有花，先送出一枝吧', listLog);
  }

  override onClose() {
    super.onClose();
    const flowers = FriendProxy.re.getFriendFlowerVO();
    // Entries keep their new mark while the screen is open and lose it on closing. The local flags
    // are cleared first, then the server is told, and the badge is checked last.
    for (const log of [...flowers.getFlowerLogs(), ...flowers.sendFlowerLogs()]) log.isNew = false;
    FriendProxy.re.requestFlowerLogRead();
    friendCtrl.checkSendFlowers();
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.FriendReceiveFlowerBc], () => this.fill());
}
