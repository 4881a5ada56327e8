/** List entry for a copied outfit, with the name of the player who wore it. */
import type { CmdOtherPlayerClothingInfo } from '../../../../gen/proto/clothing_pb';
import { DressSaveNameItemUI } from '../../../../gen/ui/ui/dress/item/DressSaveNameItemUI';

export class DressSaveNameItem extends DressSaveNameItemUI {
  override $varName = 'DressSaveNameItem';

  setData({ playerName }: CmdOtherPlayerClothingInfo) {
    this.lbName.text = playerName;
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/common/row${selected ? '_on' : ''}.png`;
  }
}
