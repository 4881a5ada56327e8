/** State and requests of the mansion wheel (豪宅转盘), which players spin for prizes. The first spin each day is free. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdHouseTurntableInfo } from '../../gen/proto/houseTurntable_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { type CmdBuyType, CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';
import type { WheelResult } from '../luckyTurn/LuckyTurnProxy';
import { HouseTurntableRefMgr } from './HouseTurntableRefMgr';

/**
 * Keeps the server's state of the wheel together with the tables of the same activity. Activity
 * events lead through `follow` to a request, whose reply sets both before listeners are notified.
 * A spin replaces only the state and sends its prizes as the body of the notification, in the type
 * declared here. Until the first reply, and after `clear`, state and tables are null.
 */
declare global {
  interface NewsBodies {
    [CmdCode.HouseTurntableDigs]: WheelResult;
  }
}

const { HouseTurntable } = CmdEnumActivityType;

export class HouseTurntableProxy extends BaseProxy {
  static override readonly NAME = 'HouseTurntableProxy';

  static get re() {
    return registered(this);
  }

  private info: CmdHouseTurntableInfo | null = null;
  private tables: HouseTurntableRefMgr | null = null;

  override onRegister() {
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ALL_REFRESH, this, () => {
      if (this.activity) this.follow(this.activity.activityId);
    });
    ED.on(DynamicActivityNames.ACTIVITY_ADD_UPDATE, this, ({ activityId, activityType, isOpen }: DynamicActivityVO) => {
      if (activityType !== HouseTurntable || !isOpen) return;
      // Dropping the tables makes the next reply build new ones even if the activity id is the
      // same, because `sendHouseTurntableInfo` otherwise keeps tables whose id matches. Until that
      // reply, `getRefMgr` returns null.
      this.tables = null;
      this.follow(activityId);
    });
  }

  override clear() {
    this.info = this.tables = null;
  }

  override async dealOClock() {
    // Resets the count in the stored state without a request to the server. Listeners are notified
    // even if there is no state yet.
    if (this.info) this.info.dailyFreeCount = 0;
    this.sendNotification(CmdCode.HouseTurntableInfo);
  }

  get activity() {
    return DynamicActivityProxy.re.getActivityVOs(HouseTurntable)[0];
  }

  private follow(activityId: string) {
    // Not awaited, so the icon event below goes out before the reply is stored. The reply is
    // announced by its own notification.
    this.sendHouseTurntableInfo(activityId);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  getInfo() {
    return this.info;
  }

  getRefMgr() {
    return this.tables;
  }

  async sendHouseTurntableInfo(activityId: string) {
    const { info } = await SocketClient.it.send(CmdCode.HouseTurntableInfo, { activityId });
    this.info = info ?? null;
    if (this.tables?.activityId !== activityId) this.tables = new HouseTurntableRefMgr(activityId);
    this.sendNotification(CmdCode.HouseTurntableInfo);
  }

  async sendHouseTurntableDigs(activityId: string, buyType: CmdBuyType) {
    const { info, refs, reward } = await SocketClient.it.send(CmdCode.HouseTurntableDigs, { activityId, buyType });
    // Stored before the notification, so listeners that receive the prizes already read the state
    // after the spin. A reply without state sets it to null.
    this.info = info ?? null;
    const result: WheelResult = { activityId, reward: ItemUtils.server2itemList(reward), buyType, refs };
    this.sendNotification(CmdCode.HouseTurntableDigs, result);
  }
}
