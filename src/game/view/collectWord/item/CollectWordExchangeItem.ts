/**
 * List entry with the words that players collect for one phrase. The player taps a word to give it away or ask for it.
 */
import { JudgeColor } from '../../../../core/defs/Colors';
import { ECollectWordGiveOrAsk } from '../../../../core/defs/ECollectWordGiveOrAsk';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { CollectWordExchangeItemUI } from '../../../../gen/ui/ui/collectWord/item/CollectWordExchangeItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CollectWordProxy } from '../../../../model/collectWord/CollectWordProxy';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { leftOf, type WordSet } from './CollectWordMainItem';
import { WordItem } from './WordItem';

export interface WordChoice extends WordSet {
  mode: ECollectWordGiveOrAsk;
  /** Lets the player give the chosen word to others, or ask others for it. Called as soon as a word is chosen. */
  act(): unknown;
}

export class CollectWordExchangeItem extends CollectWordExchangeItemUI {
  override $varName = 'CollectWordExchangeItem';

  setData(choice: WordChoice) {
    const left = leftOf(choice);
    const words = ItemUtils.design2itemList(choice.row.cost);
    this.item.setData(ItemUtils.design2itemList(choice.row.reward)[0]);
    this.lbLeft.text = StringUtil.format(Lang.l80, left);
    this.lbLeft.color = JudgeColor(left > 0);
    GameUtil.setMouseHandlerList(this.listWords, words, WordItem, (index: number) => this.pick(choice, words[index]));
  }

  private pick({ mode, act }: WordChoice, { itemRefId }: ItemVO) {
    if (mode === ECollectWordGiveOrAsk.Give && !ItemProxy.re.getCount(itemRefId)) return UIHelper.showTips(Lang.p346);
    CollectWordProxy.re.curSelectWordId = itemRefId;
    act();
  }
}
