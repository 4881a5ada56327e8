/** Screen with earlier clothing activities (节气华裳) that are open again. Each of them has a suit to win. */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { hearTaps } from '../../../core/util/listBinding';
import { Image, NodeEvent, type PointerEvent, Tween } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ClothingReturnSolartermsViewUI } from '../../../gen/ui/ui/clothingReturn/ClothingReturnSolartermsViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { ClothingReturnProxy } from '../../../model/clothingReturn/ClothingReturnProxy';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { showTimes } from './showTimes';

/**
 * Pages through reopened clothing activities, one at a time, with arrows and a row of dots. Arrows
 * and dots all go through one selection method, which limits the index, updates the controls and
 * then redraws the details of the chosen activity. Suit, stars, owned pieces and badges are all
 * derived from that index. A red-point notice redraws the badges and leaves the rest as it is.
 */
const DOT = 25;
const DOTS = { on: 'ui/clothingReturn/ztfzfk_14.png', off: 'ui/clothingReturn/ztfzfk_15.png' };
/**
 * Each star starts one step after the previous one: three stars stand at 0, 28 and 56, in a box 84
 * wide.
 */
const STAR = { skin: 'ui/common/com_icon_stars.png', scale: 0.4, step: 28 };

export class ClothingReturnSolartermsView extends BaseMediator<ClothingReturnSolartermsViewUI> {
  static override readonly NAME = 'ClothingReturnSolartermsView';
  static override readonly fnId = eFnId.EncoreActivity;
  override readonly layout = ClothingReturnSolartermsViewUI;

  private activities: readonly DynamicActivityVO[] = [];
  /**
   * Change it through the selection method only, which keeps it within the list and updates the
   * arrows, dots and details along with it.
   */
  private index = 0;

  private get chosen(): DynamicActivityVO | undefined {
    return this.activities[this.index];
  }

  /**
   * 0 means that there is no chosen activity and so no suit to look up.
   */
  private get suitRefId() {
    return this.chosen ? ClothingReturnProxy.re.getSuitRefId(this.chosen) : 0;
  }

  override onInitUI() {
    const { view } = this;
    this.activities = ClothingReturnProxy.re.getClothingReturnBO().getNormalClothingVos();
    view.btnLeft.on(NodeEvent.Tap, this, () => this.select(this.index - 1));
    view.btnRight.on(NodeEvent.Tap, this, () => this.select(this.index + 1));
    view.btnGo.on(NodeEvent.Tap, this, this.onGo);
    view.btnPreview.on(NodeEvent.Tap, this, this.onPreview);
    view.btnClose1.on(NodeEvent.Tap, this, () => this.destroy());
    // Counted once on opening, over whole suits: with 2 of 5 suits owned, the label reads "2/5".
    // Later notices don't update it.
    const owned = this.activities.filter((one) => DressProxy.re.isGetSuit(ClothingReturnProxy.re.getSuitRefId(one)));
    view.labNum.text = `${owned.length}/${this.activities.length}`;
    // The dots come before the first selection, because selecting refreshes their list.
    this.buildDots();
    this.select(0);
    Tween.to(view.btnGo, { scaleX: 1.1, scaleY: 1.1 }, 1000, { repeat: true, yoyo: true });
  }

  private buildDots() {
    const { listNum } = this.view;
    listNum.itemRender = Image;
    // Compares with the current index at the time of drawing, so a refresh of the list is enough
    // to move the lit dot.
    listNum.renderHandler = (dot: Image, index: number) => {
      dot.skin = index === this.index ? DOTS.on : DOTS.off;
    };
    hearTaps(listNum, (index) => this.select(index));
    // The list is as wide as its dots, which lets it be centred: four activities give a width of
    // 100.
    listNum.width = DOT * this.activities.length;
    listNum.centerX = 0;
    listNum.array = [...this.activities];
  }

  /**
   * Accepts an index outside the list, so the arrows can simply pass one less or one more. With
   * three activities, 3 becomes 2 and -1 becomes 0. An empty list gives index 0 with both arrows
   * hidden, and the details are left alone.
   */
  private select(index: number) {
    const last = Math.max(0, this.activities.length - 1);
    this.index = Math.min(Math.max(index, 0), last);
    this.view.btnLeft.visible = this.index > 0;
    this.view.btnRight.visible = this.index < last;
    // Must follow the change of the index, which the dots read while they are drawn.
    this.view.listNum.refresh();
    this.showChosen();
  }

  private showChosen() {
    const { view, chosen, suitRefId } = this;
    if (!chosen) return;
    showTimes(view, chosen);
    const suit = suitRefId ? ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId) : null;
    // Stars are added anew for every selection, so those of the previous suit have to go first.
    // The labels are reset as well, in case the activity has no known suit.
    view.boxStar.destroyChildren();
    view.labName.text = suit?.name ?? '';
    view.labPreview.text = '';
    if (suit) {
      const { clothingRefIds, star } = suit;
      DressHelper.putModelWithClothes(view.boxAvatar, clothingRefIds);
      for (let index = 0; index < star; index++) {
        const image = view.boxStar.addChild(new Image(STAR.skin)).pos(index * STAR.step, 0);
        image.scale.set(STAR.scale);
      }
      view.boxStar.width = star * STAR.step;
      view.boxStar.centerX = 0;
      // Counts pieces, unlike the label with the number of suits: a player with 3 of 8 pieces sees
      // "3/8".
      view.labPreview.text = `${clothingRefIds.filter((id) => ItemProxy.re.hasItem(id)).length}/${clothingRefIds.length}`;
    }
    this.showBadges();
  }

  /**
   * The two badges have different sources: the preview button follows news about the suit, the
   * other button news about the activity.
   */
  private showBadges() {
    const { view, chosen, suitRefId } = this;
    RPMgr.setIcon(ClothingReturnProxy.re.hasSuitNews(suitRefId), view.btnPreview);
    RPMgr.setIcon(!!chosen && ClothingReturnProxy.re.hasClothingNews(chosen), view.btnGo);
  }

  // ---- buttons that open other screens

  private onGo({ target }: PointerEvent) {
    if (!this.chosen) return;
    ViewMgr.it.pushFrom(target, 'NormalClothingMainView', this.chosen.activityId);
  }

  private onPreview({ target }: PointerEvent) {
    BeMgr.it.bindView('DressSuitUpgradeView', BeTransVO.create(target));
    DressUtil.openDressSuitDetailView(this.suitRefId, ClothingReturnSolartermsView.NAME);
  }

  protected override readonly reactions: Reactions = { [NotifyName.ClothingReturnRed]: () => this.showBadges() };
}
