/** Starts the badge controllers of all features, and lets them check their badges when something has changed. */
import { Second } from '../../../../core/defs/Constants';
import { eFnId } from '../../../../core/defs/eFnId';
import { MGNotifyName } from '../../../../core/defs/MGNotifyName';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { timer } from '../../../../engine';
import { attempt } from '../../../../framework/attempt';
import { Dictionary } from '../../../../framework/Dictionary';
import { EventCenter } from '../../../../framework/EventCenter';
import { Mediator } from '../../../../framework/Mediator';
import type { Notification } from '../../../../framework/Notification';
import { RPMgr } from '../../../../framework/RPMgr';
import type { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { badgeControllers } from '../../../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../../redpoint/RPBaseFn';
import type { OnFnOpen, OnUISwitch } from '../../../../redpoint/RPCtrlCollectVO';
import { rpLog } from '../../../../runtime/log/loggers';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { run, runAll } from './badgeOperations';
import { followers, inOrder, layRoutes } from './badgeRoutes';
import { ItemBadges } from './ItemBadges';
import { newsReaders } from './newsReaders';

/**
 * Milliseconds to wait on a new day or level before all badges are checked. By then, the server has sent the new data.
 */
const SOON = 5 * Second;

export class RPMediator extends Mediator {
  static readonly NAME = 'QoRedPointMediator';

  private readonly fnOpen = Dictionary.create<OnFnOpen>();
  private readonly uiSwitch = Dictionary.create<OnUISwitch>();
  private readonly items = new ItemBadges();
  private readonly readers: typeof newsReaders = {
    ...newsReaders,
    [CmdCode.FuncOpenBc]: (ids: readonly number[]) => this.onFunctions(ids),
    [CmdCode.ItemBc]: (ids: readonly number[]) => this.items.onItems(ids),
    [CmdCode.ItemTarget]: (id: number) => this.items.onItems([id]),
    [NotifyName.ItemRefresh]: (item) => this.items.onItem(item),
    [NotifyName.ITEM_FREQUENTLY_CHANGED]: () => this.items.onIncome(),
    [CmdCode.HourRefreshBc]: (hour: number) => {
      if (!hour) this.checkAllSoon();
    },
    [NotifyName.PlayerLevelUpdate]: () => this.checkAllSoon(),
  };

  constructor() {
    super(RPMediator.NAME);
  }

  override onRegister() {
    EventCenter.ED.on(MGNotifyName.MediatorOpen, this, ({ fnId }: BaseMediator) => this.onUISwitch(fnId, true));
    EventCenter.ED.on(MGNotifyName.MediatorClose, this, ({ fnId }: BaseMediator) => this.onUISwitch(fnId, false));
    this.init();
  }

  override onRemove() {
    EventCenter.ED.offAllCaller(this);
    RPBaseFn.dropWaiting();
    timer.clearAll(this);
    // Cancels waiting badge checks, because they would read the data of a player who has logged out.
    for (const controller of badgeControllers.values()) timer.clearAll(controller);
    RPMgr.clear();
    this.fnOpen.clear();
    this.uiSwitch.clear();
  }

  init() {
    this.each((controller) => {
      const wishes = controller.collect();
      wishes?.dealUIFnOpen(this.fnOpen);
      wishes?.dealUISwitch(this.uiSwitch);
      controller.init();
    });
  }

  /** Checks all badges after a short delay. Many depend on the day, the player's level or unlocked features. */
  private checkAllSoon() {
    timer.once(SOON, this, this.each, [(controller: RPBaseCtrl) => controller.recheck()]);
  }

  private each(run: (controller: RPBaseCtrl) => void) {
    for (const name of inOrder()) {
      const controller = badgeControllers.get(name);
      if (controller) attempt(() => run(controller));
    }
  }

  override listNotificationInterests() {
    return [...layRoutes().keys(), ...Object.keys(this.readers)];
  }

  override handleNotification(notification: Notification) {
    this.update(notification.getName(), notification.getBody(), notification.getType());
  }

  update(name: string, body?: unknown, type?: string) {
    rpLog.debug(`收到刷新红点消息，并且检查是否刷新界面：${name}`);
    this.readers[name]?.(body, type);
    runAll(followers(name), body);
  }

  private onFunctions(ids: readonly number[]) {
    if (ids.includes(eFnId.talentBook)) run('talentCtrlFn.checkBookRedPoint');
    if (ids.includes(eFnId.Zodiac)) run('talentCtrlFn.checkZodiacRedPoint');
    this.fucOpenEvent(ids);
    run('RPForeshowCtrl.throttle');
    this.checkAllSoon();
  }

  fucOpenEvent(ids: readonly number[]) {
    for (const id of ids) this.onFnOpen(id);
  }

  onFnOpen(fnId: number) {
    attempt(() => this.fnOpen.get(fnId)?.());
  }

  /** Tells a badge controller that its feature's screen has opened or closed. Badges of open screens update faster. */
  onUISwitch(fnId: number, open: boolean) {
    if (fnId > 0) this.uiSwitch.get(fnId)?.(open);
  }
}
