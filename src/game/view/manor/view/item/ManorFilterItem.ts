/** List entry in the furniture filter: a sort order or a furniture suit (matching set). */
import { ManorFilterItemUI } from '../../../../../gen/ui/ui/manor/item/ManorFilterItemUI';

const [PLAIN, LIT] = ['#5a3a22', '#fff3d6'];

export class ManorFilterItem extends ManorFilterItemUI {
  override $varName = 'ManorFilterItem';

  setData(choice: string | { name: string }) {
    this.txtName.text = typeof choice === 'string' ? choice : choice.name;
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/manor/home_btn_0${selected ? 1 : 0}.png`;
    this.txtName.color = selected ? LIT : PLAIN;
  }
}
