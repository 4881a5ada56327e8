/** Screen that shows which suits another player has put on show to earn items (服饰展). */
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { ClothingSuitShowTarPlayerViewUI } from '../../../gen/ui/ui/suitShow/ClothingSuitShowTarPlayerViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClothingSuitShowProxy } from '../../../model/suitShow/ClothingSuitShowProxy';
import { ClothingSuitShowRefMgr } from '../../../model/suitShow/ClothingSuitShowRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ClothingSuitShowPicItem } from './item/ClothingSuitShowPicItem';
import { fillSeats } from './seats';

/**
 * Opening the screen sends a visit request with the player ID from the arguments, and nothing is
 * drawn until the reply arrives. The reply fills the name and the theme list, then selects a
 * theme, which in turn fills the three slots. The visited player's name and seats come from
 * `visited` in the shared suit show data, while the current theme comes from its global info.
 */
declare global {
  interface ScreenArgs {
    ClothingSuitShowTarPlayerView: readonly [playerId: number];
  }
}

export class ClothingSuitShowTarPlayerView extends BaseMediator<ClothingSuitShowTarPlayerViewUI> {
  static override readonly NAME = 'ClothingSuitShowTarPlayerView';
  override readonly layout = ClothingSuitShowTarPlayerViewUI;

  override onInitUI() {
    const { btnClose, lbName, listTheme } = this.view;
    const [playerId] = this.getArgs<'ClothingSuitShowTarPlayerView'>();
    this.fitItemsTopHeight = [btnClose, lbName, listTheme];
    ClothingSuitShowProxy.re.sendCmdClothingSuitShowVisitReqMsg(playerId);
  }

  protected override readonly reactions: Reactions = { [CmdCode.ClothingSuitShowVisit]: () => this.showThemes() };

  private showThemes() {
    const { lbName, listTheme } = this.view;
    const show = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const themes = ClothingSuitShowRefMgr.it.getRefs();
    lbName.text = show.visited?.targetName ?? '';
    // The callback looks up the index in the same `themes` array that fills the list, so both must
    // keep the same order.
    GameUtil.setSelectableList(listTheme, themes, ClothingSuitShowPicItem, (index: number) =>
      this.showSeats(themes[index].clothingSuitShowRefId),
    );
    // Gives -1 if the current theme isn't in the list. The Math.max below turns that into 0, so
    // the first theme is selected instead.
    const current = themes.findIndex((theme) => theme.clothingSuitShowRefId === show.getGlobalInfo().type);
    listTheme.selectedIndex = Math.max(0, current);
  }

  private showSeats(themeId: number) {
    const { seat1, seat2, seat3 } = this.view;
    const seats = ClothingSuitShowProxy.re.getClothingSuitShowBO().visited?.seats ?? [];
    // `seats` can hold entries for several themes, so a slot matches only if both the theme and
    // the slot ID agree. Without visit data the array is empty and each lookup gives undefined.
    const seatOf = (seatId: number) => seats.find(({ type, seatRefId }) => type === themeId && seatRefId === seatId);
    fillSeats([seat1, seat2, seat3], themeId, seatOf, true);
  }
}
