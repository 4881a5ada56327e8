/** Base class for the cells of a `CircularSelector`: each shows a picture and a name, for example of a pack. */
import { eItem } from '../../../../core/defs/eItem';
import { LimitItem1UI } from '../../../../gen/ui/ui/limitGift/item/LimitItem1UI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import type { CircularCell } from './CircularSelector';

const looks = {
  on: { skin: 'ui/makeMoney/zjmb_05.png', color: '#fff3d6' },
  off: { skin: 'ui/makeMoney/zjmb_05_1.png', color: '#5a3a22' },
};

export abstract class ChoicePlate extends LimitItem1UI implements CircularCell {
  readonly radius = 78;
  private isSelected = false;

  get selected() {
    return this.isSelected;
  }

  set selected(selected: boolean) {
    this.isSelected = selected;
    const { skin, color } = looks[selected ? 'on' : 'off'];
    this.imgBg.skin = skin;
    this.lbName.color = color;
  }

  show(name: string, picture: string) {
    this.lbName.text = name;
    this.imgIcon.skin = picture;
  }

  /** Shows a pack with the picture of its best item. Diamonds count as the worst, because most packs contain them. */
  showPack(name: string, goods: string) {
    const rank = ({ itemRefId, order }: ItemVO) => (itemRefId === eItem.DIAMONDS ? -1 : order);
    const [best] = ItemUtils.design2itemList(goods).sort((a, b) => rank(b) - rank(a));
    this.show(name, best?.getItemIcon() ?? '');
  }

  abstract copy(): CircularCell;
}
