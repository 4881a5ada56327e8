/** List entry for an exchange at the lantern fair (走马灯会): the player gives lantern parts for a reward. */
import { eITEM_SHOW_COUNT_TYPE } from '../../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { meansToPay } from '../../../../core/util/meansToPay';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { CyclicityCollectItemUI } from '../../../../gen/ui/ui/cyclicity/CyclicityCollectItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import type { CyclicityActivityCollectRef } from '../../../../model/cyclicity/cyclicityTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { dressButton } from '../../common/dressButton';
import { ItemBox } from '../../item/item/ItemBox';

/** Icon of an item that players exchange for a reward. Shows how many they have and how many they need. */
class CostBox extends ItemBox {
  override setData(item: ItemVO | null) {
    super.setData(item);
    this.showCountType = eITEM_SHOW_COUNT_TYPE.consume;
  }
}

export class CyclicityCollectItem extends CyclicityCollectItemUI {
  override $varName = 'CyclicityCollectItem';
  private row!: CyclicityActivityCollectRef;

  constructor() {
    super();
    this.btnExchange.on(NodeEvent.Tap, this, this.exchange);
  }

  setData(row: CyclicityActivityCollectRef) {
    this.row = row;
    const left = Math.max(0, row.count - CyclicityActivityProxy.re.getCollectCount(row.refId));
    const canExchange = left > 0 && ItemUtils.isCostEnough(row.cost);
    this.imgBg.skin = canExchange ? 'ui/common/row_on.png' : 'ui/common/row.png';
    GameUtil.setList(this.listCost, ItemUtils.design2itemList(row.cost), CostBox);
    this.item.setData(ItemUtils.design2itemList(row.reward)[0]);
    this.lbCount.text = `${Lang.zz40}${left}/${row.count}`;
    this.imgDone.visible = !left;
    this.btnExchange.visible = left > 0;
    dressButton(this.btnExchange, canExchange ? 'main' : 'off');
    RPMgr.setIcon(canExchange, this.btnExchange);
  }

  private exchange() {
    const { refId, cost } = this.row;
    const missing = ItemUtils.design2itemList(cost).find((item) => !item.isEnough);
    if (missing) return UIHelper.showTips(missing.itemName + Lang.p16);
    // Ignores the second tap of a double tap: by then, this button may belong to the next exchange in the list.
    if (!meansToPay(refId)) return;
    void CyclicityActivityProxy.re.sendCyclicityActivityCollectExchange(refId, 1);
  }
}
