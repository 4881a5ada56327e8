/**
 * Tab page of the lantern fair (走马灯会) where the player exchanges lantern parts for rewards. This page stays open for
 * another day after the lantern fair ends.
 */
import { eITEM_TYPE } from '../../../../core/defs/eITEM_TYPE';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { onAny } from '../../../../framework/Mediator';
import { CyclicityCollectViewUI } from '../../../../gen/ui/ui/cyclicity/CyclicityCollectViewUI';
import { opens } from '../../../../mg/view/common/opens';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import type { CyclicityActivityCollectRef } from '../../../../model/cyclicity/cyclicityTables';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { countDown } from '../../common/countDown';
import { CyclicityCollectItem } from '../item/CyclicityCollectItem';
import { CyclicityPage } from './CyclicityPage';

/**
 * Lists the exchanges, with used-up ones at the end, and counts down to two different times.
 * Setting up the page also sends the enter request for the collection. The list is drawn again
 * after an exchange and after item changes, because each entry compares its cost with what the
 * player owns.
 */
export class CyclicityCollectView extends CyclicityPage<CyclicityCollectViewUI> {
  static override readonly NAME = 'CyclicityCollectView';
  override readonly layout = CyclicityCollectViewUI;
  protected readonly place = 8;

  override onInitUI() {
    super.onInitUI();
    opens(this.view.btnBag, 'BagView1', () => eITEM_TYPE.dyActivityItem);
    void CyclicityActivityProxy.re.sendCyclicityActivityCollectEnter();
  }

  /**
   * Replaces the base version completely: exchanges run until `closeTime`, the activity itself
   * until `endTime`. Nothing is drawn again when a countdown ends, as these entries have no button
   * that leads to another screen.
   */
  protected override showTime() {
    const { lbExchangeTime, lbActivityTime } = this.view;
    countDown(lbExchangeTime, () => this.activity?.closeTime ?? 0, Lang.p181);
    countDown(lbActivityTime, () => this.activity?.endTime ?? 0, Lang.p181);
  }

  protected draw() {
    const { re } = CyclicityActivityProxy;
    const isUsedUp = ({ refId, count }: CyclicityActivityCollectRef) => Number(re.getCollectCount(refId) >= count);
    // `isUsedUp` gives 0 or 1, so it decides before `refId` does. If only exchange 1 of 1, 2 and 3
    // is used up, the order is 2, 3, 1.
    const rows = re
      .getRef('cyclicityActivityCollectRef')
      .sort((a, b) => isUsedUp(a) - isUsedUp(b) || a.refId - b.refId);
    GameUtil.setList(this.view.list, rows, CyclicityCollectItem);
    return 0;
  }

  protected override readonly reactions = onAny([CmdCode.CyclicityActivityCollectExchange, CmdCode.ItemBc], () =>
    this.draw(),
  );
}
