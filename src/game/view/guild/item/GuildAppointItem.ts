/** List entry with a guild position that leaders can give to a member. The last entry removes the member instead. */
import { GuildAppointItemUI } from '../../../../gen/ui/ui/guild/item/GuildAppointItemUI';
import type { GuildAppointShowVO } from '../../../../model/guild/GuildAppointShowVO';

export class GuildAppointItem extends GuildAppointItemUI {
  override $varName = 'GuildAppointItem';
  private option!: GuildAppointShowVO;
  private isChosen = false;

  setData(option: GuildAppointShowVO) {
    this.option = option;
    this.lbDesc.text = option.getDesc();
  }

  getData() {
    return this.option;
  }

  select(isChosen: boolean) {
    this.isChosen = isChosen;
    this.imgSelect.visible = isChosen;
    this.imgBg.skin = isChosen ? 'ui/common/row_on.png' : 'ui/common/row.png';
  }

  isSelect() {
    return this.isChosen;
  }
}
