/** List entry for a player on the leaderboard of manors. */
import { MathUtil } from '../../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../../engine';
import { ManorNewRankItemUI } from '../../../../../gen/ui/ui/manor/item/ManorNewRankItemUI';
import type { CommonRankVO } from '../../../../../model/common/CommonRankVO';
import { GlobalData } from '../../../../../model/player/GlobalData';
import { showRank } from '../../../common/showRank';

/**
 * Fills the entry from one rank record and passes taps on its button to `visit`, which does
 * nothing until the owner of the entry assigns it. `setSkin` changes only the background, so
 * selection can be updated without setting the data again.
 */
export class ManorNewRankItem extends ManorNewRankItemUI {
  visit: () => unknown = () => {};

  constructor() {
    super();
    this.btnVisit.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // Keeps the tap from also reaching the nodes around the button, such as a list that would
      // select this entry.
      event.stopPropagation();
      // Read at the tap, so `visit` can be assigned after construction.
      this.visit();
    });
  }

  setData(record: CommonRankVO) {
    showRank(this.imgRank, this.lbRank, record.getRank(), { guildMedals: true, disc: true });
    this.viewHead.setDataById(record.getAvatarRefId(), record.getAvatarFrameRefId());
    this.viewHead.setVip(record.getVipLevel(), record.getPlayerId());
    this.labPlayerName.text = record.getNickname();
    this.labNum.text = MathUtil.brief(record.getValue());
    // Players get no button to visit themselves.
    this.btnVisit.visible = record.getPlayerId() !== GlobalData.player.playerId;
  }

  setSkin(selected: boolean) {
    this.imgBg.skin = selected ? 'ui/manor/home_com_window_09_01.png' : 'ui/noCompress/scale9/scale9_com_window_09.png';
  }
}
