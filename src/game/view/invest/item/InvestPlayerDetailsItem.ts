/** List entry for another player's team in the guild war (商会争锋), with a button to attack it. */
import { Lang } from '../../../../core/text/Lang';
import { InvestPlayerDetailsItemUI } from '../../../../gen/ui/ui/invest/item/InvestPlayerDetailsItemUI';
import { opens } from '../../../../mg/view/common/opens';
import type { InvestPointInfoVO } from '../../../../model/invest/InvestPointInfoVO';
import { InvestUtils } from '../../../../model/invest/InvestUtils';
import { countDown } from '../../common/countDown';
import { showStation } from './showStation';

/**
 * Shows where the team stands and how long its output still runs. The team can be attacked only
 * until that countdown ends. `setData` must run before the button is used, because the attack
 * dialog receives the stored record.
 */
export class InvestPlayerDetailsItem extends InvestPlayerDetailsItemUI {
  override $varName = 'InvestPlayerDetailsItem';
  private record!: InvestPointInfoVO;

  constructor() {
    super();
    // Passes a function instead of the record, which isn't set yet when the constructor runs.
    opens(this.btnChallenge, 'InvestRepel', () => this.record);
  }

  setData(record: InvestPointInfoVO) {
    this.record = record;
    const point = record.getPointRef();
    if (!point) return;
    showStation(this, record, point);
    this.lblName.text = `${record.getCityPointName()}-${InvestUtils.getPointTypeName(point.type)}`;
    // Enables the button again, because the countdown of an earlier record may have disabled it.
    // It must precede `countDown`, whose callback disables it.
    this.btnChallenge.disabled = this.btnChallenge.gray = false;
    countDown(this.lblTime, record.outputEndTime(), () => {
      this.lblTime.text = Lang.p181;
      this.btnChallenge.disabled = this.btnChallenge.gray = true;
    });
  }
}
