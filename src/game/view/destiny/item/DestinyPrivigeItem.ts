/** List entry for a lasting bonus on the destiny screen (天命), with a badge while its daily reward can be claimed. */
import { RPMgr } from '../../../../framework/RPMgr';
import { DestinyPrivigeItemUI } from '../../../../gen/ui/ui/destiny/item/DestinyPrivigeItemUI';
import { DestinyProxy } from '../../../../model/destiny/DestinyProxy';
import type { DestinyPrivigeRef } from '../../../../model/destiny/DestinyRefMgr';

export class DestinyPrivigeItem extends DestinyPrivigeItemUI {
  override $varName = 'DestinyPrivigeItem';

  setData({ refId, name, clothingIcon }: DestinyPrivigeRef) {
    this.imgSuit.skin = `icon/suitIcon/${clothingIcon}`;
    this.lbName.text = name;
    RPMgr.setIcon(DestinyProxy.re.isDestinyPrivigeRed(refId), this);
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/destiny/row_${selected ? 'on' : 'off'}.png`;
    this.lbName.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
