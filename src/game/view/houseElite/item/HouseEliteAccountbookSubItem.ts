/** Tab button in the club for paying players, either for today's payments or for the total of all payments. */
import type { eHouseElite } from '../../../../core/defs/eHouseElite';
import { eHouseEliteAccountbook } from '../../../../core/defs/Images';
import { eHouseEliteAccount } from '../../../../core/defs/Labels';
import { RPMgr } from '../../../../framework/RPMgr';
import { HouseEliteAccountbookSubItemUI } from '../../../../gen/ui/ui/houseElite/item/HouseEliteAccountbookSubItemUI';
import { HouseEliteProxy } from '../../../../model/houseElite/HouseEliteProxy';

/**
 * Draws the button from the book's number, which picks both the picture and the label. Selection
 * is drawn separately, so changing it touches just the background and the text color.
 */
export class HouseEliteAccountbookSubItem extends HouseEliteAccountbookSubItemUI {
  override $varName = 'HouseEliteAccountbookSubItem';

  setData(book: eHouseElite) {
    this.imgBook.skin = eHouseEliteAccountbook[book];
    this.lbName.text = eHouseEliteAccount[book];
    // The list holds this book alone, so claimable rewards in the other book don't light this
    // button.
    RPMgr.setIcon(HouseEliteProxy.re.isAllRedHouseElite([book]), this);
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/houseElite/jyzb_${selected ? '5' : '05_1'}.png`;
    this.lbName.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
