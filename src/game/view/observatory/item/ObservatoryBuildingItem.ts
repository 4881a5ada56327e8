/** Somebody's feast: how it goes, and the way in. */
import { Second } from '../../../../core/defs/Constants';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, timer } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ObservatoryBuildingItemUI } from '../../../../gen/ui/ui/observatory/item/ObservatoryBuildingItemUI';
import type { ObservatoryFeastVO } from '../../../../model/observatory/ObservatoryFeastVO';

export class ObservatoryBuildingItem extends ObservatoryBuildingItemUI {
  override $varName = 'ObservatoryBuildingItem';
  private feast: ObservatoryFeastVO | undefined;

  constructor() {
    super();
    for (const button of [this.btnJoin, this.btnVisit])
      button.on(NodeEvent.Tap, this, () => EventCenter.eventAll(NotifyName.ObservatoryFeastOpen, this.feast));
  }

  override get dataSource(): ObservatoryFeastVO | undefined {
    return this.feast;
  }

  override set dataSource(feast: ObservatoryFeastVO | undefined) {
    this.feast = feast;
    timer.clear(this, this.showTime);
    if (!feast) return;
    const { playerDesc, playerId, giftCount } = feast;
    this.head.setData(playerDesc?.playerPersonality ?? [], playerDesc?.vipLevel, playerId);
    this.lbName.text = playerDesc?.nickname ?? '';
    this.lbGifts.text = String(feast.getSurplusGift());
    this.lbGuests.text = String(giftCount);
    this.showButtons();
    timer.loop(Second, this, this.showTime);
    this.showTime();
  }

  setData(feast: ObservatoryFeastVO) {
    this.dataSource = feast;
  }

  /** Where a gift waits for her it draws the eye. */
  private showButtons() {
    const isOpen = !!this.feast?.isOpening();
    this.btnJoin.visible = isOpen && !!this.feast?.canReward;
    this.btnVisit.visible = isOpen && !this.feast?.canReward;
  }

  private showTime() {
    const left = (this.feast?.getEndTime() ?? 0) - TimerUtils.serverTime;
    this.lbTime.text = left > 0 ? TimerUtils.leftTime(left) : Lang.p181;
    if (left > 0) return;
    timer.clear(this, this.showTime);
    this.showButtons();
  }
}
