/** Shows a word in a phrase of the word collection, and how many copies of the word the player has and needs. */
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
