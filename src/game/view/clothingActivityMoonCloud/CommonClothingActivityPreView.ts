/** A suit on the figure, as large as the page. */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { NodeEvent } from '../../../engine';
import { CommonClothingActivityPreViewUI } from '../../../gen/ui/ui/clothingActivityMoonCloud/CommonClothingActivityPreViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../model/dress/DressHelper';

declare global {
  interface ScreenArgs {
    CommonClothingActivityPreView: readonly [suitId: number, background: string];
  }
}

/** Behind the figure, over the screen's own backgrounds. */
const BACKGROUND_PLACE = 2;

export class CommonClothingActivityPreView extends BaseMediator<CommonClothingActivityPreViewUI> {
  static override readonly NAME = 'CommonClothingActivityPreView';

  override init() {
    this.setViewComponent(new CommonClothingActivityPreViewUI());
  }

  override onInitUI() {
    const { view } = this;
    const [suitId, background] = this.getArgs<ScreenArgs['CommonClothingActivityPreView']>();
    view.imgBg.skin = background;
    DressHelper.putModelWithSuit(view.boxAvatar, suitId, () => {
      const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId);
      if (!this._isClose && suit) this.setFemaleBg(suit.clothingRefIds, BACKGROUND_PLACE);
    });
    view.on(NodeEvent.Tap, this, this.destroy);
  }
}
