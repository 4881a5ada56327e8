/** Mystery box (奇趣盲盒): closed at first, then shows the item that was in it. */
import { Tween } from '../../../../engine';
import { PuckyBoxItemUI } from '../../../../gen/ui/ui/pucky/item/PuckyBoxItemUI';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../../mg/effect/EffectParams';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { PuckyProxy, type PuckyRewardRef } from '../../../../model/pucky/PuckyProxy';

/**
 * Draws a box from the proxy's state, or plays its opening. `setData` shows the state at rest,
 * while `playOpen` puts the item in place and lets the box rise and fade above it.
 */
const LIFT = 700;

export class PuckyBoxItem extends PuckyBoxItemUI {
  override $varName = 'PuckyBoxItem';

  setData(_row: PuckyRewardRef, position: number) {
    // A tween still running from `playOpen` would go on changing `alpha` and `y` after `show` has
    // reset them.
    Tween.clearAll(this.imgBox);
    // What was found depends on the position, not on the row. Without an entry, `show` finds no
    // item and leaves the box closed.
    this.show(PuckyProxy.re.opened.get(position) ?? 0);
  }

  private show(refId: number) {
    const row = PuckyProxy.re.getRef().find((one) => one.refId === refId);
    const [item] = ItemUtils.design2itemList(row?.reward);
    this.item.visible = !!item;
    if (item) this.item.setData(item);
    Object.assign(this.imgBox, { visible: !item, alpha: 1, y: 0 });
  }

  playOpen(refId: number) {
    this.show(refId);
    // `show` has just hidden the box because there is an item. It must be visible again to fade
    // from alpha 1 to 0 while it moves up by 60.
    this.imgBox.visible = true;
    EffectHelper.playOnceAtlas(EffectParams.create('puckyAni', { x: -10, y: -10 }), this);
    Tween.to(this.imgBox, { alpha: 0, y: -60 }, LIFT);
  }
}
