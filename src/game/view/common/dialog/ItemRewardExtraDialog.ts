/** Dialog that shows rewards, a second row with extra rewards, and a button to continue. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { GameUtil } from '../../../../core/util/GameUtil';
import { type Callback, type Node, NodeEvent, type Skeleton, Tween } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ItemRewardExtraDialogUI } from '../../../../gen/ui/ui/common/ItemRewardExtraDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { Reward } from '../../../../mg/view/tips/rewards';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { MusicManager } from '../../../../runtime/assets/MusicManager';
import { LwLog } from '../../../../runtime/log/loggers';
import { ItemBoxNew } from '../../item/item/ItemBoxNew';
import { listGoods } from '../../item/item/listGoods';
import { fitRows, withRewardAnimation } from './rewardRows';

/**
 * The dialog fills itself once from its arguments, then opens and closes in separate steps.
 * `showItems` returns how much taller the main list has become, and `showExtraItems` uses that
 * number to move its own box down, so the two run in this order. `enter` runs later, when the
 * shared animation has loaded or turned out to be missing. A tap on the button runs the stored
 * handler, while closing in another way leaves it uncalled.
 */
type ExtraArgs<Item> = [
  items: Item[],
  ok: Callback | null,
  extraItems: Item[] | null,
  extraTitle?: string,
  /** Text of the button. If `isDesc` is true, the button shows an icon beside the text. */
  text?: string,
  isDesc?: boolean,
  vipExpText?: string,
];

declare global {
  interface ScreenArgs {
    ItemRewardExtraDialog: ExtraArgs<Reward>;
  }
}

const MOST_EXTRA = 4.5;

export class ItemRewardExtraDialog extends BaseMediator<ItemRewardExtraDialogUI> {
  static override readonly NAME = 'ItemRewardExtraDialog';
  override readonly layout = ItemRewardExtraDialogUI;
  override readonly linesUp = true;

  /**
   * Kept from `onInitUI` until the first tap on the button, which clears it.
   */
  private okHandler: Callback | null = null;

  override onInitUI() {
    const [items, ok, extraItems, extraTitle, text, isDesc, vipExpText] = this.getArgs<ExtraArgs<ItemVO>>();
    this.okHandler = ok;
    // A missing `isDesc` counts as false, so the text then goes on the button itself.
    this.showButton(text ?? '', isDesc === true);
    this.view.labVipExp.text = vipExpText ?? '';
    this.view.labVipExp.visible = !!vipExpText;
    const more = this.showItems(items);
    this.showExtraItems(extraItems ?? [], extraTitle ?? '', more);
    MusicManager.ins().playSound('5huodejiangli');
    this.view.btnOK.on(NodeEvent.Tap, this, this.onClickOK);
    EventCenter.event(NotifyName.MAIN_TASK_SHOW_TIPS);
    withRewardAnimation((animation) => this.enter(animation));
  }

  private showButton(text: string, isDesc: boolean) {
    const { lbBtnName, imgItem, lbDesc } = this.view;
    lbBtnName.text = isDesc ? '' : text;
    lbDesc.text = isDesc ? text : '';
    imgItem.visible = lbDesc.visible = isDesc;
  }

  private showItems(items: ItemVO[]): number {
    const { listItem, labVipExp, imgBG } = this.view;
    listItem.itemRender = ItemBoxNew;
    listItem.renderHandler = (cell: ItemBoxNew, index: number) => drawCell(cell, items[index]);
    listItem.array = GameUtil.sortItemVO(items);
    // Zero for up to four items. Five items need a second row, so this is one cell height plus
    // `spaceY`; 17 items give 3.5 times that, because the list then stops at 4.5 rows.
    const more = fitRows(listItem, items.length);
    labVipExp.y += more;
    imgBG.height += more;
    this.view.height += more;
    return more;
  }

  private showExtraItems(items: ItemVO[], title: string, more: number) {
    const { boxExtraItem, txtExtraTitle, listExtra, imgBG } = this.view;
    boxExtraItem.visible = items.length > 0;
    // Leaves before the sizes change, so an empty extra row adds no blank space.
    if (!items.length) return;
    txtExtraTitle.text = title;
    listGoods(listExtra, items);
    GameUtil.setListItemMiddle(listExtra, items.length, MOST_EXTRA);
    // The main list has grown by `more`, so this box moves down by as much to stay below it.
    boxExtraItem.y += more;
    imgBG.height += boxExtraItem.height;
    this.view.height += boxExtraItem.height;
  }

  // ---- opening animation

  private enter(animation: Skeleton | null) {
    // The dialog can close while the animation is loading. The skeleton has no parent yet, so it
    // is destroyed here.
    if (this._isClose) return void animation?.destroy();
    const { boxEffect, imgBG, listItem, btnOK } = this.view;
    if (animation) boxEffect.addChild(animation.pos(0, 200));
    imgBG.scaleY = 0;
    fadeIn(imgBG, 100, 300);
    // The background unfolds from 100 to 400 ms. The button is fully visible at 450 ms and the
    // list at 700 ms.
    Tween.to(imgBG, { scaleY: 1 }, 300, { delay: 100, ease: 'circOut' });
    fadeIn(listItem, 200, 500);
    fadeIn(btnOK, 250, 200);
  }

  // ---- closing

  onClickOK() {
    const ok = this.okHandler;
    // Cleared before the dialog is destroyed, so a second tap can't run the handler again.
    this.okHandler = null;
    this.destroy();
    GameUtil.callback(ok);
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, 'ItemRewardExtraDialog');
  }
}

/** Fills a cell. If that fails, logs the error, so that the other rewards are still shown. */
function drawCell(cell: ItemBoxNew, item: ItemVO) {
  try {
    cell.showObtainChannel = false;
    cell.setData(item);
  } catch (error) {
    LwLog.warn('a reward could not be drawn', error);
  }
}

function fadeIn(node: Node, delay: number, ms: number) {
  // Set at once, not by the tween, so the node stays hidden during the delay.
  node.alpha = 0;
  Tween.to(node, { alpha: 1 }, ms, { delay });
}
