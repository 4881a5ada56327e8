/** Button for a prank on another player, with the number of attempts that are left today. */
import { InteractionOptionRefMgr } from '../../../../core/config/InteractionOptionRefMgr';
import { PlayerActionItemUI } from '../../../../gen/ui/ui/friend/item/PlayerActionItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { GlobalData } from '../../../../model/player/GlobalData';
import { SpokesmanProxy } from '../../../../model/spokesman/SpokesmanProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/** Prank that the player can play, with its victim. */
export interface Interaction {
  player: { playerId: number; name: string; serverId?: number };
  /** ID of the type of prank. If `isSpokesmanBan` is true, ID of one prank of this type (`InteractionOptionRef`). */
  operationId: number;
  /**
   * True if this prank is revenge on the spokesman (代言人): the wealthiest player, who has banned this player, for
   * example from the chat.
   */
  isSpokesmanBan?: boolean;
}

/** Value of `operateRefId` for pranks with a signboard, which have a dialog of their own. */
const SIGNBOARD = 2;

export class ChatInteractItem extends PlayerActionItemUI {
  override $varName = 'ChatInteractItem';
  private record!: Interaction;

  constructor() {
    super();
    ClickEffect.onTap(this, this, this.open);
  }

  setData(record: Interaction) {
    this.record = record;
    const { operationId, isSpokesmanBan } = record;
    const refs = InteractionOptionRefMgr.it;
    const option = isSpokesmanBan
      ? refs.getInteractionOptionRef(operationId)
      : refs.getInteractionOptionRefs(operationId)[0];
    this.imgSign.skin = option ? PathUtil.getInteractionIcon(`trick${option.refId}`) : '';
    this.lbName.text = refs.getInteractionRef(option?.refId ?? 0)?.name ?? '';
    this.lbCount.text = isSpokesmanBan ? '' : `×${GlobalData.player.getPrankCount(operationId)}`;
  }

  private open() {
    const { player, operationId, isSpokesmanBan } = this.record;
    if (isSpokesmanBan) {
      void SpokesmanProxy.re.sendSpokesmanPrankOtherReq(player.playerId, operationId);
      return;
    }
    const [option] = InteractionOptionRefMgr.it.getInteractionOptionRefs(operationId);
    const screen = option?.operateRefId === SIGNBOARD ? 'ChatInteractPrank1Dialog' : 'ChatInteractPrank2Dialog';
    ViewMgr.it.pushFrom(this, screen, this.record);
  }
}
