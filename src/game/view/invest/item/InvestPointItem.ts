/** List entry for a location in a city of the guild war (商会争锋), with a button to occupy or attack it. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { InvestPointItemUI } from '../../../../gen/ui/ui/invest/item/InvestPointItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import type { InvestPointRef } from '../../../../model/invest/InvestTables';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { dressButton } from '../../common/dressButton';
import { showOutput } from './perMinute';

/**
 * Merges the payload type into the shared interface, so that `go` can send the city's ID under
 * this key.
 */
declare global {
  interface NewsBodies {
    /** ID of the city to which the map scrolls. */
    [NotifyName.InvestCityLocation]: number;
  }
}

/**
 * Draws a location as free, held by the player, or held by someone else, and lets the button act
 * accordingly. Only the table row is stored. The holder is looked up in the proxy each time, so a
 * tap follows the current holder even if the entry was drawn before a change.
 */
export class InvestPointItem extends InvestPointItemUI {
  override $varName = 'InvestPointItem';
  private point!: InvestPointRef;

  constructor() {
    super();
    this.btnGo.on(NodeEvent.Tap, this, this.go);
  }

  /**
   * Undefined means that the location is free.
   */
  private get holder() {
    return InvestProxy.re.getPointInfoVO(this.point.refId)?.playerInfo;
  }

  /**
   * False for a free location, too, because undefined doesn't equal the player's ID.
   */
  private get isOwn() {
    return this.holder?.playerId === GlobalData.player.playerId;
  }

  setData(point: InvestPointRef) {
    this.point = point;
    const { holder, isOwn } = this;
    this.lblName.text = point.name;
    this.lblName.color = InvestUtils.getPointTypeColor(point.type);
    showOutput(this, point);
    this.boxHolder.visible = !!holder;
    this.lblFree.visible = !holder;
    if (holder) {
      this.viewHead.setDataById(holder.avatar, holder.avatarFrame);
      this.viewHead.setVip(holder.vipLevel, holder.playerId);
      this.lblPlayer.text = holder.playerName;
      this.lblGuild.text = holder.guildName;
    }
    const { guildId } = GlobalData.player;
    // Requires the player to have a guild, so that two players without one don't count as mates if
    // both carry 0 as their guild ID. The player's own location is excluded, as its button must
    // stay visible.
    const isMates = !!holder && !isOwn && !!guildId && holder.guildId === Number(guildId);
    if (isOwn) dressButton(this.btnGo, 'on', '查 看');
    else dressButton(this.btnGo, holder ? 'main' : 'way', holder ? Lang.m149 : '派 驻');
    this.btnGo.visible = !isMates;
  }

  /**
   * Tests for a free location first, then for another player's. What remains is the player's own:
   * the map moves to its city, and the list of the player's teams opens.
   */
  private go(event: PointerEvent) {
    const record = InvestProxy.re.getPointInfoVO(this.point.refId);
    if (!this.holder) return ViewMgr.it.pushFrom(event.target, 'InvestOccupy', this.point);
    if (!this.isOwn) return ViewMgr.it.pushFrom(event.target, 'InvestRepel', record);
    AppFacade.it.sendNotification(NotifyName.InvestCityLocation, this.point.cityId);
    ViewMgr.it.pushFrom(event.target, 'InvestMyInvest');
  }
}
