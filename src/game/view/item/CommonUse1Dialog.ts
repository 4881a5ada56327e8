/** Dialog where the player uses items that restore stamina, or that let them use a feature once more. */
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { CommonUse1DialogUI } from '../../../gen/ui/ui/common/CommonUse1DialogUI';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemVO } from '../../../model/item/ItemVO';
import { ItemNumChangeBase } from './ItemNumChangeBase';

/**
 * Item to use, feature that needs it (`eFnId`), and up to two items that are shown at the top with the amount that the
 * player owns.
 */
type Args = readonly [itemRefId: number, fnId: number, shown?: readonly number[]];

declare global {
  interface ScreenArgs {
    CommonUse1Dialog: Args;
  }
}

/** Layout pixels between the content and the lower edge of the dialog. */
const BELOW = 40;

export class CommonUse1Dialog extends ItemNumChangeBase<CommonUse1DialogUI> {
  static override readonly NAME = 'CommonUse1Dialog';
  override readonly layout = CommonUse1DialogUI;

  override dealArgs([itemRefId, ...more]: Args) {
    return [new ItemVO(itemRefId, ItemProxy.re.getCount(itemRefId)), ...more];
  }

  override onInitUI() {
    super.onInitUI();
    const { uiItem, lbName, lbOwned, lbDesc, boxRes, res1, res2, boxParts } = this.view;
    const [, , shown = []] = this.getArgs<'CommonUse1Dialog'>();
    uiItem.setData(this.useItemVO);
    uiItem.setLabNum('');
    lbName.text = this.useItemVO.itemName;
    lbOwned.text = `${Lang.p998}:${MathUtil.brief(this._maxNum)}`;
    lbDesc.text = this.useItemVO.itemDesc;
    for (const [index, counter] of [res1, res2].entries()) {
      counter.visible = index < shown.length;
      if (shown[index]) counter.dataSource = shown[index];
    }
    boxRes.visible = shown.length > 0;
    this.view.height = boxParts.y + boxParts.height + BELOW;
  }

  protected override btnUse() {
    ItemProxy.re.sendItemUse(this.useItemVO.itemRefId, this.changeNum).then(
      () => this.destroy(),
      () => {},
    );
  }
}
