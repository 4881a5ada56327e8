/**
 * List entry for a suit that the player can put on show (服饰展) because it matches the theme. The suit belongs to the
 * player, or a friend has lent it.
 */
import { ClothingSuitTypeRefMgr } from '../../../../core/config/ClothingSuitTypeRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { ClothingSuitShowThemeItemUI } from '../../../../gen/ui/ui/suitShow/item/ClothingSuitShowThemeItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemVO } from '../../../../model/item/ItemVO';
import { GlobalData } from '../../../../model/player/GlobalData';
import type { ThemeSuit } from '../../../../model/suitShow/ClothingSuitShowBO';
import { ClothingSuitShowProxy } from '../../../../model/suitShow/ClothingSuitShowProxy';
import type { ClothingSuitShowRef } from '../../../../model/suitShow/ClothingSuitShowRefMgr';
import { ClothingSuitShowSeatRefMgr } from '../../../../model/suitShow/ClothingSuitShowSeatRefMgr';
import { buffOf, extraOf } from '../../../../model/suitShow/income';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';

/** Whether the suit is in no slot, in this slot or in another slot, or still lacks some pieces. */
enum State {
  /**
   * A tap puts the suit into the slot `seatRefId`.
   */
  Free = 0,
  /**
   * A tap takes the suit out again.
   */
  Here = 1,
  /**
   * A tap only shows a tip with the name of the other slot.
   */
  Elsewhere = 2,
  /**
   * Takes priority over the other states: `showState` doesn't even look for a slot then.
   */
  Incomplete = 3,
}

export class ClothingSuitShowThemeItem extends ClothingSuitShowThemeItemUI {
  override $varName = 'ClothingSuitShowThemeItem';
  /** Id of the slot for which the player chooses a suit. Has to be set before `setData` runs, like `theme`. */
  seatRefId = 0;
  /**
   * While this is null, the base income and the slot are looked up with the theme id 0, and taps
   * do nothing.
   */
  theme: ClothingSuitShowRef | null = null;
  protected entry: Pick<ThemeSuit, 'clothingSuitRef' | 'tarPlayerId'> | null = null;
  private state = State.Free;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onChoose);
  }

  /** Id of the player who owns the suit. The server needs it to find a suit that a friend has lent. */
  protected get ownerId() {
    // The same id goes into the search for the suit's slot and into the request to put it on, so
    // both mean the same player's copy.
    return this.entry?.tarPlayerId ?? 0;
  }

  /**
   * A getter, so that the entry for free slots can replace the bonus and still use `setData` from
   * here.
   */
  protected get buff() {
    const show = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const suit = this.entry?.clothingSuitRef;
    return suit ? buffOf(suit, show.getCurClothingSuitShowSuitTypeRefIds()) : 0;
  }

  setData(entry: Pick<ThemeSuit, 'clothingSuitRef' | 'tarPlayerId'>) {
    // Has to come first, because `buff`, `ownerId` and `takenSeat` read the entry from this field.
    this.entry = entry;
    const { clothingSuitRef: suit, tarPlayerId } = entry;
    const base = ClothingSuitShowProxy.re.getClothingSuitShowBO().getBase(this.theme?.clothingSuitShowRefId ?? 0);
    const isOwn = tarPlayerId === GlobalData.player.playerId;
    this.labName.text = suit.name;
    this.labSuitName.text = ClothingSuitTypeRefMgr.it.getClothingSuitTypeRefById(suit.suitTypeRefId)?.name ?? '';
    this.uiItem.setData(new ItemVO(suit.itemId, 1));
    // Keeps the item icon from taking the tap, so that the whole entry reacts in the same way.
    this.uiItem.mouseEnabled = false;
    this.labMinute.text = extraOf(base, this.buff) + Lang.hx58;
    this.imgAssist.visible = !isOwn;
    // A lent suit never counts as incomplete, because `isGetSuit` is asked only about suits of the
    // player's own.
    this.showState(isOwn && !DressProxy.re.isGetSuit(suit.refId));
  }

  private showState(isIncomplete: boolean) {
    const { clothingRefIds = [] } = this.entry?.clothingSuitRef ?? {};
    const seat = isIncomplete ? undefined : this.takenSeat;
    const isHere = seat?.seatRefId === this.seatRefId;
    // The order matters: incomplete comes first, then no slot, and only then is the slot compared
    // with `seatRefId`.
    this.state = isIncomplete ? State.Incomplete : !seat ? State.Free : isHere ? State.Here : State.Elsewhere;
    this.boxSelect.visible = this.state === State.Here;
    this.boxBooth.visible = this.state === State.Elsewhere;
    this.labBoothName.text = this.boothName;
    this.boxSpeed.visible = isIncomplete;
    // Counts the pieces that the player has: with 3 of 5 pieces, the label ends in "3/5".
    const owned = clothingRefIds.filter((id) => ItemProxy.re.hasItem(id)).length;
    this.labSpeed.text = `${Lang.y197}${owned}/${clothingRefIds.length}`;
  }

  /**
   * Searches again on each access, so it follows the current data of the show, while `state` stays
   * as `setData` left it.
   */
  private get takenSeat() {
    const show = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const { refId = 0 } = this.entry?.clothingSuitRef ?? {};
    return show.getSuitRefIdClothingSuitShowSeatInfo(this.theme?.clothingSuitShowRefId ?? 0, refId, this.ownerId);
  }

  /**
   * Gives an empty text if the suit is in no slot, so `showState` can use it in every state.
   */
  private get boothName() {
    return ClothingSuitShowSeatRefMgr.it.getRef(this.takenSeat?.seatRefId ?? 0)?.name ?? '';
  }

  /**
   * Picks the action from the state of the last `setData`. The requests don't change that state
   * here, so the entry has to be filled again to show their result.
   */
  private onChoose() {
    const { theme, entry, seatRefId } = this;
    if (!theme || !entry) return;
    const { refId } = entry.clothingSuitRef;
    const themeId = theme.clothingSuitShowRefId;
    if (this.state === State.Incomplete) {
      BeMgr.it.bindView('DressSuitUpgradeView', BeTransVO.create(this));
      DressUtil.openDressSuitDetailView(refId, this.$varName);
    } else if (this.state === State.Elsewhere) {
      UIHelper.showTips(StringUtil.format(Lang.x10, this.boothName));
    } else if (this.state === State.Here) {
      // The theme and the slot are enough to name the suit, because a slot holds one suit.
      ClothingSuitShowProxy.re.sendCmdClothingSuitShowPutOffReqMsg(themeId, seatRefId);
    } else {
      ClothingSuitShowProxy.re.sendClothingSuitShowPutOnReqMsg(themeId, seatRefId, refId, this.ownerId);
    }
  }
}
