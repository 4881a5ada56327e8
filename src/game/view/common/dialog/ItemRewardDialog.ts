/** Dialog that shows the rewards that the player has just received. Dialogs for prize draws extend it with buttons. */
import { CGuideUid } from '../../../../core/defs/CGuideUid';
import { eFnId } from '../../../../core/defs/eFnId';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { GameUtil } from '../../../../core/util/GameUtil';
import { type Callback, NodeEvent, type PointerEvent, runCallback, type Skeleton } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ItemRewardNewDialogUI } from '../../../../gen/ui/ui/common/ItemRewardNewDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { DOUBLE_TAP } from '../../../../mg/view/common/ViewMgr';
import type { Reward, RewardOrigin } from '../../../../mg/view/tips/rewards';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { MusicManager } from '../../../../runtime/assets/MusicManager';
import { ItemBoxNew } from '../../item/item/ItemBoxNew';
import { fitRows, withRewardAnimation } from './rewardRows';

/**
 * The arguments are read by position, so their order has to stay: `origin` is the third and
 * `extraHeight` the seventh. `unused` keeps `extraHeight` in its place.
 */
export type RewardArgs = [
  items: Reward[],
  close?: Callback | null,
  origin?: RewardOrigin | null,
  sort?: boolean,
  extraText?: string,
  unused?: unknown,
  extraHeight?: number,
];

declare global {
  interface ScreenArgs {
    ItemRewardDialog: RewardArgs;
  }
}

const LINE = 48;

export class ItemRewardDialog extends BaseMediator<ItemRewardNewDialogUI> {
  static override readonly NAME: string = 'ItemRewardDialog';
  static override readonly fnId: number = eFnId.itemRewardDialog;
  override readonly layout = ItemRewardNewDialogUI;
  /** Opacity of the dark layer behind this dialog. Higher than usual, because the text has no frame around it. */
  override maskAlpha = 0.88;
  protected override _isEventSwitch = true;

  override readonly linesUp = true;
  protected items: ItemVO[] = [];
  private closeHandler: Callback | null = null;

  /**
   * Returns an empty object if no origin was passed, so that callers can read `name` and `give`
   * without a check.
   */
  protected get origin(): RewardOrigin {
    const [, , origin] = this.getArgs<'ItemRewardDialog'>();
    return origin ?? {};
  }

  override onInitUI() {
    const { boxBgClose, boxClose, imgGuideClose } = this.view;
    for (const node of [boxBgClose, boxClose, imgGuideClose]) node.on(NodeEvent.Tap, this, this.onBtnClose);
    const [items, closeHandler = null] = this.getArgs<'ItemRewardDialog'>();
    this.items = items as ItemVO[];
    this.closeHandler = closeHandler;
    this.show();
    // The animation may arrive after the dialog has closed. `addEffect` handles that case.
    withRewardAnimation((animation) => this.addEffect(animation));
  }

  /**
   * Ignores taps right after the dialog has opened. Otherwise a double tap would open it and close it again at once.
   */
  override onBtnClose(event?: PointerEvent) {
    if (this.getOpenTime() >= DOUBLE_TAP) super.onBtnClose(event);
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid14, this.view.imgGuideClose);
  }

  /** Adds the reward animation when it has loaded. The rewards are visible before that. */
  private addEffect(animation: Skeleton | null) {
    // A closed dialog can't take the animation over, so it is destroyed here instead of being left
    // without an owner. If it is null, nothing happens.
    if (this._isClose) animation?.destroy();
    else if (animation) this.view.boxEffect.addChild(animation.pos(0, 304));
  }

  private show() {
    const [, , , sort = false, extraText, , extraHeight = 0] = this.getArgs<'ItemRewardDialog'>();
    // The order matters: the list receives the items after they are sorted, and the extra text is
    // placed by the list's final height, which `fillList` sets.
    this.sortItem(sort);
    this.fillList(extraHeight);
    if (extraText && typeof extraText === 'string') this.showExtraReward(extraText);
    MusicManager.ins().playSound('5huodejiangli');
    EventCenter.event(NotifyName.MAIN_TASK_SHOW_TIPS);
    if (this.origin.name === 'MainlineProxy') this.autoClose();
  }

  sortItem(flag: boolean) {
    // The result of the sort is not used, so it has to reorder `items` itself.
    if (flag) GameUtil.sortItemVO(this.items);
  }

  /**
   * `DrawAgainDialog` passes a larger `extraHeight` to make room for its buttons, and then takes
   * that part away from the list again. The background and the box keep the added height.
   */
  protected fillList(extraHeight: number) {
    const { listItem, imgBG, box } = this.view;
    listItem.itemRender = ItemBoxNew;
    listItem.renderHandler = (cell: ItemBoxNew, index: number) => this.listItemRenderHandler(cell, index);
    listItem.array = this.items;
    // If `fitRows` returns 120 and `extraHeight` is 80, the background and the box grow by 200.
    // Only the 80 are added to the list here.
    const more = fitRows(listItem, this.items.length) + extraHeight;
    listItem.height += extraHeight;
    imgBG.height += more;
    box.height += more;
  }

  listItemRenderHandler(cell: ItemBoxNew, index: number) {
    const item = this.items[index];
    cell.setData(item);
    const { give } = this.origin;
    // With `give` as [5], the cell of item 5 gets true and that of item 7 gets false. Without such
    // a list, `showGive` isn't called.
    if (give?.length) cell.showGive(give.includes(item.itemRefId));
  }

  /** Shows a line of text below the items. */
  private showExtraReward(text: string) {
    const { lbExtraReward, listItem, imgBG, box } = this.view;
    lbExtraReward.text = text;
    // Reads the list's height, so it has to run after `fillList`. A list at y 200 with a height of
    // 300 puts the text at y 518.
    lbExtraReward.y = listItem.y + listItem.height + 18;
    lbExtraReward.visible = true;
    imgBG.height += LINE;
    box.height += LINE;
  }

  override onClose() {
    super.onClose();
    GameUtil.showItemCountFlyEffectByItemVO(this.items);
  }

  override finalClose() {
    // Sends this fixed name instead of `NAME`, so a subclass that doesn't override this method
    // announces itself as `ItemRewardDialog` too. The event goes out before the close callback
    // runs.
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, 'ItemRewardDialog');
    runCallback(this.closeHandler);
  }
}
