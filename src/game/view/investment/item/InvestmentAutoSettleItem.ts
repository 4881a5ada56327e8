/** List entry for an automatically developed product (一键研制), or for the reason why no product was developed. */
import { InvestmentItemColor } from '../../../../core/defs/Colors';
import { elistType } from '../../../../core/defs/elistType';
import { InvestmentName } from '../../../../core/defs/Labels';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import type { CmdInvestmentBaseInfo, CmdInvestmentQuickResult } from '../../../../gen/proto/investment_pb';
import { InvestmentAutoSettleItemUI } from '../../../../gen/ui/ui/investment/item/InvestmentAutoSettleItemUI';
import { InvestmentBaseInfoVO } from '../../../../model/investment/InvestmentBaseInfoVO';
import { InvestmentProxy } from '../../../../model/investment/InvestmentProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { CmdInvestmentQuickResultType as Result } from '../../../../runtime/net/protocol/enums';
import { listGoods } from '../../item/item/listGoods';
import { picturesOf } from './ProductCard';

/** Texts that say why no product was developed. If `isOfQuality` is true, the requested quality is shown, too. */
const reasons: Partial<Record<Result, { text: string; isOfQuality?: true }>> = {
  [Result.Quick_Result_Type_Not_Project]: { text: '', isOfQuality: true },
  [Result.Quick_Result_Type_Not_Enough_Refresh]: { text: Lang.m233, isOfQuality: true },
  [Result.Quick_Result_Type_Not_ChooseAuto]: { text: Lang.m234, isOfQuality: true },
  [Result.Quick_Result_Type_Not_Enough_Money]: { text: Lang.m235 },
  [Result.Quick_Result_Type_Not_Enough_Invest_Times]: { text: Lang.m236 },
};

/**
 * The result type of an automatic development decides which parts of the entry are visible.
 * `update` switches the boxes, then `showRelease` or `showSale` fills the one for its kind of
 * success, and `showReason` looks up a text for the failures. Product records from the server pass
 * through `productOf` first, because the card and `picturesOf` work with `InvestmentBaseInfoVO`.
 */
const productOf = (record: CmdInvestmentBaseInfo | undefined) =>
  new InvestmentBaseInfoVO().setInvestmentBaseInfoVO(record);

export class InvestmentAutoSettleItem extends InvestmentAutoSettleItemUI {
  override $varName = 'InvestmentAutoSettleItem';

  /**
   * `index` counts from 0 but the title from 1, so the first entry gets the number 1. Each call
   * sets the visibility of every box again, so nothing stays visible from a result that the entry
   * showed before.
   */
  update(index: number) {
    const result: CmdInvestmentQuickResult = this.dataSource;
    const { resultType } = result;
    this.lblTitle.text = StringUtil.format(Lang.y58, index + 1);
    this.boxRelease.visible = resultType === Result.Quick_Result_Type_Success;
    this.boxCooperate.visible = resultType === Result.Quick_Result_Type_Success_Coop;
    this.boxCost.visible = resultType === Result.Quick_Result_Type_Not_Project;
    // The details are filled in only for the matching kind of success. A hidden box may keep its
    // old content, which is replaced before the box is shown again.
    if (this.boxRelease.visible) this.showRelease(result);
    if (this.boxCooperate.visible) this.showSale(result);
    this.showReason(resultType);
  }

  private showRelease({ investmentInfo, publishType }: CmdInvestmentQuickResult) {
    this.viewCard.setData(productOf(investmentInfo?.baseInfo));
    // The text depends on whether the product was published anywhere, the icons on where. If
    // `publishType` holds `Friend` and `server`, the label gets `Lang.m237`, the first and third
    // icons are visible, and the second is hidden.
    this.lblRelease.text = publishType.length ? Lang.m237 : Lang.m238;
    this.imgRelease1.visible = publishType.includes(elistType.Friend);
    this.imgRelease2.visible = publishType.includes(elistType.guild);
    this.imgRelease3.visible = publishType.includes(elistType.server);
  }

  private showSale({ investmentInfo, targetBaseInfo, targetNickName, reward }: CmdInvestmentQuickResult) {
    const own = picturesOf(productOf(investmentInfo?.baseInfo));
    const other = picturesOf(productOf(targetBaseInfo));
    // `as const` makes each row a tuple, so that `image` and `skin` keep separate types. Without
    // it, both would have the union of the two types, and the assignment wouldn't compile.
    for (const [image, skin] of [
      [this.imgQuality1, own.background],
      [this.imgTxt1, own.grade],
      [this.imgIcon1, own.icon],
      [this.imgQuality2, other.background],
      [this.imgTxt2, other.grade],
      [this.imgIcon2, other.icon],
    ] as const)
      image.skin = skin;
    this.lblPlayer.text = targetNickName;
    // The reward arrives in the format of the server, and is converted to the item list that
    // `listGoods` shows.
    listGoods(this.uiReward1, ItemUtils.server2itemList(reward));
  }

  private showReason(resultType: Result) {
    // `reasons` has no row for the two kinds of success, so `reason` is undefined for them and
    // both texts are hidden. For `Quick_Result_Type_Not_Enough_Money` only `lblDesc` is used,
    // while `Quick_Result_Type_Not_Enough_Refresh` also shows the line with the quality.
    const reason = reasons[resultType];
    this.boxDesc.visible = !!reason;
    this.htmlDesc.visible = !!reason?.isOfQuality;
    this.lblDesc.text = reason?.text ?? '';
    if (!reason?.isOfQuality) return;
    // Quality 1 is the fallback if there is no configuration or it has no value for the quality.
    // The same number picks the color and the name, so the two match in the formatted text.
    const order = InvestmentProxy.re.getQuickConfig()?.autoChooseOrder ?? 1;
    const text = StringUtil.format(Lang.m232, InvestmentItemColor[order], InvestmentName[order]);
    ToolHtmlText.setHtml(this.htmlDesc, text);
  }
}
