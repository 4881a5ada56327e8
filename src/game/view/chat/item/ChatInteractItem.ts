/** A trick to play on somebody, and how often today. */
import { InteractionOptionRefMgr } from '../../../../core/config/InteractionOptionRefMgr';
import { PlayerActionItemUI } from '../../../../gen/ui/ui/friend/item/PlayerActionItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { GlobalData } from '../../../../model/player/GlobalData';
import { SpokesmanProxy } from '../../../../model/spokesman/SpokesmanProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export interface Interaction {
  player: { playerId: number; name: string; serverId?: number };
  /** The interaction, or for the spokesman's punishment one of its options. */
  operationId: number;
  isSpokesmanBan?: boolean;
}

/** Of these one chooses the words, not the look. */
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
