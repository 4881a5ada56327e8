/** List entry with a hammer, an item that players use to increase the guild's experience. */
import { eItem } from '../../../../core/defs/eItem';
import { eUSE_DECOMPOSE } from '../../../../core/defs/eUSE_DECOMPOSE';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GuildBuildUseMoneyItemUI } from '../../../../gen/ui/ui/guild/item/GuildBuildUseMoneyItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { checkTipsDonorPlace } from './donorLimit';

/**
 * Describes a hammer by its item, title and picture; the row looks up everything else. `setData`
 * reads the hammer's gains from the item's configuration and the owned amount from `ItemProxy`. A
 * tap doesn't use up the hammer here but hands the owned stack to `ItemUseDialog`.
 */
export type Hammer = readonly [itemRefId: number, title: string, picture: string];

export class GuildBuildUseMoneyItem extends GuildBuildUseMoneyItemUI {
  override $varName = 'GuildBuildUseMoneyItem';
  private itemRefId = 0;

  constructor() {
    super();
    this.btnUse.on(NodeEvent.Tap, this, this.use);
  }

  setData([itemRefId, title, picture]: Hammer) {
    this.itemRefId = itemRefId;
    const item = new ItemVO(itemRefId, 1);
    // `effectValue` holds two numbers joined by an underscore, guild experience first. For
    // example, `100_20` gives an `exp` of 100 and a `contribution` of 20.
    const [exp, contribution] = (item.getItemConfig()?.effectValue ?? '').split('_').map(Number);
    const reward = new ItemVO(eItem.GUILD_CONTRIBUTION, contribution);
    this.imgLevel.skin = picture;
    this.lbTitle.text = title;
    this.lbExp.text = `${Lang.p50}+${exp}`;
    this.lbReward.text = `${reward.itemName}+${contribution}`;
    this.cell.setData(reward);
    this.imgCost.skin = item.getItemIcon();
    const owned = ItemProxy.re.getCount(itemRefId);
    // The price is one hammer per use, so the label reads `0/1` and changes colour when none is
    // owned.
    this.lbCost.text = `${MathUtil.brief(owned)}/1`;
    this.lbCost.color = owned ? '#5a3a22' : '#b23a22';
  }

  private use(event: PointerEvent) {
    if (!checkTipsDonorPlace() || !ItemUtils.checkAndShowConsumeEnoughWithLog(`1_${this.itemRefId}_1`, event)) return;
    // Ties the dialog to the tapped control, and does so before the dialog is opened by the same
    // name.
    BeMgr.it.bindView('ItemUseDialog', BeTransVO.create(event.target));
    // Counts again at the time of the tap and passes the whole stack instead of a single hammer.
    const owned = new ItemVO(this.itemRefId, ItemProxy.re.getCount(this.itemRefId));
    ViewMgr.it.pushByName('ItemUseDialog', [owned, eUSE_DECOMPOSE.use]);
  }
}
