/** Tab page where the player chooses a collected word to give to another player. */
import { ECollectWordGiveOrAsk } from '../../../../core/defs/ECollectWordGiveOrAsk';
import { Lang } from '../../../../core/text/Lang';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CollectWordProxy } from '../../../../model/collectWord/CollectWordProxy';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { WordSetsSub } from './WordSetsSub';

/**
 * The inherited list and button both call `act`, which takes the selected word from the shared
 * `CollectWordProxy` and passes on only the activity and the mode, not the word.
 */
export class CollectWordGiveSub extends WordSetsSub {
  static override readonly NAME = 'CollectWordGiveSub';
  protected readonly mode = ECollectWordGiveOrAsk.Give;
  protected readonly label = Lang.w237;

  protected act() {
    const { curSelectWordId: word } = CollectWordProxy.re;
    if (!word) return UIHelper.showTips(Lang.m258);
    // With a count of 0, nothing opens and no hint appears; the hint above is only for when no
    // word is selected.
    if (ItemProxy.re.getCount(word)) ViewMgr.it.pushByName('CollectWordGiveOrAsk', [this.getArgs<string>(), this.mode]);
  }
}
