/**
 * Base class for the state and requests of timed activities that sell something. Also opens the screen of such an
 * activity when the player unlocks it.
 */
import type { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import type { ScreenFor } from '../../mg/view/common/screenArgs';
import type { ActivityState } from '../activity/ActivityState';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { showGains } from '../item/showGains';
import { ResultsLagMgr } from '../session/ResultsLagMgr';

interface Offer<Message> extends ActivityState {
  take(record: Message): void;
}

export abstract class TimedOfferProxy<
  Message extends { activityId: string },
  State extends Offer<Message>,
> extends ActivityStateProxy<State> {
  protected abstract readonly fnId: eFnId;
  protected abstract readonly screen: ScreenFor<string>;

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, this.onOpened);
  }

  /**
   * Stores the server's data, shows the items that the player got, and sends the notification `news` if it is given.
   */
  protected take(records: readonly (Message | undefined)[], news?: PlainNews, reward: readonly CmdItemVO[] = []) {
    for (const record of records) if (record) this.stateOf(record.activityId).take(record);
    if (reward.length) showGains(reward);
    if (!news) return;
    this.sendNotification(news);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  /**
   * Opens the offer's screen when its feature is unlocked. After a battle, waits until the player has seen the result.
   */
  private onOpened(fnIds: readonly number[] = []) {
    const state = fnIds.includes(this.fnId) && this.getAcviyityVo(this.fnId);
    if (!state || !this.isForHer(state)) return;
    const { activityId } = state;
    const isOpen = () => this.getAcviyityVo(this.fnId)?.activityId === activityId;
    ResultsLagMgr.it.lag(this, () => DialogViewManager.ins().pushOffer(this.screen, activityId, isOpen));
  }

  /**
   * Returns true if the offer's screen may open by itself. Subclasses return false if the player can't buy the offer
   * yet.
   */
  protected isForHer(_state: State) {
    return true;
  }
}
