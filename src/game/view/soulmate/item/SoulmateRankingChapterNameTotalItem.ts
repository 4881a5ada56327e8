/** Tab for a chapter of a soulmate's story, in the dialog with the leaderboards of its outfit contests. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { SoulmateRankingChapterNameTotalItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateRankingChapterNameTotalItemUI';

export class SoulmateRankingChapterNameTotalItem extends SoulmateRankingChapterNameTotalItemUI {
  setChapter(_name: string, index: number) {
    this.btnTab.label = StringUtil.format(Lang.p542, index + 1);
  }

  set isSelect(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
