/**
 * Dialog about the flower baskets in one of the player's shops (店铺鲜花): presents from other players that increase the
 * shop's income. The dialog also lists who has sent or received baskets.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import { drawsAt } from '../../../framework/Mediator';
import { IndustryGiveFlowerUI } from '../../../gen/ui/ui/shopFlowers/IndustryGiveFlowerUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { IndustryRefMgr } from '../../../model/building/config/IndustryRefMgr';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { IndustryGiveFlowerItem } from './item/IndustryGiveFlowerItem';

/**
 * Shows what flower baskets add to the income of one building, above a list of basket records. The
 * screen's argument is the building's ref id, and `refresh()` redraws everything from the models,
 * both on opening and when either of the two flower messages arrives. Closing clears the marks of
 * new givers.
 */
declare global {
  interface ScreenArgs {
    IndustryGiveFlower: number;
  }
}

/**
 * Takes hundredths of a percent: 250 stands for 2.5%.
 */
const percent = (hundredths: number) => `+${MathUtil.toFixed(hundredths / 100, 2)}%`;

export class IndustryGiveFlower extends BaseMediator<IndustryGiveFlowerUI> {
  static override readonly NAME = 'IndustryGiveFlower';
  override readonly layout = IndustryGiveFlowerUI;

  override onInitUI() {
    this.refresh();
  }

  protected override readonly reactions = drawsAt([CmdCode.BuildingFlowerSend, CmdCode.BuildingFlowerSendBc], () =>
    this.refresh(),
  );

  override onClose() {
    // Done before the notification, so that its listeners find the marks already removed.
    IndustryProxy.re.removeNewGivePlayerId();
    this.sendNotification(NotifyName.IndustryFlowerViewClose);
    super.onClose();
  }

  private refresh() {
    const { lblEffect, lblSingle, lblTotal, list } = this.view;
    const buildingRefId = this.getArgs<'IndustryGiveFlower'>();
    const { it: refs } = IndustryRefMgr;
    // The bonus is the second part of `addEffect`: 'x_50' gives 50. Without a flower row it is 0.
    const single = Number(refs.getFlowerRefs()[0]?.addEffect.split('_')[1] ?? 0);
    lblEffect.text = percent(IndustryProxy.re.getIndustryEffect(buildingRefId));
    lblSingle.text = percent(single);
    // Bonus at the building's limit of baskets: 50 each with a limit of 20 gives 1000, or 10%.
    lblTotal.text = percent(single * (refs.getFlowerConfigRef(buildingRefId)?.recLimit ?? 0));
    const records = [...IndustryProxy.re.getFlowerInfoVO().getRecords()];
    GameUtil.setList(list, records, IndustryGiveFlowerItem);
    // Also called when there are records, so a tip shown earlier can go away.
    EmptyTip.checkTip(!records.length, Lang.w69, list);
  }
}
