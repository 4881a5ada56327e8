/** List entry for a phrase: the words that the player has to collect for it, and the reward for the complete phrase. */
import { JudgeColor } from '../../../../core/defs/Colors';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { CollectWordMainItemUI } from '../../../../gen/ui/ui/collectWord/item/CollectWordMainItemUI';
import { CollectWordProxy } from '../../../../model/collectWord/CollectWordProxy';
import type { CollectWordExchangeRef } from '../../../../model/collectWord/collectWordTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { showCustomItemDetail } from '../../../../model/item/itemDetails';
import { dressButton } from '../../common/dressButton';
import { WordItem } from './WordItem';

/**
 * Shows the state of one phrase and sends the player's wish to exchange or mute it. setData stores
 * the phrase and works out everything visible from the proxy and the player's items. The tap
 * handlers read the stored phrase, so an entry that is reused for another phrase acts on the one
 * it shows now. They only send requests, and the entry changes when CollectWordMain draws or
 * refreshes its list after a notification.
 */
export interface WordSet {
  activityId: string;
  row: CollectWordExchangeRef;
}

/** Returns how many more times the player can exchange the phrase for its reward. */
export const leftOf = ({ activityId, row }: WordSet) =>
  row.count - (CollectWordProxy.re.getCollectWordVO(activityId)?.getExchangeInfo(row.refId)?.count ?? 0);

export class CollectWordMainItem extends CollectWordMainItemUI {
  override $varName = 'CollectWordMainItem';
  /**
   * Set by setData, not by the constructor, so it must be filled before the first tap.
   */
  private set!: WordSet;

  /**
   * The handlers are attached here because setData can run many times for the same entry.
   */
  constructor() {
    super();
    this.btnExchange.on(NodeEvent.Tap, this, this.exchange);
    this.boxMute.on(NodeEvent.Tap, this, this.mute);
  }

  setData(set: WordSet) {
    this.set = set;
    const { activityId, row } = set;
    // With a limit of 3 and 1 exchange made, 2 are left and the button shows. After the third, 0
    // are left and imgDone takes its place.
    const left = leftOf(set);
    const isMuted = !!CollectWordProxy.re.getCollectWordVO(activityId)?.getExchangeInfo(row.refId)?.notTips;
    const words = ItemUtils.design2itemList(row.cost);
    GameUtil.setMouseHandlerList(this.listWords, words, WordItem, (index: number) =>
      showCustomItemDetail(words[index]),
    );
    this.item.setData(ItemUtils.design2itemList(row.reward)[0]);
    this.lbLeft.text = String(left);
    this.lbLeft.color = JudgeColor(left > 0);
    this.btnExchange.visible = left > 0;
    this.imgDone.visible = left <= 0;
    this.checkMute.selected = isMuted;
    const isWhole = ItemUtils.isCostEnough(row.cost);
    // This changes only the button's look. It can still be tapped without enough words, and
    // exchange then tells the player what is lacking.
    dressButton(this.btnExchange, isWhole ? 'main' : 'off');
    RPMgr.setIcon(left > 0 && !isMuted && isWhole, this.btnExchange);
  }

  private exchange() {
    const { activityId, row } = this.set;
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(row.cost)) return;
    CollectWordProxy.re.sendCollectWordExchange(activityId, row.refId);
  }

  private mute() {
    const { activityId, row } = this.set;
    // Sends the opposite of what the checkbox shows: if it is unticked, true is sent. The tick
    // itself follows notTips the next time setData runs.
    CollectWordProxy.re.sendCollectWordExchangeTips(activityId, row.refId, !this.checkMute.selected);
  }
}
