/**
 * Dialog where the player chooses a suit to put on show (服饰展). This dialog is for slots that only take suits that match
 * the current theme.
 */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { ClothingSuitTypeRefMgr } from '../../../core/config/ClothingSuitTypeRefMgr';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Compare } from '../../../core/util/Compare';
import { type Callback, type Label, type List, type Node, runCallback } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ClothingSuitShowThemeDialogUI } from '../../../gen/ui/ui/suitShow/ClothingSuitShowThemeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { DressHelper } from '../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../model/dress/DressModelBox';
import { DressProxy } from '../../../model/dress/DressProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { EMPTY, type ThemeSuit } from '../../../model/suitShow/ClothingSuitShowBO';
import { ClothingSuitShowProxy } from '../../../model/suitShow/ClothingSuitShowProxy';
import type { ClothingSuitShowRef } from '../../../model/suitShow/ClothingSuitShowRefMgr';
import { extraOf } from '../../../model/suitShow/income';
import { ClothingSuitShowThemeItem } from './item/ClothingSuitShowThemeItem';

type Args = readonly [seatRefId: number, theme: ClothingSuitShowRef];

declare global {
  interface ScreenArgs {
    ClothingSuitShowThemeDialog: Args;
    ClothingSuitShowThemeFreeDialog: Args;
  }
}

interface SeatDialogUI extends Node {
  list: List;
  boxlSuit: Node;
  boxAvatar: Node;
  labSuitName: Label;
}

/** Values of `isLock`: `LACKING` if the player doesn't have the suit, `THERE` if they own it or a friend lends it. */
const [LACKING, THERE] = [1, 2];

/** Base class of the dialogs for a slot of the suit show: shows the suit in the slot, and lists others. */
export abstract class SeatDialog<View extends SeatDialogUI> extends BaseMediator<View> {
  /** Callback that updates the screen behind this dialog. Called when this dialog has loaded its own suit. */
  private waiting: Callback | null = null;

  protected get theme() {
    return this.getArgs<Args>()[1];
  }

  protected get base() {
    return ClothingSuitShowProxy.re.getClothingSuitShowBO().getBase(this.theme.clothingSuitShowRefId);
  }

  protected fill<Row>(rows: readonly Row[], cellClass: new () => ClothingSuitShowThemeItem) {
    const { list } = this.view;
    const [seatRefId, theme] = this.getArgs<Args>();
    list.itemRender = cellClass;
    list.renderHandler = (cell: ClothingSuitShowThemeItem, index: number) => {
      Object.assign(cell, { seatRefId, theme });
      cell.setData(list.array[index]);
    };
    list.array = [...rows];
    this.showSuit(null);
  }

  private showSuit(ready: Callback | null) {
    const { boxlSuit, boxAvatar, labSuitName } = this.view;
    const [seatRefId, theme] = this.getArgs<Args>();
    const show = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const seat = show.getCmdClothingSuitShowSeatInfo(theme.clothingSuitShowRefId, seatRefId);
    const isTaken = !!seat && seat.playerId !== EMPTY;
    const suit = isTaken ? ClothingSuitRefMgr.it.getClothingSuitRefById(seat.suitRefId) : undefined;
    boxlSuit.visible = !!suit;
    if (!suit) {
      boxAvatar.destroyChildren();
      return runCallback(ready);
    }
    labSuitName.text = ClothingSuitTypeRefMgr.it.getClothingSuitTypeRefById(suit.suitTypeRefId)?.name ?? '';
    return this.dress(suit, ready);
  }

  /** Shows a character who wears the suit, then calls `ready`. */
  protected abstract dress(suit: ClothingSuitRef, ready: Callback | null): void;

  protected override readonly reactions: Reactions = {
    [NotifyName.Clothing_Suit_Show_Clothes]: (dressed) => {
      this.waiting = dressed;
      this.view.list.refresh();
      this.showSuit(() => this.goOn());
    },
  };

  private goOn() {
    const { waiting } = this;
    this.waiting = null;
    runCallback(waiting);
  }

  /**
   * The screen behind this dialog updates its own suits only after this dialog's suit has loaded. If the dialog closes
   * earlier, lets that screen continue.
   */
  override onClose() {
    super.onClose();
    this.goOn();
  }
}

const inOrder = Compare.start(({ isLock }: ThemeSuit) => -isLock)
  .then(({ labMinuteNum }) => -labMinuteNum)
  .then(({ clothingSuitRef }) => -clothingSuitRef.star)
  .then(({ clothingSuitRef }) => clothingSuitRef.refId)
  .end();

export class ClothingSuitShowThemeDialog extends SeatDialog<ClothingSuitShowThemeDialogUI> {
  static override readonly NAME = 'ClothingSuitShowThemeDialog';
  override readonly layout = ClothingSuitShowThemeDialogUI;

  override onInitUI() {
    const { base } = this;
    opens(this.view.boxRequest, 'ClothingSuitShowHelpDialog');
    const entries = ClothingSuitShowProxy.re.getClothingSuitShowBO().getThemeSuit(this.theme.suitTypeRefId);
    for (const entry of entries) {
      const { refId, clothingSuitShowBuff } = entry.clothingSuitRef;
      const isLent = entry.tarPlayerId !== GlobalData.player.playerId;
      entry.labMinuteNum = base + extraOf(base, clothingSuitShowBuff);
      entry.isLock = isLent || DressProxy.re.isGetSuit(refId) ? THERE : LACKING;
    }
    this.fill(entries.sort(inOrder), ClothingSuitShowThemeItem);
  }

  protected override dress({ clothingRefIds }: ClothingSuitRef, ready: Callback | null) {
    DressHelper.putModelCallbackNotOnlyOne(this.view.boxAvatar, (model: DressModelBox) => {
      DressHelper.setModelClothesNotOnly(model, clothingRefIds, ready);
    });
  }
}
