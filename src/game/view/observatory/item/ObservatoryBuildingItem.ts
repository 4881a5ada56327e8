/** List entry for another player's feast at an observatory, with a button that opens the feast. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ObservatoryBuildingItemUI } from '../../../../gen/ui/ui/observatory/item/ObservatoryBuildingItemUI';
import type { ObservatoryFeastVO } from '../../../../model/observatory/ObservatoryFeastVO';
import { countDown, stopCountDown } from '../../common/countDown';

/**
 * Draws one feast and keeps its remaining time running. Assigning `dataSource` fills the entry and
 * starts the countdown. When that ends, the callback changes the time text and chooses the buttons
 * again. `feast` is the shared state that the buttons, the callback and `showButtons` read.
 */
export class ObservatoryBuildingItem extends ObservatoryBuildingItemUI {
  override $varName = 'ObservatoryBuildingItem';
  private feast: ObservatoryFeastVO | undefined;

  constructor() {
    super();
    // Both buttons read `this.feast` at the time of the tap, so an entry that was given another
    // feast opens the one it shows now.
    for (const button of [this.btnJoin, this.btnVisit])
      button.on(NodeEvent.Tap, this, () => EventCenter.eventAll(NotifyName.ObservatoryFeastOpen, this.feast));
  }

  override get dataSource(): ObservatoryFeastVO | undefined {
    return this.feast;
  }

  override set dataSource(feast: ObservatoryFeastVO | undefined) {
    this.feast = feast;
    // Comes before the check for an empty entry. Otherwise the countdown of the former feast could
    // still write into the label.
    stopCountDown(this.lbTime);
    if (!feast) return;
    const { playerDesc, playerId, giftCount } = feast;
    this.head.setData(playerDesc?.playerPersonality ?? [], playerDesc?.vipLevel, playerId);
    this.lbName.text = playerDesc?.nickname ?? '';
    this.lbGifts.text = String(feast.getSurplusGift());
    this.lbGuests.text = String(giftCount);
    this.showButtons();
    // `isOpening` is asked again at the end, because nothing else here updates the buttons as time
    // passes.
    countDown(this.lbTime, feast.getEndTime(), () => {
      this.lbTime.text = Lang.p181;
      this.showButtons();
    });
  }

  setData(feast: ObservatoryFeastVO) {
    this.dataSource = feast;
  }

  /** While the feast is open, shows `btnJoin` if the player can take a gift there, otherwise `btnVisit`. */
  private showButtons() {
    const isOpen = !!this.feast?.isOpening();
    this.btnJoin.visible = isOpen && !!this.feast?.canReward;
    this.btnVisit.visible = isOpen && !this.feast?.canReward;
  }
}
