/**
 * Dialog with the cards that the player has just drawn to recruit talents (伙伴招募). Each card shows a talent (staff
 * member), fragments of a talent, or another item.
 */
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import { EventCenter } from '../../../framework/EventCenter';
import { TalentRecruitProxy } from '../../../model/talent/TalentRecruitProxy';
import { ItemRewardDialog } from '../common/dialog/ItemRewardDialog';
import { TalentRecruitResultItem } from './item/TalentRecruitResultItem';

declare global {
  interface ScreenArgs {
    TalentRecruitRewardDialog: ScreenArgs['ItemRewardDialog'];
  }
}

const [WIDTH, HEIGHT, PER_ROW, ROWS] = [164, 276, 4, 3];

export class TalentRecruitRewardDialog extends ItemRewardDialog {
  static override readonly NAME = 'TalentRecruitRewardDialog';

  protected override fillList() {
    const { listItem, imgBG, box } = this.view;
    // Checks all items in advance, because `isNewTalent` returns true only at its first call for a talent.
    const isNew = this.items.map(
      (item) => item.getItemConfig()?.type === eITEM_TYPE.talent && TalentRecruitProxy.re.isNewTalent(item.itemRefId),
    );
    const { length } = this.items;
    listItem.itemRender = TalentRecruitResultItem;
    listItem.renderHandler = (cell: TalentRecruitResultItem, index: number) =>
      cell.setData(this.items[index].itemRefId, this.items[index].count, isNew[index]);
    GameUtil.setListItemMiddle(listItem, length, PER_ROW, WIDTH);
    const more = HEIGHT * Math.min(ROWS, Math.ceil(length / PER_ROW)) - listItem.height;
    listItem.height += more;
    imgBG.height += more;
    box.height += more;
    listItem.array = this.items;
  }

  override finalClose() {
    super.finalClose();
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, TalentRecruitRewardDialog.NAME);
  }
}
