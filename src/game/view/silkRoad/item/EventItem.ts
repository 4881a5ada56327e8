/**
 * Button on the map of the silk road that opens an event for the player's caravan, such as a pedlar or a game of dice.
 */
import type { PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import type { CmdSilkRoadEventVO } from '../../../../gen/proto/silkRoad_pb';
import { EventItemUI } from '../../../../gen/ui/ui/silkRoad/item/EventItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { SilkRoadRefMgr } from '../../../../model/silkRoad/SilkRoadRefMgr';
import { isSeen, markSeen } from '../../../../model/silkRoad/seenEvents';

/** Dialogs by type of event. */
const dialogs: Record<number, 'EventSelectDialog' | 'EventSendDialog' | 'EventShopDialog' | 'EventDiceDialog'> = {
  1: 'EventSelectDialog',
  2: 'EventSendDialog',
  3: 'EventShopDialog',
  4: 'EventDiceDialog',
};

export class EventItem extends EventItemUI {
  override $varName = 'EventItem';
  record!: CmdSilkRoadEventVO;
  /** Location on the map that this event occupies. */
  anchor!: { x: number; y: number };

  constructor() {
    super();
    ClickEffect.onTap(this, this, this.open);
  }

  setData(event: CmdSilkRoadEventVO) {
    this.record = event;
    this.imgIcon.skin = `ui/silkRoad/event${this.kind}.png`;
  }

  private get kind() {
    return SilkRoadRefMgr.it.getWeightRef(this.record.eventRefId)?.type ?? 0;
  }

  showBadge() {
    RPMgr.setIcon(!isSeen(this.record.eventUniqueId), this);
  }

  private open({ target }: PointerEvent) {
    const dialog = dialogs[this.kind];
    if (!dialog) return;
    ViewMgr.it.pushFrom(target, dialog, this.record);
    void markSeen(this.record.eventUniqueId);
  }
}
