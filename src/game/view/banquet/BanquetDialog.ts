/**
 * Screen with a picture of the contest winner whom the player has asked for advice at the winners' banquet (名流宴). A tap
 * closes the screen.
 */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { eItem } from '../../../core/defs/eItem';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, Tween } from '../../../engine';
import { BanquetDialogUI } from '../../../gen/ui/ui/banquet/BanquetDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { BanquetItemVO } from '../../../model/banquet/BanquetItemVO';
import { RankActivityTitleRefMgr } from '../../../model/banquet/RankActivityTitleRefMgr';
import { DressHelper } from '../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../model/dress/DressModelBox';

/**
 * The opener passes one BanquetItemVO, and onInitUI fills the texts from it and from the title
 * whose id is the winner's index. The picture takes longer: dress() puts a model into boxModel,
 * sets its clothes, and lets the last callback call present(). Until then the boxes for the model
 * and the description stay hidden, so a half-dressed figure isn't seen. onClose stops the
 * animations that present() has started.
 */
declare global {
  interface ScreenArgs {
    BanquetDialog: readonly [place: BanquetItemVO];
  }
}

const APPEARING = 1000;

export class BanquetDialog extends BaseMediator<BanquetDialogUI> {
  static override readonly NAME = 'BanquetDialog';
  override readonly layout = BanquetDialogUI;

  override onInitUI() {
    const { view } = this;
    const [{ index, name, prestige, clothingRefId }] = this.getArgs<'BanquetDialog'>();
    const title = RankActivityTitleRefMgr.it.getRankActivityTitleRefById(index);
    this.fitItemsTopHeight = [view.boxTop, view.boxLeft];
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.on(NodeEvent.Tap, this, this.destroy);
    view.lbTitle.text = title?.name ?? '';
    view.lbName.text = name;
    view.lbPrestige.text = MathUtil.brief(prestige);
    view.lbDesc.text = title?.desc ?? '';
    // present() makes these visible again. If there are no clothes to show, dress() returns early
    // and they stay hidden.
    view.boxLeft.visible = view.boxModel.visible = view.boxDesc.visible = false;
    // A title with `isPic` shows the clothes of its own suit, not those of the winner. If that
    // suit isn't found, the list is empty and no model appears.
    this.dress(
      title?.isPic ? (ClothingSuitRefMgr.it.getClothingSuitRefById(title.refId)?.clothingRefIds ?? []) : clothingRefId,
    );
  }

  private dress(clothes: readonly number[]) {
    if (!clothes.length) return;
    const { boxModel } = this.view;
    this.setFemaleBg(clothes, this.view.getChildIndex(boxModel));
    DressHelper.putModelCallbackNotOnlyOne(boxModel, (model: DressModelBox) => {
      DressHelper.setModelClothesNotOnly(model, clothes, () => this.present());
    });
  }

  /** Fades in the picture of the winner and the text about their title. */
  private present() {
    // The clothes callback can arrive after a tap has closed the screen. Without this check,
    // animations would start on a closed view after onClose has cleared them.
    if (this._isClose) return;
    const { view } = this;
    const { boxModel, boxDesc, imgFlower } = view;
    view.boxLeft.visible = boxModel.visible = boxDesc.visible = true;
    // Fades the character as one picture. Otherwise, the body would show through the clothes.
    boxModel.cached = true;
    const isThere = () => {
      boxModel.cached = false;
    };
    // The tweens run from the given values to the current ones, so the nodes must already have
    // their final look.
    Tween.from(boxModel, { alpha: 0.1 }, APPEARING, { complete: isThere });
    Tween.from(boxDesc, { scaleX: 0, scaleY: 0 }, APPEARING);
    Tween.from(imgFlower, { rotation: -90, scaleX: 0, scaleY: 0 }, APPEARING, { ease: 'backOut' });
  }

  override onClose() {
    const { boxModel, boxDesc, imgFlower } = this.view;
    // If the screen closes within the second of the animation, the tweens are still running and
    // would go on changing these nodes.
    for (const moving of [boxModel, boxDesc, imgFlower]) Tween.clearAll(moving);
    super.onClose();
  }
}
