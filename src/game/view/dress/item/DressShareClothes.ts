/**
 * Panel with the garments of an outfit that another player has shared in the chat. The player can copy the outfit, to
 * try it on later.
 */
import { NodeEvent } from '../../../../engine';
import { DressShareClothesUI } from '../../../../gen/ui/ui/dress/item/DressShareClothesUI';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { DressSuitDetailPartItem } from './DressSuitDetailPartItem';

export class DressShareClothes extends DressShareClothesUI {
  override $varName = 'DressShareClothes';
  private playerId = 0;
  private clothes: readonly number[] = [];

  constructor() {
    super();
    this.btnSave.on(NodeEvent.Tap, this, () => DressProxy.re.sendOtherPlayerClothingSave(this.playerId, this.clothes));
  }

  setData(playerId: number, clothes: readonly number[]) {
    this.playerId = playerId;
    this.clothes = clothes;
    this.btnSave.visible = playerId !== GlobalData.player.playerId;
    this.list.itemRender = DressSuitDetailPartItem;
    this.list.renderHandler = (cell: DressSuitDetailPartItem, index: number) => cell.setData(clothes[index], true);
    this.list.array = [...clothes];
  }
}
