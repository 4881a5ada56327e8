/** What she finds during the cyclic activity is exchanged here, a day longer than it is found. */
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { timer } from '../../../../engine';
import { CyclicityCollectViewUI } from '../../../../gen/ui/ui/cyclicity/CyclicityCollectViewUI';
import { opens } from '../../../../mg/view/common/opens';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import type { CyclicityActivityCollectRef } from '../../../../model/cyclicity/cyclicityTables';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CyclicityCollectItem } from '../item/CyclicityCollectItem';
import { CyclicityPage, untilText } from './CyclicityPage';

export class CyclicityCollectView extends CyclicityPage<CyclicityCollectViewUI> {
  static override readonly NAME = 'CyclicityCollectView';
  protected readonly place = 8;

  override init() {
    this.setViewComponent(new CyclicityCollectViewUI());
  }

  override onInitUI() {
    super.onInitUI();
    opens(this.view.btnBag, 'BagView1', () => eITEM_TYPE.dyActivityItem);
    void CyclicityActivityProxy.re.sendCyclicityActivityCollectEnter();
  }

  protected override showTime() {
    const { lbExchangeTime, lbActivityTime } = this.view;
    const { closeTime = 0, endTime = 0 } = this.activity ?? {};
    lbExchangeTime.text = untilText(closeTime);
    lbActivityTime.text = untilText(endTime);
    if (closeTime <= TimerUtils.serverTime) timer.clear(this, this.showTime);
  }

  protected draw() {
    const { re } = CyclicityActivityProxy;
    const isUsedUp = ({ refId, count }: CyclicityActivityCollectRef) => Number(re.getCollectCount(refId) >= count);
    const rows = re
      .getRef('cyclicityActivityCollectRef')
      .sort((a, b) => isUsedUp(a) - isUsedUp(b) || a.refId - b.refId);
    GameUtil.setList(this.view.list, rows, CyclicityCollectItem);
    return 0;
  }

  override listNotificationInterests() {
    return [CmdCode.CyclicityActivityCollectExchange, CmdCode.ItemBc];
  }
}
