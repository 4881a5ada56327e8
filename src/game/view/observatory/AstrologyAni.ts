/** Result of reading the stars for a guest in the observatory (观星): stars turn, then the player's rewards appear. */
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent, Tween } from '../../../engine';
import { AstrologyAniUI } from '../../../gen/ui/ui/observatory/AstrologyAniUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import { listGoods } from '../item/item/listGoods';

declare global {
  interface ScreenArgs {
    /** The player's choices, such as "3#1#2": the guest's id, then the numbers of the direction and the time. */
    AstrologyAni: string;
  }
}

const TURN = 6000;
/** Milliseconds that the stars turn before the result appears, even if the server answers sooner. */
const READING = 1200;
const APPEAR = 300;
const A_ROW = 4;

export class AstrologyAni extends BaseMediator<AstrologyAniUI> {
  static override readonly NAME = 'AstrologyAni';
  override readonly layout = AstrologyAniUI;

  private isRead = false;

  override onInitUI() {
    const { view } = this;
    const { re } = ObservatoryProxy;
    const theme = re.getRefMgr(re.curActivityId ?? '')?.getConfigRef()?.type;
    if (theme) for (const image of [view.imgBg, view.imgRing]) ObservatoryUtils.setViewSkin(theme, image);
    view.boxResult.visible = false;
    view.on(NodeEvent.Tap, this, this.onBtnClose);
    Tween.to(view.imgRing, { rotation: 360 }, TURN, { repeat: true });
    void this.read();
  }

  private async read() {
    const begun = new Promise((done) => Tween.to(this.view.lbWait, { alpha: 0 }, READING, { complete: () => done(0) }));
    try {
      await ObservatoryProxy.re.reading;
    } catch {
      // Closes the screen without a message, because the player has already seen the error.
      if (!this._isClose) this.destroy();
      return;
    }
    await begun;
    if (!this._isClose) this.showResult();
  }

  private showResult() {
    const { view } = this;
    this.isRead = true;
    const items = ItemUtils.server2itemList(ObservatoryProxy.re.reward);
    listGoods(view.list, items);
    GameUtil.setListItemMiddle(view.list, items.length, A_ROW);
    view.boxResult.visible = true;
    view.boxResult.alpha = 0;
    Tween.to(view.boxResult, { alpha: 1 }, APPEAR);
  }

  /** Keeps the screen open until the result is shown. */
  override onBtnClose(event?: PointerEvent) {
    if (!this.isRead) return;
    const { addition } = ObservatoryProxy.re;
    super.onBtnClose(event);
    if (addition) ViewMgr.it.pushByName('AstrologyGetBuff', addition);
  }
}
