/** Tab on the screen of the sky gift, for example for prize draws, tasks or packs. */
import { SkyGiftBottomItemUI } from '../../../../gen/ui/ui/skyGift/item/SkyGiftBottomItemUI';

export class SkyGiftBottomItem extends SkyGiftBottomItemUI {
  override $varName = 'SkyGiftBottomItem';

  setData({ name }: { name: string }) {
    this.lbName.text = name;
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
    this.lbName.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
