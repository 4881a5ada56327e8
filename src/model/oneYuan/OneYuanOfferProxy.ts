/** The base of the one-yuan offers' proxies: each keeps what she has in its activities, and opens its screen by itself once. */
import type { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { ItemUtils } from '../item/ItemUtils';
import type { OneYuanRecord, OneYuanState } from './OneYuanState';

export abstract class OneYuanOfferProxy extends ActivityStateProxy<OneYuanState> {
  protected abstract readonly fnId: eFnId;
  protected abstract readonly screen: string;

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, this.onOpened);
  }

  getOneYuanGiftInfo(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  /** Claims all days that are due; one that pays at once has none. */
  claim(_activityId: string): unknown {
    return undefined;
  }

  protected take(records: readonly (OneYuanRecord | undefined)[], news?: string, reward: readonly CmdItemVO[] = []) {
    for (const record of records) if (record) this.stateOf(record.activityId).take(record);
    if (reward.length) UIHelper.showRewardView(ItemUtils.server2itemList(reward));
    if (!news) return;
    this.sendNotification(news);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private onOpened(fnIds: readonly number[] = []) {
    const state = fnIds.includes(this.fnId) && this.getAcviyityVo(this.fnId);
    if (state) DialogViewManager.ins().pushWithPriority(1, this.screen, state.activityId);
  }
}
