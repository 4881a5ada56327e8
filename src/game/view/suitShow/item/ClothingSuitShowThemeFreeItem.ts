/** List entry for a suit that the player can put on show (服饰展), even if the suit doesn't match the theme. */
import type { ClothingSuitRef } from '../../../../core/config/ClothingSuitRefMgr';
import { GlobalData } from '../../../../model/player/GlobalData';
import type { ThemeSuit } from '../../../../model/suitShow/ClothingSuitShowBO';
import { ClothingSuitShowThemeItem } from './ClothingSuitShowThemeItem';

export class ClothingSuitShowThemeFreeItem extends ClothingSuitShowThemeItem {
  override $varName = 'ClothingSuitShowThemeFreeItem';

  /** Returns 0, which the server reads as the player's own suit. */
  protected override get ownerId() {
    return 0;
  }

  protected override get buff() {
    return this.entry?.clothingSuitRef.clothingSuitFreeShowBuff ?? 0;
  }

  override setData(row: ClothingSuitRef | Pick<ThemeSuit, 'clothingSuitRef' | 'tarPlayerId'>) {
    const clothingSuitRef = 'clothingSuitRef' in row ? row.clothingSuitRef : row;
    super.setData({ clothingSuitRef, tarPlayerId: GlobalData.player.playerId });
  }
}
