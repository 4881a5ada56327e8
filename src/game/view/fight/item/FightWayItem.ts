/** List entry with a link to a feature that makes the player stronger. */
import { GetAwayRefMgr } from '../../../../core/config/GetAwayRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { FightWayItemUI } from '../../../../gen/ui/ui/fight/FightWayItemUI';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';

/**
 * Shows the name of a feature from the config table and opens that feature when the entry is
 * tapped. `setData` has to run first, since a tap uses the id stored there.
 */
export class FightWayItem extends FightWayItemUI {
  private way = 0;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.go);
  }

  setData(way: number) {
    const row = GetAwayRefMgr.it.getGetAwayRefById(way);
    this.way = way;
    this.txtWay.text = `${Lang.b42}${row?.name ?? ''}`;
    this.btnGo.visible = row?.showJump === 1;
    // Gray means that the linked feature is still locked. An id without a config row gives no
    // name, no button and no gray.
    this.gray = !!row?.jumpClass && !OpenMgr.checkOpenId(row.jumpClass);
  }

  private go(event: PointerEvent) {
    GetWayMgr.it.pushMediatorOfId(this.way, 'FightLoseView', event);
  }
}
