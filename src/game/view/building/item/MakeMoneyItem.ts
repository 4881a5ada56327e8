/**
 * List entry for one way to earn more coins: shows the player's progress, and opens the screen where they can do it.
 */
import type { PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { MakeMoneyItemUI } from '../../../../gen/ui/ui/building/item/MakeMoneyItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';

export class MakeMoneyItem extends MakeMoneyItemUI {
  setClickHandler(tapped: (event: PointerEvent) => unknown) {
    ClickEffect.onTap(this, this, tapped);
  }

  setIcon(caption: string, icon: string) {
    this.lbName.text = caption;
    this.imgIcon.skin = icon;
  }

  setTitle(text: string) {
    this.lbTitle.text = text;
  }

  setRed(isShown: boolean) {
    RPMgr.setIcon(isShown, this, null, { right: 8, top: 4 });
  }

  setFigure(text: string) {
    this.lb1.text = text;
  }

  setProgress(current: number, total: number) {
    this.progress.visible = true;
    this.progress.value = total ? current / total : 0;
    this.lbProgress.text = `${current}/${total}`;
  }
}
