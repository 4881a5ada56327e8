/**
 * Dialog for red packets (红包), with which players give diamonds to each other.
 * Its tabs: take shares, give out packets, leaderboard, and the packets that the player gave out.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { ERPIconType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { RedpacketInfoDialogUI } from '../../../gen/ui/ui/redpacket/RedpacketInfoDialogUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { RedPacketProxy } from '../../../model/redpacket/RedPacketProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { PacketTab } from './PacketTab';
import { packetsPath } from './redPacketCtrl';
import { RedpacketRankSub } from './sub/RedpacketRankSub';
import { RedpacketReceiveSub } from './sub/RedpacketReceiveSub';
import { RedpacketRecordSub } from './sub/RedpacketRecordSub';
import { RedpacketSendSub } from './sub/RedpacketSendSub';

/**
 * Holds the four pages together and handles what concerns the tabs themselves: their labels, their
 * marks and the reply to a taken share. `showMarks` reads the proxy when the dialog opens and
 * again after messages about sent, listed or new packets. The flag for new records lives in the
 * proxy, and is cleared when the player opens that tab or closes the dialog.
 */
declare global {
  interface ScreenArgs {
    RedpacketInfoDialog: Partial<TabArgs> | undefined;
  }
}

export class RedpacketInfoDialog extends BaseTabMediator<RedpacketInfoDialogUI> {
  static override readonly NAME = 'RedpacketInfoDialog';
  static override readonly fnId = eFnId.Redpacket;
  override readonly layout = RedpacketInfoDialogUI;

  protected override _isEventSwitch = true;

  /**
   * Callers may pass some of the fields or nothing at all, so the arguments go through
   * `TabArgs.create` before the base class gets them.
   */
  override dealArgs(args: ScreenArgs['RedpacketInfoDialog']) {
    return super.dealArgs(TabArgs.create(args));
  }

  /**
   * The order has to match `PacketTab`, because the marks and `onTabChanged` use its numbers as
   * tab positions: 0 takes shares, 3 shows the records.
   */
  override getSubNameList() {
    return [RedpacketReceiveSub, RedpacketSendSub, RedpacketRankSub, RedpacketRecordSub];
  }

  /**
   * The names are joined with commas, so a name must not contain one itself.
   */
  override addTabItems() {
    this.view.tab.labels = Lang.RedpacketTabName.join(',');
  }

  /**
   * This tab follows the badge path, unlike the marks that `showMarks` sets directly. Switching
   * off removes the same button from the path again.
   */
  override setTabRedPoint(isOn: boolean) {
    const button = this.view.tab.items[PacketTab.Take];
    if (isOn) RPMgr.setNode(button, packetsPath());
    else RPMgr.removeNode(packetsPath(), true, button);
  }

  override onInitUI() {
    this.showMarks();
  }

  override onTabChanged(_previous: number, index: number) {
    if (index === PacketTab.Records) this.forgetNews();
  }

  /**
   * Clears the flag even if the records tab was never opened, so the mark doesn't come back for
   * old news the next time.
   */
  override onClose() {
    RedPacketProxy.re.redpacketRecordNew = false;
    super.onClose();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.RedPacketSend, CmdCode.RedPacketPersonalList, CmdCode.RedPacketNewBc], () => this.showMarks()),
    // Passes no `opens`, so the next dialog begins with the opening animation. A reply without a
    // packet opens nothing.
    [CmdCode.RedPacketTakeReward]: (packet) => packet && ViewMgr.it.pushByName('RedpacketGrabInfoDialog', [packet]),
  };

  /**
   * The flag must change first, as `showMarks` reads it from the proxy.
   */
  private forgetNews() {
    RedPacketProxy.re.redpacketRecordNew = false;
    this.showMarks();
  }

  private showMarks() {
    const { items } = this.view.tab;
    const { redpacketRecordNew } = RedPacketProxy.re;
    // Marked as long as at least one packet is waiting to be given out.
    RPMgr.setIcon(RedPacketProxy.re.getRedpacketSendArr().length > 0, items[PacketTab.HandOut]);
    RPMgr.setIcon(redpacketRecordNew, items[PacketTab.Records], ERPIconType.NewIcon);
  }
}
