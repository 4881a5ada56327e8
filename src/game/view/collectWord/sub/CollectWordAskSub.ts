/** Tab page where the player chooses a word that they need for their collection, and asks other players for it. */
import { ECollectWordGiveOrAsk } from '../../../../core/defs/ECollectWordGiveOrAsk';
import { Lang } from '../../../../core/text/Lang';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CollectWordProxy } from '../../../../model/collectWord/CollectWordProxy';
import { WordSetsSub } from './WordSetsSub';

/**
 * A tap in the inherited list or on its button ends in `act`, which reads the selected word from
 * the shared `CollectWordProxy` and opens the dialog with the activity and the mode Ask.
 */
export class CollectWordAskSub extends WordSetsSub {
  static override readonly NAME = 'CollectWordAskSub';
  protected readonly mode = ECollectWordGiveOrAsk.Ask;
  protected readonly label = Lang.w238;

  protected async act() {
    const { re } = CollectWordProxy;
    const { curSelectWordId: word } = re;
    const activityId = this.getArgs<string>();
    if (!word) return UIHelper.showTips(Lang.m259);
    // The two requests differ only in the flag. Only the second is awaited, so the dialog opens
    // once that one has resolved.
    void re.sendCollectWordAskTimeInfo(activityId, true, word);
    await re.sendCollectWordAskTimeInfo(activityId, false, word);
    ViewMgr.it.pushByName('CollectWordGiveOrAsk', [activityId, this.mode]);
  }
}
