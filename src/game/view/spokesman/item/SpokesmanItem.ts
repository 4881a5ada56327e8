/**
 * Shows the character, name and wealth of one of the seven wealthiest players. The wealthiest becomes the next
 * spokesman (代言人).
 */
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdSpokesmanPlayer, CmdSpokesmanRankRow } from '../../../../gen/proto/spokesman_pb';
import { SpokesmanItemUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanItemUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { GlobalData } from '../../../../model/player/GlobalData';
import { SpokesmanRewardRefMgr } from '../../../../model/spokesman/SpokesmanRewardRefMgr';
import { showRank } from '../../common/showRank';

/**
 * Acts as one fixed place on the page. SpokesmanShowView first calls setScale for the medal and
 * title, and then setData or reset to switch between a player and an empty place. The stored
 * player links these calls to the tap handler. The callback of setData lets the page draw the
 * characters one by one, so it has to be called for the next place to be drawn.
 */
export class SpokesmanItem extends SpokesmanItemUI {
  override $varName = 'SpokesmanItem';
  private player: CmdSpokesmanPlayer | undefined;

  constructor() {
    super();
    this.boxRole.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      const { player } = this;
      // Taps do nothing on an empty place, while no character is in the box, or on the player's
      // own character.
      if (!player || !this.boxRole.children.length || player.playerId === GlobalData.player.playerId) return;
      FriendUtil.showPlayerDetail(player.playerId, player.serverId, target);
    });
  }

  /** Shows the medal and the title for a rank. */
  setScale(place: number) {
    showRank(this.imgRank, this.lbRank, place, { disc: true });
    // The title belongs to the place and not to a player, so 0 is passed where other callers give
    // a player id.
    this.title.setTitle(SpokesmanRewardRefMgr.it.getDesignationByLv(place), 0);
  }

  /** Shows a player. Calls `dressed` when the character has been drawn. */
  setData({ playerInfo, score }: CmdSpokesmanRankRow, dressed: () => void) {
    // The defaults cover a row without player data, which gives an empty name and no clothes.
    const { playerName = '', serverId, clothingRefIds = [] } = playerInfo ?? {};
    this.player = playerInfo;
    const isNear = serverId === AccountManager.ins().getLoginServer()?.id;
    // Players of other servers get a prefix. For someone logged in on server 12, a player from
    // server 30 appears as "[S30]" plus the name, and one from server 12 as the name alone.
    this.lbName.text = isNear ? playerName : `[S${serverId}]${playerName}`;
    this.imgPlate.skin = 'ui/spokesman/dyr_img_14.png';
    this.boxWealth.visible = true;
    this.lbScore.text = MathUtil.brief(longToNumber(score));
    this.imgNobody.visible = !clothingRefIds.length;
    if (!clothingRefIds.length) {
      this.boxRole.destroyChildren();
      // There is no character to wait for, so the callback runs at once. Without this call the
      // places after this one would stay undrawn.
      return dressed();
    }
    // Drawing may finish after this place has been destroyed, and then the callback is skipped and
    // the chain ends.
    DressHelper.putModelWithClothes(this.boxRole, clothingRefIds, () => !this.destroyed && dressed(), true);
  }

  /** Shows that no player has this rank yet. */
  reset() {
    // Makes the tap handler ignore this place until the next setData.
    this.player = undefined;
    this.boxRole.destroyChildren();
    this.imgNobody.visible = true;
    this.imgPlate.skin = 'ui/spokesman/dyr_img_16.png';
    this.boxWealth.visible = false;
    this.lbName.text = Lang.zz54;
  }
}
