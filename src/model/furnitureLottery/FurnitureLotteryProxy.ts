/**
 * State and requests of the furniture draw (家具赏), a lottery where players win furniture for their manor. It also has
 * gift shops.
 */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdFurnitureLotteryBuyBC, CmdFurnitureLotteryBuyRspMsg } from '../../gen/proto/furnitureLottery_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';
import { showGainTips } from '../item/showGains';
import { FurnitureLotteryVO } from './FurnitureLotteryVO';

const { FurnitureLottery } = CmdEnumActivityType;

/**
 * Purchase counts come from the server and are kept in the `FurnitureLotteryVO`. Each handler
 * updates that state first and sends its notification afterwards, so listeners can read the new
 * counts right away.
 */
export class FurnitureLotteryProxy extends BaseProxy {
  static override readonly NAME = 'FurnitureLotteryProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Holds the data of all rounds. `clear` empties this object instead of replacing it, so
   * references from `getFurnitureLotteryVO` stay valid.
   */
  private readonly state = new FurnitureLotteryVO();

  override onRegister() {
    SocketClient.it.on(CmdCode.FurnitureLotteryBuyBc, this, (push: CmdFurnitureLotteryBuyBC) =>
      this.onBought(push, CmdCode.FurnitureLotteryBuyBc),
    );
    // The event also reports activities of other types, which must not trigger a request here.
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_ADD_UPDATE, this, ({ activityType }: DynamicActivityVO) => {
      if (activityType === FurnitureLottery) void this.takeActivities();
    });
  }

  /** Loads the purchases again at midnight, because some items can be bought once a day. */
  override async dealOClock() {
    await this.takeActivities();
  }

  override clear() {
    this.state.clear();
  }

  getFurnitureLotteryVO() {
    return this.state;
  }

  /** Updates the list of activity rounds, and loads the purchases in them. Returns false if there are no rounds. */
  async takeActivities() {
    const activities = DynamicActivityProxy.re.getActivityVOs(FurnitureLottery);
    // Without rounds, the state keeps its last list. `getFurnitureLotteryTimeRefs` still leaves
    // out rounds that have ended, because it checks each one when asked.
    if (!activities.length) return false;
    // Set before the request, so the pools are available while the purchase counts are still
    // loading.
    this.state.setDynamicActivityVO(activities);
    await this.sendFurnitureLotteryInfo(activities.map(({ activityId }) => activityId));
    return true;
  }

  // ---- requests

  async sendFurnitureLotteryInfo(activityId: string[]) {
    const answer = await SocketClient.it.send(CmdCode.FurnitureLotteryInfo, { activityId });
    // Replaces the counts of all rounds, not just those in `activityId`. A round that the answer
    // leaves out counts as 0 purchases afterwards, so `takeActivities` asks for all rounds in one
    // request.
    this.state.setCmdFurnitureLotteryInfo(answer);
    this.sendNotification(CmdCode.FurnitureLotteryInfo);
    return answer;
  }

  /** Draws one reward, or ten if `isSingle` is false. */
  async sendFurnitureLottery(activityId: string, refId: number, isSingle: boolean) {
    const answer = await SocketClient.it.send(CmdCode.FurnitureLottery, { activityId, refId, isSingle });
    // Takes only the first item of each reward entry and gives it that entry's `isNew` mark. Ten
    // entries with two items each thus become a list made from ten items, not twenty.
    const items = answer.reward.flatMap(({ reward, isNew }) => ItemUtils.server2itemList(reward.slice(0, 1), isNew));
    // The dialog receives these values by position, so the nulls must stay: they keep `activityId`
    // at index 7.
    const shown = [items, null, answer.refId, answer.isSingle, null, null, null, answer.activityId] as const;
    ViewMgr.it.pushByName('FurnitureLotteryDressDetailDialog', shown);
    this.sendNotification(CmdCode.FurnitureLottery);
  }

  async sendFurnitureLotteryBuy(activityId: string, refId: number, count = 1) {
    const answer = await SocketClient.it.send(CmdCode.FurnitureLotteryBuy, { activityId, refId, count });
    this.onBought(answer, CmdCode.FurnitureLotteryBuy);
  }

  /**
   * Handles both the reply to the player's own request and the server's push. `code` tells
   * listeners which of the two it was.
   */
  private onBought(
    { activityId, buyInfo, reward }: CmdFurnitureLotteryBuyRspMsg | CmdFurnitureLotteryBuyBC,
    code: PlainNews,
  ) {
    // The server sends the total for the entry, which overwrites the stored count: after 2, a
    // value of 3 gives 3, not 5. Without `buyInfo` the counts stay as they are, but the rewards
    // are still shown.
    if (buyInfo) this.state.setCmdFurnitureLotteryBuyReq(activityId, buyInfo);
    showGainTips(reward);
    this.sendNotification(code);
  }
}
