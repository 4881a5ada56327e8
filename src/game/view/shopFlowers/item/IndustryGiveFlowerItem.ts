/** Somebody with whom baskets were exchanged; from here one goes back to her shops. */
import { ECommonState } from '../../../../core/defs/ECommonState';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { callByName } from '../../../../framework/callByName';
import type { CmdFlowerPartnerVO } from '../../../../gen/proto/building_pb';
import { IndustryGiveFlowerItemUI } from '../../../../gen/ui/ui/shopFlowers/item/IndustryGiveFlowerItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { BuildingRefMgr } from '../../../../model/building/config/BuildingRefMgr';
import { IndustryProxy } from '../../../../model/building/IndustryProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import type { OthersShops } from '../IndustryViewOthers';

const ONLINE = '#22a74a';
const AWAY = '#b5483f';

export class IndustryGiveFlowerItem extends IndustryGiveFlowerItemUI {
  private record!: CmdFlowerPartnerVO;

  constructor() {
    super();
    this.btnAction.on(NodeEvent.Tap, this, this.visit);
    this.head.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
      callByName('FriendUtil', 'showPlayerDetail', this.record.playerId, this.record.serverId);
    });
  }

  setData(record: CmdFlowerPartnerVO) {
    this.record = record;
    const { playerId, playerName, playerPersonality, sendTime, buildingId } = record;
    const flowers = IndustryProxy.re.getFlowerInfoVO();
    this.lblName.text = playerName;
    this.head.setData(playerPersonality);
    this.lblGet.text = String(flowers.getAllGetTimer(playerId));
    this.lblSend.text = String(flowers.getAllSendTimer(playerId));
    this.imgGive.visible = flowers.isAlreadyGive(playerId);
    this.btnAction.visible = this.canGive;
    const shop = BuildingRefMgr.it.getBuildingRefById(buildingId)?.name ?? '';
    this.lblTips.text = StringUtil.format(Lang.w58, TimerUtils.offLineTime(Number(sendTime)), shop);
    this.imgNew.visible = IndustryProxy.re.getNewGivePlayerId().includes(playerId);
    this.lblTime.text = presence(record);
    this.lblTime.color = record.online ? ONLINE : AWAY;
  }

  private get canGive() {
    return IndustryProxy.re.getFlowerInfoVO().isGiveState(this.record.playerId) === ECommonState.Can;
  }

  private async visit({ target }: PointerEvent) {
    if (!this.canGive) return;
    const { playerId, serverId } = this.record;
    // Refused, she has been told why.
    const shops = await callByName<Promise<OthersShops>>(
      'FriendProxy',
      'sendOtherBuildInfo',
      playerId,
      serverId,
    )?.catch(() => null);
    if (!shops) return;
    const shop = IndustryProxy.re.getCanGiveflowerIndustry(shops.effectInfo, shops.industry);
    BeMgr.it.bindView('IndustryViewOthers', BeTransVO.create(target));
    ViewMgr.it.pushByName('IndustryViewOthers', [shops, shop]);
  }
}

function presence({ online, offlineTime }: CmdFlowerPartnerVO) {
  if (online) return `(${Lang.p115})`;
  if (!offlineTime) return '';
  const { day, hour, minute, second } = TimerUtils.timeParse(TimerUtils.serverTime - Number(offlineTime));
  const parts: [number, string][] = [
    [day, Lang.p418],
    [hour, Lang.p419],
    [minute, Lang.p420],
  ];
  const [count, unit] = parts.find(([amount]) => amount > 0) ?? [second, Lang.p421];
  return `(${count}${unit})`;
}
