/** Shows a word that players collect, and how many copies of it they have and need, such as "0/1". */
import { JudgeColor } from '../../../../core/defs/Colors';
import { WordItemUI } from '../../../../gen/ui/ui/collectWord/item/WordItemUI';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class WordItem extends WordItemUI {
  override $varName = 'WordItem';

  setData(word: ItemVO) {
    const owned = ItemProxy.re.getCount(word.itemRefId);
    this.imgWord.skin = word.getItemIcon();
    this.imgWord.gray = !owned;
    this.lbCount.text = `${owned}/${word.count}`;
    this.lbCount.color = JudgeColor(owned >= word.count);
  }
}
