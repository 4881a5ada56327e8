/** Tab page in the club for paying players, with rewards for today's payments and for all payments. */
import { eHouseElite } from '../../../../core/defs/eHouseElite';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { HouseEliteAccountbookSubUI } from '../../../../gen/ui/ui/houseElite/sub/HouseEliteAccountbookSubUI';
import type { HouseEliteTaskRef } from '../../../../model/houseElite/HouseEliteActivityVO';
import { HouseEliteProxy } from '../../../../model/houseElite/HouseEliteProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { HouseEliteAccountbookSubItem } from '../item/HouseEliteAccountbookSubItem';
import { eliteNews, HouseElitePage, stateOf, wholeYuan } from './HouseElitePage';

/**
 * Shows the rewards of one of two books in five fixed slots, with one reward displayed large.
 * Choosing a book, or news about payments and claims, redraws the whole page from the proxy.
 * Tapping a slot sends a selection notification, which changes just the large reward.
 */
const books = [eHouseElite.HouseElite1, eHouseElite.HouseElite2];

export class HouseEliteAccountbookSub extends HouseElitePage<HouseEliteAccountbookSubUI> {
  static override readonly NAME = 'HouseEliteAccountbookSub';
  override readonly layout = HouseEliteAccountbookSubUI;

  private book = eHouseElite.HouseElite1;

  override onInitUI() {
    // The list must be set up before super.onInitUI, which calls show and thereby refreshes it.
    GameUtil.setSelectableList(
      this.view.listBook,
      books,
      HouseEliteAccountbookSubItem,
      (index: number) => {
        this.book = books[index];
        this.show();
      },
      (index: number) => books[index] === this.book,
    );
    super.onInitUI();
  }

  /**
   * This field replaces the one of the base class, so the shared news must be listed again or the
   * page would stop updating.
   */
  protected override readonly reactions: Reactions = {
    ...onAny(eliteNews, () => this.show()),
    [NotifyName.HouseEliteSelect]: (task) => this.praise(task),
  };

  protected override show() {
    const { view, book } = this;
    const tasks = HouseEliteProxy.re.getTaskRefs(book);
    const info = HouseEliteProxy.re.getInfo();
    view.listBook.refresh();
    const slots = [view.uiItem1, view.uiItem2, view.uiItem3, view.uiItem4, view.uiItem5];
    // A book with three tasks passes undefined to the last two slots, which hides them. Tasks
    // after the fifth get no slot.
    for (const [place, slot] of slots.entries()) slot.setData(tasks[place]);
    // Prefers the first claimable reward, then the first of the book. Each redraw thus drops a
    // selection made by a tap.
    this.praise(tasks.find(({ refId }) => stateOf(refId) === TaskState.Achieved) ?? tasks[0]);
    // The first book counts today's payments, the second the total. A progress of 650 is shown as
    // 6, since parts of a yuan are dropped.
    const paid = book === eHouseElite.HouseElite1 ? info?.dailyProgress : info?.totalProgress;
    view.lbSum.text = StringUtil.format(Lang.x229, wholeYuan(paid));
    view.imgHeading.skin = `single/houseElite/jyzb_02_${book}.png`;
  }

  private praise(task: HouseEliteTaskRef | undefined) {
    const { view } = this;
    const [item] = ItemUtils.design2itemList(task?.reward);
    view.boxPraised.visible = !!item;
    if (!item) return;
    view.imgItem.skin = item.getItemIcon();
    view.lbCount.text = StringUtil.format(Lang.xf97, item.count);
    view.lbItem.text = item.itemName;
  }
}
