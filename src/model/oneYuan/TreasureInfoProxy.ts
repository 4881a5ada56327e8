/** State and requests of the treasure packs (聚宝礼包). Players buy them singly or all at once, and then claim them. */
import { eFnId } from '../../core/defs/eFnId';
import { Lang } from '../../core/text/Lang';
import { registered } from '../../framework/registered';
import type {
  CmdTreasureActivityInfo,
  CmdTreasureActivityInfoRspMsg,
  CmdTreasureBuyBC,
} from '../../gen/proto/treasureActivity_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { TimedOfferProxy } from './TimedOfferProxy';
import { TreasureInfoState } from './TreasureInfoState';

/**
 * Handles packs that go through two steps: a broadcast reports that they are bought, and a claim
 * for one refId then delivers the items. Each reply or broadcast carries the activity's full
 * record, which replaces the stored one through the inherited take. Tips are shown here, while
 * take shows the items, notifies listeners and refreshes the city icons.
 */
export class TreasureInfoProxy extends TimedOfferProxy<CmdTreasureActivityInfo, TreasureInfoState> {
  static override readonly NAME = 'TreasureInfoProxy';
  protected override readonly types = [CmdEnumActivityType.TreasureBuyActivity];
  protected readonly fnId = eFnId.TreasureInfo;
  protected readonly screen = 'TreasureMainView';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.TreasureBuyBc, this, this.onBought);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.TreasureActivityInfo,
      // The command code makes even the initial data trigger a notification and an icon refresh.
      fn: (reply: CmdTreasureActivityInfoRspMsg) => this.take(reply.treasureactivityInfo, CmdCode.TreasureActivityInfo),
    };
  }

  protected override make(activityId: string) {
    return new TreasureInfoState(activityId);
  }

  protected override request(activityId: string) {
    return this.sendTreasureActivityInfo(activityId);
  }

  getTreasureInfoActivityVO(activityId: string) {
    // Null if there is no state for this activity, so callers must check before they read packs.
    return this.activityMap.get(activityId) ?? null;
  }

  async sendTreasureActivityInfo(activityId: string) {
    const { treasureactivityInfo } = await SocketClient.it.send(CmdCode.TreasureActivityInfo, { activityId });
    this.take(treasureactivityInfo, CmdCode.TreasureActivityInfo);
  }

  async sendTreasureclaim(activityId: string, refId: number) {
    const { treasureactivityInfo, reward } = await SocketClient.it.send(CmdCode.Treasureclaim, { activityId, refId });
    // Runs only after the reply has arrived. If the request throws, there is no tip, and the
    // stored pack states stay as they were.
    UIHelper.showTips(Lang.red6);
    this.take([treasureactivityInfo], CmdCode.Treasureclaim, reward);
  }

  private onBought({ treasureactivityInfo }: CmdTreasureBuyBC) {
    UIHelper.showTips(Lang.p305);
    // Only the pack states change here. The items follow when sendTreasureclaim is called for each
    // bought pack.
    this.take([treasureactivityInfo], CmdCode.TreasureBuyBc);
  }
}
