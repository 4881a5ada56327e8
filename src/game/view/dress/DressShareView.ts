/** Screen that shows the player's character in front of a background picture. A button shares this view with others. */
import { NodeEvent, type PointerEvent } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { DressShareViewUI } from '../../../gen/ui/ui/dress/DressShareViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';

/**
 * Dresses the character in the given clothes and sets the given picture behind it. The share
 * button appears once the character is ready; a tap on it leaves background and clothes with
 * `DressProxy` and opens `DressShareSelectDialog`, which sends the request.
 */
declare global {
  interface ScreenArgs {
    DressShareView: readonly [background: string, clothes: readonly number[]];
  }
}

export class DressShareView extends BaseMediator<DressShareViewUI> {
  static override readonly NAME = 'DressShareView';
  override readonly layout = DressShareViewUI;
  /**
   * The outfit to share. It is empty before the screen is set up and after it has closed, and
   * `onShare` does nothing then.
   */
  private clothes: readonly number[] = [];

  override onInitUI() {
    const { imgBG, boxAvatar, btnShare, btnClose } = this.view;
    const [background, clothes] = this.getArgs<'DressShareView'>();
    this.clothes = clothes;
    this.fitItemsTopHeight = [btnClose];
    // The listener comes before the skin, so the event can't be missed if the picture loads at
    // once.
    imgBG.on(NodeEvent.Loaded, this, this.setBg);
    imgBG.skin = background;
    this.setFemaleBg(clothes, this.view.getChildIndex(boxAvatar));
    DressHelper.putModelWithClothes(boxAvatar, clothes, () => {
      // The callback may run after the player has left the screen, when the button must not be
      // touched.
      if (!this._isClose) btnShare.visible = true;
    });
    btnShare.on(NodeEvent.Tap, this, this.onShare);
  }

  override setBg() {
    ScreenAdapter.adjustBigMap(this.view.imgBG);
  }

  private onShare({ target }: PointerEvent) {
    if (!this.clothes.length) return;
    BeMgr.it.bindView('DressShareSelectDialog', BeTransVO.create(target));
    // The outfit must be stored before the dialog opens, because sharing from there relies on it.
    DressProxy.re.setShareClothes(this.view.imgBG.skin, this.clothes);
    ViewMgr.it.pushByName('DressShareSelectDialog');
  }

  override finalClose() {
    this.clothes = [];
  }
}
