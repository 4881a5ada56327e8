/** A trader's place on the week's board. */
import { longToNumber } from '../../../../core/util/longToNumber';
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdRankInfoVO } from '../../../../gen/proto/rank_pb';
import { SilkRankItemUI } from '../../../../gen/ui/ui/silkRoad/item/SilkRankItemUI';
import { FriendUtil } from '../../../../model/friend/FriendUtil';

const MEDALS = 3;

export class SilkRankItem extends SilkRankItemUI {
  override $varName = 'SilkRankItem';
  private playerId = 0;

  constructor() {
    super();
    this.head.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      if (this.playerId <= 0) return;
      FriendUtil.showPlayerDetailView(this.playerId, target);
    });
  }

  setPlace({ playerId, playerName, playerScore, playerPersonality, vipLevel }: CmdRankInfoVO, rank: number) {
    this.playerId = playerId;
    this.imgTop.skin = rank <= MEDALS ? `ui/guild/sh_1_${rank}.png` : '';
    this.imgRank.visible = rank > MEDALS;
    this.lblRank.text = String(rank);
    this.head.setData(playerPersonality);
    this.head.setVip(vipLevel, playerId);
    this.lblName.text = playerName;
    this.lblScore.text = TextFormatUtil.brief(longToNumber(playerScore));
  }
}
