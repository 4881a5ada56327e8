/** A team that another player has stationed, and the way to challenge it. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { InvestPlayerDetailsItemUI } from '../../../../gen/ui/ui/invest/item/InvestPlayerDetailsItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { InvestPointInfoVO } from '../../../../model/invest/InvestPointInfoVO';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import { countDown } from '../../common/countDown';
import { showStation } from './showStation';

export class InvestPlayerDetailsItem extends InvestPlayerDetailsItemUI {
  override $varName = 'InvestPlayerDetailsItem';
  private record!: InvestPointInfoVO;

  constructor() {
    super();
    this.btnChallenge.on(NodeEvent.Tap, this, ({ target }: PointerEvent) =>
      ViewMgr.it.pushFrom(target, 'InvestRepel', this.record),
    );
  }

  setData(record: InvestPointInfoVO) {
    this.record = record;
    const point = record.getPointRef();
    if (!point) return;
    showStation(this, record, point);
    this.lblName.text = `${record.getCityPointName()}-${InvestUtils.getPointTypeName(point.type)}`;
    this.btnChallenge.disabled = this.btnChallenge.gray = false;
    countDown(this.lblTime, record.outputEndTime(), () => {
      this.lblTime.text = Lang.p181;
      this.btnChallenge.disabled = this.btnChallenge.gray = true;
    });
  }
}
