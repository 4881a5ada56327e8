/** Tab page in the club for paying players (贵客雅集), where payments unlock a suit of clothes piece by piece. */
import { eHouseElite } from '../../../../core/defs/eHouseElite';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { HouseEliteClothingSubUI } from '../../../../gen/ui/ui/houseElite/sub/HouseEliteClothingSubUI';
import { HouseEliteProxy } from '../../../../model/houseElite/HouseEliteProxy';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showSuit } from '../../destiny/destinyGoods';
import { HouseEliteClothingItem } from '../item/HouseEliteClothingItem';
import { HouseElitePage, stateOf, wholeYuan } from './HouseElitePage';

/**
 * Lists the garments with their prices, next to the suit they form and the total paid so far. On
 * opening, the list is filled and then scrolled to the first garment ready to claim. Later news
 * refills the list and the total without scrolling.
 */
const SUIT = 61;

export class HouseEliteClothingSub extends HouseElitePage<HouseEliteClothingSubUI> {
  static override readonly NAME = 'HouseEliteClothingSub';
  override readonly layout = HouseEliteClothingSubUI;

  override onInitUI() {
    const { view } = this;
    // Calls show, which fills the list, so it must come before scrollTo.
    super.onInitUI();
    showSuit(view, SUIT);
    const ready = this.tasks.findIndex(({ refId }) => stateOf(refId) === TaskState.Achieved);
    // With no garment ready, findIndex gives -1, and the list starts at entry 0. If the third is
    // the first one ready, it scrolls to 2.
    view.list.scrollTo(Math.max(0, ready));
  }

  private get tasks() {
    return HouseEliteProxy.re.getTaskRefs(eHouseElite.HouseElite3);
  }

  protected override show() {
    GameUtil.setList(this.view.list, this.tasks, HouseEliteClothingItem);
    const paid = wholeYuan(HouseEliteProxy.re.getInfo()?.totalProgress);
    this.view.lbTotal.text = `${paid}${Lang.local_money_name}`;
  }
}
