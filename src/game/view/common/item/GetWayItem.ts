/** List entry for a feature where the player can get an item, with a button that opens the feature's screen. */
import { GetAwayRefMgr } from '../../../../core/config/GetAwayRefMgr';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GetWayItemUI } from '../../../../gen/ui/ui/common/item/GetWayItemUI';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';

export class GetWayItem extends GetWayItemUI {
  override $varName = 'GetWayItem';
  private wayId = 0;

  constructor() {
    super();
    this.btnGo.on(NodeEvent.Tap, this, this.go);
  }

  /** `source` is the id of a link (see `eGetWay`), or a text such as "12_1", which marks link 12 as recommended. */
  setData(source: number | string) {
    const [id, isAdvised] = String(source).split('_').map(Number);
    this.wayId = id;
    const way = GetAwayRefMgr.it.getGetAwayRefById(id);
    this.lbName.text = way?.name ?? '';
    this.lbAdvice.text = isAdvised ? '推荐' : '';
    this.btnGo.visible = way?.showJump === 1;
  }

  private go(event: PointerEvent) {
    GetWayMgr.it.pushMediatorOfId(this.wayId, undefined, event);
  }
}
