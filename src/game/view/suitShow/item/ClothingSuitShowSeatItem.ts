/** Slot where the player puts a suit on show (服饰展) to earn items. A character in the slot wears the suit. */
import { ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { eSuitShowSeat } from '../../../../core/defs/eSuitShowSeat';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { type Callback, NodeEvent, runCallback } from '../../../../engine';
import type { CmdClothingSuitShowSeat } from '../../../../gen/proto/suitShow_pb';
import { ClothingSuitShowSeatItemUI } from '../../../../gen/ui/ui/suitShow/item/ClothingSuitShowSeatItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { GlobalData } from '../../../../model/player/GlobalData';
import { EMPTY } from '../../../../model/suitShow/ClothingSuitShowBO';
import { ClothingSuitShowProxy } from '../../../../model/suitShow/ClothingSuitShowProxy';
import { type ClothingSuitShowRef, ClothingSuitShowRefMgr } from '../../../../model/suitShow/ClothingSuitShowRefMgr';
import {
  type ClothingSuitShowSeatRef,
  ClothingSuitShowSeatRefMgr,
} from '../../../../model/suitShow/ClothingSuitShowSeatRefMgr';
import { buffOf, extraOf } from '../../../../model/suitShow/income';

/** Background picture for the preview of a suit. */
export const STAGE = 'ui/bg/fsz_bg_01.jpg';

export class ClothingSuitShowSeatItem extends ClothingSuitShowSeatItemUI {
  override $varName = 'ClothingSuitShowSeatItem';
  private seat: CmdClothingSuitShowSeat | null = null;
  private row: ClothingSuitShowSeatRef | null = null;
  private theme: ClothingSuitShowRef | null = null;
  private isTappable = true;
  /** Id of the suit that the character wears, or 0. */
  private shown = 0;

  constructor() {
    super();
    this.imgSee.on(NodeEvent.Tap, this, this.onSee);
    this.boxSkipSuit.on(NodeEvent.Tap, this, this.onSeat);
  }

  /** Fills the slot. Calls `ready` when the suit has loaded, or immediately if no suit needs loading. */
  setData(
    themeId: number,
    seat: CmdClothingSuitShowSeat | undefined,
    ready: Callback | null = null,
    showsAssist = true,
    isTappable = true,
  ) {
    // Keeps the arguments for the tap handlers, which run long after this call.
    this.seat = seat ?? null;
    this.row = ClothingSuitShowSeatRefMgr.it.getRef(seat?.seatRefId ?? 0);
    this.theme = ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(themeId);
    this.isTappable = isTappable;
    // The defaults cover a missing seat. A seat whose `playerId` is `EMPTY` counts as empty in the
    // same way.
    const { playerId = EMPTY, playerName = '', suitRefId = 0 } = seat ?? {};
    const isTaken = playerId !== EMPTY;
    this.labBooth.text = this.row?.name ?? '';
    this.boxAvatar.visible = this.imgSee.visible = this.boxProfit.visible = isTaken;
    // Appears on an empty slot only if it can be tapped, so a visitor to another player's show
    // doesn't see it.
    this.boxLock.visible = !isTaken && isTappable;
    // Names the helper only if the suit belongs to somebody other than the player. `fillSeats`
    // turns this off for visits, where the owner of the show would otherwise be taken for a
    // helper.
    this.boxAssist.visible = isTaken && showsAssist && playerId !== GlobalData.player.playerId;
    this.labAssistPlayer.text = StringUtil.format(Lang.x9, playerName);
    // Ignores `suitRefId` unless the slot is taken, so the code below can treat "no suit" and
    // "empty slot" alike.
    const suit = isTaken ? ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId) : undefined;
    // Calls `ready` even if there is no suit to load, because the next slot waits for it.
    if (!suit || this.shown === suitRefId) {
      // Forgets the last suit, so that the same suit is loaded again if it returns to this slot
      // later.
      if (!suit) this.shown = 0;
      runCallback(ready);
    } else {
      // Remembers the suit so that the next `setData` with the same suit skips loading and goes
      // straight to `ready`.
      this.shown = suitRefId;
      DressHelper.putModelWithSuit(this.boxAvatar, suitRefId, ready, true);
    }
    // An empty slot earns nothing extra, and `boxProfit` is already hidden, so its old text can
    // stay.
    if (!suit) return;
    const show = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    // Shows only what this suit adds, not the base income: with a base of 100 and an extra of 20,
    // the label starts with "+20/".
    const extra = extraOf(show.getBase(themeId), buffOf(suit, show.getCurClothingSuitShowSuitTypeRefIds()));
    this.labProfit.text = `+${extra}/${Lang.p150}`;
  }

  private onSee() {
    // `imgSee` is hidden while the slot is empty, so a tap normally finds a seat with a suit.
    if (!this.seat) return;
    ViewMgr.it.pushFrom(this.imgSee, 'CommonClothingActivityPreView', [this.seat.suitRefId, STAGE]);
  }

  private onSeat() {
    const { row, theme, seat } = this;
    // Does nothing without a seat, its config row or a theme, since the dialog needs the ids from
    // them. `isTappable` also blocks the taps of visitors.
    if (!row || !theme || !seat || !this.isTappable) return;
    // The type of the slot decides which suits are offered: free slots also take suits that don't
    // match the theme.
    const dialog = row.type === eSuitShowSeat.free ? 'ClothingSuitShowThemeFreeDialog' : 'ClothingSuitShowThemeDialog';
    ViewMgr.it.pushFrom(this, dialog, [row.refId, theme]);
  }
}
