/** List entry for a guild or a player on a leaderboard of the guild war (商会争锋). */
import { type Callback, NodeEvent, type PointerEvent, runCallback } from '../../../../engine';
import { InvestRankItemUI } from '../../../../gen/ui/ui/invest/item/InvestRankItemUI';
import type { InvestRankVO } from '../../../../model/invest/InvestRankVO';
import { hasMedal, showRank } from '../../common/showRank';

/**
 * Shows guilds and players alike, since `InvestRankVO` supplies the name, the texts and the icons
 * for both. The entry keeps the place only to hand it to `callBack` when the portrait is tapped.
 */
export class InvestRankItem extends InvestRankItemUI {
  override $varName = 'InvestRankItem';
  /** Called with this entry's data when its portrait is tapped. */
  callBack: Callback | null = null;
  private place: InvestRankVO | null = null;

  constructor() {
    super();
    this.viewHead.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      if (!this.callBack) return;
      // Stops the tap only if a callback handles it. Without one, the tap travels on to the parent
      // nodes.
      event.stopPropagation();
      runCallback(this.callBack, this.place);
    });
  }

  setData(place: InvestRankVO) {
    this.place = place;
    const { rank } = place;
    this.boxMsg.visible = true;
    this.labName.text = place.name;
    this.labGroup.text = place.groupStr;
    this.labFloor.text = place.resStr;
    showRank(this.imgRank, this.lblRank, rank, { disc: true });
    // Ranks with a medal get background 3, and the others get background 4.
    this.imgBg.skin = `ui/rank/zxl_0${hasMedal(rank) ? 3 : 4}.png`;
    this.viewHead.imgHead.skin = place.iconSkin;
    this.viewHead.imgFrame.skin = place.iconSkin1;
    // Falls back to 0 for places without player data.
    this.viewHead.setVip(place.vipLevel, place.rankInfo?.playerInfo?.playerId ?? 0);
  }

  /**
   * The caller owns the selection: `setData` leaves the mark as it is, so it has to be set
   * separately when the entry receives another place.
   */
  select(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }
}
