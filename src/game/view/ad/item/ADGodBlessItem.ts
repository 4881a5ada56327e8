/** List entry with the extra reward for watching a certain number of advertisements on one day. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, Tween } from '../../../../engine';
import { ADGodBlessItemUI } from '../../../../gen/ui/ui/ad/item/ADGodBlessItemUI';
import { ADGodBlessProxy } from '../../../../model/ad/ADGodBlessProxy';
import type { AdRef } from '../../../../model/ad/AdRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemBox } from '../../item/item/ItemBox';

const LARGE = 1.2;
const PULSE = 500;

export class ADGodBlessItem extends ADGodBlessItemUI {
  override $varName = 'ADGodBlessItem';
  private row!: AdRef;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.claim);
  }

  setData(row: AdRef) {
    this.row = row;
    const { re } = ADGodBlessProxy;
    const [isTaken, canTake] = [re.isReceive(row.count), re.isCanReward(row.count)];
    this.lbCount.text = `${row.count}${Lang.p84}`;
    const ground = isTaken ? 'ui/ad/list_cscf_02.png' : 'ui/ad/list_cscf_01.png';
    this.imgBg.skin = canTake ? 'ui/common/row_on.png' : ground;
    this.imgTaken.visible = isTaken;
    this.bar.value = re.count / row.count;
    const items = ItemUtils.design2itemList(row.reward);
    this.list.itemRender = ItemBox;
    this.list.renderHandler = (cell: ItemBox, index: number) => {
      // While the reward can be claimed, a tap on an item in it claims the reward instead of showing the item's
      // description.
      cell.showTipsEnable = !canTake;
      cell.setData(items[index]);
    };
    this.list.array = items;
    this.pulse(canTake);
  }

  private pulse(isOn: boolean) {
    const { boxGet } = this;
    Tween.clearAll(boxGet);
    boxGet.scale.set(1);
    boxGet.visible = isOn;
    if (isOn) Tween.to(boxGet, { scaleX: LARGE, scaleY: LARGE }, PULSE, { repeat: true, yoyo: true });
  }

  private claim() {
    if (!ADGodBlessProxy.re.isCanReward(this.row.count)) return;
    ADGodBlessProxy.re.sendAdGetReward(this.row.count);
  }
}
