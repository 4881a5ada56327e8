/** Dialog with outfits that were copied from other players. The player can put on the garments that they own. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdOtherPlayerClothingInfo, CmdOtherPlayerClothingListRspMsg } from '../../../gen/proto/clothing_pb';
import { DressSaveListDialogUI } from '../../../gen/ui/ui/dress/DressSaveListDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { withClothes } from '../../../model/dress/looks';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DressSaveClothingItem } from './item/DressSaveClothingItem';
import { DressSaveNameItem } from './item/DressSaveNameItem';

/**
 * Shows one saved outfit at a time and keeps a separate selection of garments, which it reports
 * when it closes. The selection starts with the look passed in, and changes when the player taps a
 * garment they own or takes over the whole outfit. Switching to another outfit leaves it alone, so
 * garments from several outfits can be combined. Deleting goes through the server: the list
 * changes only when the reply arrives.
 */
declare global {
  interface NewsBodies {
    [NotifyName.DRESS_SELECT_OTHER_PLAYER]: number[];
  }
}

declare global {
  interface ScreenArgs {
    /**
     * `look` is the starting selection, so closing the dialog without a choice reports these
     * garments, as far as the player owns them.
     */
    DressSaveListDialog: readonly [saved: CmdOtherPlayerClothingListRspMsg, look: readonly number[]];
  }
}

/**
 * Number of garments that fit into the list. If there are more, the player can scroll the list. Otherwise, the list
 * ignores all input.
 */
const FILLS_ROW = 4;

export class DressSaveListDialog extends BaseMediator<DressSaveListDialogUI> {
  static override readonly NAME = 'DressSaveListDialog';
  override readonly layout = DressSaveListDialogUI;

  private saved: CmdOtherPlayerClothingInfo[] = [];
  /**
   * Index into `saved`. It has to be set again whenever entries are removed, because the later
   * ones move up.
   */
  private current = 0;
  /** Garments that the character on the dress-up screen wears after this dialog closes. */
  private selection: number[] = [];

  override onInitUI() {
    const { view } = this;
    const [{ infos }, look] = this.getArgs<'DressSaveListDialog'>();
    this.saved = [...infos];
    // A copy, so that the dialog has its own list of garments and the caller's array stays as it
    // is.
    this.selection = [...look];
    this.setTitle(Lang.y196);
    view.on(NodeEvent.Tap, this, () => this.drop(false));
    view.boxName.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // Without this, the tap would go on to the view, whose handler would close the list of names
      // right after it opened.
      event.stopPropagation();
      this.drop(!view.boxDrop.visible);
    });
    view.btnDelete.on(NodeEvent.Tap, this, this.onDelete);
    view.btnUse.on(NodeEvent.Tap, this, this.onUse);
    this.show(0);
  }

  /**
   * Fills the list each time it opens, so that it reflects deleted outfits and marks the current
   * one.
   */
  private drop(isOpen: boolean) {
    this.view.boxDrop.visible = isOpen;
    if (!isOpen) return;
    GameUtil.setSelectableList(
      this.view.listName,
      this.saved,
      DressSaveNameItem,
      (index: number) => this.show(index),
      (index: number) => index === this.current,
    );
  }

  /**
   * The index must belong to an existing entry, so `saved` must not be empty. `current` is set
   * first because `showClothes` reads it.
   */
  private show(index: number) {
    const { lbName, boxAvatar } = this.view;
    const { playerName, clothingRefIds } = this.saved[index];
    this.current = index;
    this.drop(false);
    lbName.text = playerName;
    DressHelper.putModelWithClothes(boxAvatar, clothingRefIds);
    this.showClothes();
  }

  private showClothes() {
    const { listClothes } = this.view;
    const clothes = DressUtil.getClothesRefById(this.saved[this.current].clothingRefIds);
    // Looks at `this.selection` on each call, because `choose` replaces the array instead of
    // changing it.
    const isSelected = (index: number) => this.selection.includes(clothes[index].refId);
    const choose = (index: number) => this.choose(clothes[index].refId, listClothes);
    GameUtil.setSelectableList(listClothes, clothes, DressSaveClothingItem, choose, isSelected);
    listClothes.mouseEnabled = clothes.length > FILLS_ROW;
    listClothes.scrollBar.value = 0;
  }

  /**
   * A garment that the player doesn't own opens its details and leaves the selection unchanged. An
   * owned one is toggled: with 7 and 9 selected, choosing 9 leaves only 7.
   */
  private choose(clothingRefId: number, target: Node) {
    if (!ItemProxy.re.hasItem(clothingRefId)) {
      BeMgr.it.bindView('DressDetailView', BeTransVO.create(target));
      DressUtil.openDressDetailView(clothingRefId);
      return;
    }
    const isOn = this.selection.includes(clothingRefId);
    this.selection = isOn
      ? this.selection.filter((id) => id !== clothingRefId)
      : withClothes(this.selection, [clothingRefId]);
  }

  private onUse() {
    // Replaces the whole selection, including garments chosen from other outfits. Has to happen
    // before `destroy`, since closing reports the selection. Garments that the player lacks may be
    // in it, as `onClose` sorts them out.
    this.selection = [...this.saved[this.current].clothingRefIds];
    this.destroy();
  }

  private onDelete() {
    DressProxy.re.sendOtherPlayerClothingDelete(this.saved[this.current].uniqueId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.OtherPlayerClothingDelete]: (deleted) => {
      this.saved = this.saved.filter(({ uniqueId }) => uniqueId !== deleted);
      // Returns to the first outfit, because the one on display may be gone. After the last one is
      // deleted, nothing is left to show.
      if (this.saved.length) this.show(0);
      else this.destroy();
    },
  };

  /**
   * Reports the selection however the dialog was closed, even after the last outfit was deleted.
   */
  override onClose() {
    super.onClose();
    const owned = DressProxy.re.getMyClothes(DressUtil.getClothesRefById(this.selection));
    this.sendNotification(
      NotifyName.DRESS_SELECT_OTHER_PLAYER,
      owned.map(({ refId }) => refId),
    );
  }
}
