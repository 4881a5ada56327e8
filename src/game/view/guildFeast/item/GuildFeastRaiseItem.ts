/** List entry for a dish of the guild feast: shows how much of it members have donated, and lets the player donate. */
import { eITEM_SHOW_COUNT_TYPE } from '../../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { RPMgr } from '../../../../framework/RPMgr';
import { GuildFeastRaiseItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastRaiseItemUI';
import { opens } from '../../../../mg/view/common/opens';
import type { GuildFeastTaskRef } from '../../../../model/guild/config/GuildFeastRefMgr';
import { GuildConst } from '../../../../model/guild/GuildConst';
import { GuildFeastProxy } from '../../../../model/guild/GuildFeastProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';
import { CmdGuildFeastStatus } from '../../../../runtime/net/protocol/enums';
import { dressButton } from '../../common/dressButton';

export class GuildFeastRaiseItem extends GuildFeastRaiseItemUI {
  override $varName = 'GuildFeastRaiseItem';
  private dish!: GuildFeastTaskRef;

  constructor() {
    super();
    opens(this.btnDonate, 'GuildFeastBuySingleDialog', () => [this.dish]);
  }

  setData(dish: GuildFeastTaskRef) {
    this.dish = dish;
    const { refId, name, desc, count, itemId } = dish;
    const { re } = GuildFeastProxy;
    const feast = re.getGuildFeastVO();
    const progress = feast?.getTask(refId)?.progress ?? 0;
    this.lbName.text = name;
    this.lbDesc.text = desc;
    // Shows how many of these dishes the player owns.
    this.viewItem.showCountType = eITEM_SHOW_COUNT_TYPE.bagNum;
    this.viewItem.setData(new ItemVO(itemId, 1));
    this.lbProgress.text = `${progress}/${count}`;
    this.bar.value = Math.min(1, progress / count);
    this.btnDonate.visible = feast?.status === CmdGuildFeastStatus.Guild_Feast_Task;
    this.imgDone.visible = re.isUnlockEnjoy(refId);
    // Leaves space for the donate button: members can still donate a dish after the feast has enough of it.
    this.imgDone.right = this.btnDonate.visible ? 174 : 24;
    dressButton(this.btnDonate, ItemUtils.getResItemNum(itemId) > 0 ? 'main' : 'off');
    RPMgr.rebind(this.btnDonate, RPPathMgr.p3(GuildConst.GuildFeastRPPath, 'donate', refId));
  }
}
