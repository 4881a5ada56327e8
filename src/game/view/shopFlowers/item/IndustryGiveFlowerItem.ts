/** List entry for a player who has sent or received flower baskets. Its button opens that player's shops. */
import { ECommonState } from '../../../../core/defs/ECommonState';
import { Lang } from '../../../../core/text/Lang';
import { presence } from '../../../../core/util/presence';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdFlowerPartnerVO } from '../../../../gen/proto/building_pb';
import { IndustryGiveFlowerItemUI } from '../../../../gen/ui/ui/shopFlowers/item/IndustryGiveFlowerItemUI';
import { BuildingRefMgr } from '../../../../model/building/config/BuildingRefMgr';
import { IndustryProxy } from '../../../../model/building/IndustryProxy';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { bringBasket } from '../bringBasket';

/**
 * Fills one row from a partner record and handles taps on its button and portrait. The listeners
 * are added once, in the constructor, and read `record` at the time of the tap, so `setData` can
 * be called again with another player without adding more. Whether a basket can be sent is asked
 * both when the row is drawn and when the button is tapped.
 */
export class IndustryGiveFlowerItem extends IndustryGiveFlowerItemUI {
  private record!: CmdFlowerPartnerVO;

  constructor() {
    super();
    this.btnAction.on(NodeEvent.Tap, this, this.visit);
    this.head.on(NodeEvent.Tap, this, ({ target }: PointerEvent) =>
      FriendUtil.showPlayerDetail(this.record.playerId, this.record.serverId, target),
    );
  }

  setData(record: CmdFlowerPartnerVO) {
    // Has to be stored before the button is drawn, because `canGive` reads the player from it.
    this.record = record;
    const { playerId, playerName, playerPersonality, sendTime, buildingId } = record;
    const flowers = IndustryProxy.re.getFlowerInfoVO();
    this.lblName.text = playerName;
    this.head.setData(playerPersonality);
    this.lblGet.text = String(flowers.getAllGetTimer(playerId));
    this.lblSend.text = String(flowers.getAllSendTimer(playerId));
    this.imgGive.visible = flowers.isAlreadyGive(playerId);
    this.btnAction.visible = this.canGive;
    // A building id without a table row leaves the shop's name out of the text.
    const shop = BuildingRefMgr.it.getBuildingRefById(buildingId)?.name ?? '';
    this.lblTips.text = StringUtil.format(Lang.w58, TimerUtils.offLineTime(Number(sendTime)), shop);
    this.imgNew.visible = IndustryProxy.re.getNewGivePlayerId().includes(playerId);
    const { text, color } = presence(record.online, Number(record.offlineTime));
    Object.assign(this.lblTime, { text, color });
  }

  /**
   * Not stored, because the answer can change after the row was drawn, for example once a basket
   * has been sent.
   */
  private get canGive() {
    return IndustryProxy.re.getFlowerInfoVO().isGiveState(this.record.playerId) === ECommonState.Can;
  }

  private visit({ target }: PointerEvent) {
    // `bringBasket` does the same check and explains a refusal, but here a tap that is no longer
    // allowed simply does nothing.
    if (this.canGive) void bringBasket(this.record.playerId, this.record.serverId, target);
  }
}
