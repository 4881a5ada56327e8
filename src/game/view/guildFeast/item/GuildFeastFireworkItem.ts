/** So many fireworks, and their price. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GuildFeastFireworkItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastFireworkItemUI';
import { GuildFeastRefMgr } from '../../../../model/guild/config/GuildFeastRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CommonConsumeItemScript } from '../../common/script/CommonConsumeItemScript';

export class GuildFeastFireworkItem extends GuildFeastFireworkItemUI {
  override $varName = 'GuildFeastFireworkItem';

  offer(count: number, light: (count: number) => unknown) {
    const cost = GuildFeastRefMgr.it.getConfigRef()?.fireworkCost ?? '';
    const [price] = ItemUtils.design2itemList(cost);
    this.imgRocket.skin = `single/guildFeast/rockets${count}.png`;
    this.lbCount.text = `${count}支`;
    if (price)
      this.boxCost.getComponent(CommonConsumeItemScript)?.setData(price.itemRefId, String(price.count * count));
    this.btnLight.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      if (!ItemUtils.checkAndShowConsumeEnough(cost, count)) return;
      BeMgr.it.bindCode(target, CmdCode.GuildFeastFirework);
      light(count);
    });
  }
}
