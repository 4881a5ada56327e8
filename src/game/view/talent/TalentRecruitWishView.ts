/**
 * Screen where the player puts two of the best talents (staff members) on a wish list. The next guaranteed prizes of
 * recruiting are these two.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { ITEM_QUALITY } from '../../../core/defs/ITEM_QUALITY';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, stage, timer } from '../../../engine';
import { TalentRecruitWishViewUI } from '../../../gen/ui/ui/talent/TalentRecruitWishViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { TalentRecruitProxy } from '../../../model/talent/TalentRecruitProxy';
import { TalentRecruitHeadItem } from './item/TalentRecruitHeadItem';

/**
 * Edits a local copy of the wish list and sends it only when the player confirms; closing in
 * another way discards the changes. A tap on a talent in the list puts it into the first free
 * slot, and a tap on a slot empties it again. After each change `showSlots` redraws the slots and
 * the list from `wishIds`, so the two agree. Holding a talent for half a second opens its preview
 * instead, through a timer that lifting the finger or scrolling cancels.
 */
const GOLD_FRAME = 4;
const LONG_PRESS = 500;
const texts = Lang.languageTalentRecruit;

export class TalentRecruitWishView extends BaseMediator<TalentRecruitWishViewUI> {
  static override readonly NAME = 'TalentRecruitWishView';
  static override readonly fnId = eFnId.talentRecruitWish;
  override readonly layout = TalentRecruitWishViewUI;

  /**
   * One entry for each slot, with 0 for an empty one. Slots are emptied by writing 0, never by
   * removing the entry, so that an index keeps meaning the same slot.
   */
  private wishIds: number[] = [];

  override onInitUI() {
    const { view } = this;
    const ids = TalentRecruitProxy.re.getWishIds();
    // Fills up with 0 to the full number of slots. With two slots and only talent 101 saved, the
    // result is [101, 0], where `choose` finds the free slot by searching for 0.
    this.wishIds = Array.from({ length: TalentRecruitProxy.wishCount }, (_, index) => ids[index] ?? 0);
    this.heads.forEach((head, index) => {
      head.setQuality(GOLD_FRAME);
      head.showIfRecruit();
      head.on(NodeEvent.Tap, this, () => this.remove(index));
    });
    view.btnOk.on(NodeEvent.Tap, this, this.save);
    // Scrolling cancels a long press, and so does lifting the finger.
    view.list.scrollBar.changeHandler = () => this.forgetPress();
    stage.hooks.on(NodeEvent.Up, this, this.forgetPress);
    // The list has to be filled before `showSlots`, which refreshes it.
    this.fill();
    this.showSlots();
  }

  override onClose() {
    // The stage outlives this screen, so the handler for lifting the finger has to be removed
    // here. Otherwise it would keep a reference to the closed screen and go on being called.
    stage.hooks.offAllCaller(this);
    super.onClose();
  }

  private get heads() {
    return [this.view.viewHead0, this.view.viewHead1];
  }

  private fill() {
    const { list } = this.view;
    const { re, lotteryPoolId } = TalentRecruitProxy;
    const isFinest = (id: number) => TalentRefMgr.it.getTalentRefById(id)?.order === ITEM_QUALITY.RED;
    const ids = re.getAllRecruitIds().filter(isFinest);
    list.itemRender = TalentRecruitHeadItem;
    list.renderHandler = (cell: TalentRecruitHeadItem, index: number) => {
      const id = ids[index];
      const days = re.getClassRefIdPoolOptions(lotteryPoolId, id);
      cell.setData(id);
      cell.setQuality(ITEM_QUALITY.RED);
      cell.showIfOwned();
      cell.select(this.wishIds.includes(id));
      // No configured days means that the talent is available all week. Otherwise the cell is
      // disabled unless the current weekday by server time is among them.
      cell.disabled = days.length > 0 && !days.includes(TimerUtils.getNowTimeWeek(TimerUtils.serverTime));
      // The handler runs again for the same cell on each refresh. Without removing the old
      // listeners they would pile up, and one tap would act several times, also for a talent that
      // the cell showed before.
      cell.offAllCaller(this);
      cell.on(NodeEvent.Down, this, () => this.press(id));
      cell.on(NodeEvent.Tap, this, () => this.choose(id));
    };
    list.array = ids;
  }

  // ---- choosing talents for the wish list

  private choose(id: number) {
    // Checked before looking for a free slot, so a talent can't take two slots, and a full list
    // still gives the more exact message.
    if (this.wishIds.includes(id)) return UIHelper.showTips(texts.isSelected);
    const free = this.wishIds.indexOf(0);
    if (free < 0) return UIHelper.showTips(texts.wishIdFull);
    this.wishIds[free] = id;
    this.showSlots();
  }

  private remove(index: number) {
    const id = this.wishIds[index];
    if (!id) return;
    // A wish that has already been recruited stays in its slot; the player only gets a tip.
    if (TalentRecruitProxy.re.isRecruited(id)) return UIHelper.showTips(texts.isRecruited);
    this.wishIds[index] = 0;
    this.showSlots();
  }

  private showSlots() {
    this.heads.forEach((head, index) => {
      head.setData(this.wishIds[index]);
    });
    // Runs the render handler again, which updates the selection marks from `wishIds`.
    this.view.list.refresh();
  }

  private save() {
    this.destroy();
    TalentRecruitProxy.re.requestWishListChange(this.wishIds);
  }

  // ---- a long press shows a talent's attributes

  private press(id: number) {
    // `forgetPress` clears the timer by the same caller and method, so both places have to name
    // `preview` directly; a new arrow function here couldn't be cancelled.
    timer.once(LONG_PRESS, this, this.preview, [id]);
  }

  private forgetPress() {
    timer.clear(this, this.preview);
  }

  private preview(id: number) {
    ViewMgr.it.pushByName('TalentRecruitPreviewView', [id]);
  }
}
