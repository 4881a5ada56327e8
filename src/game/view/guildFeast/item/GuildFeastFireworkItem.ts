/** Panel with one or more fireworks for the guild feast: shows their price, and a button that sets them off. */
import { NodeEvent } from '../../../../engine';
import { GuildFeastFireworkItemUI } from '../../../../gen/ui/ui/guildFeast/item/GuildFeastFireworkItemUI';
import { GuildFeastRefMgr } from '../../../../model/guild/config/GuildFeastRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { CommonConsumeItemScript } from '../../common/script/CommonConsumeItemScript';

/**
 * Offers a fixed number of fireworks, and passes that number to the callback `light` once the
 * player turns out to have enough to pay for them.
 */
export class GuildFeastFireworkItem extends GuildFeastFireworkItemUI {
  override $varName = 'GuildFeastFireworkItem';

  offer(count: number, light: (count: number) => unknown) {
    const cost = GuildFeastRefMgr.it.getConfigRef()?.fireworkCost ?? '';
    // Only the first item of the cost is shown as the price, while the check on tap receives the
    // whole cost.
    const [price] = ItemUtils.design2itemList(cost);
    this.imgRocket.skin = `single/guildFeast/rockets${count}.png`;
    this.lbCount.text = `${count}支`;
    // The configured cost is for one firework: at a price of 20, a panel with 10 fireworks shows
    // 200.
    if (price)
      this.boxCost.getComponent(CommonConsumeItemScript)?.setData(price.itemRefId, String(price.count * count));
    this.btnLight.on(NodeEvent.Tap, this, () => {
      if (!ItemUtils.checkAndShowConsumeEnough(cost, count)) return;
      light(count);
    });
  }
}
