/** Entry in a wheel-shaped list of earlier observatory activities (观星). In each of them, players can win a suit. */
import { ClothingReturnConstellationItemUI } from '../../../../gen/ui/ui/clothingReturn/item/ClothingReturnConstellationItemUI';
import type { DynamicActivityVO } from '../../../../model/activity/DynamicActivityVO';
import { ClothingReturnProxy } from '../../../../model/clothingReturn/ClothingReturnProxy';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { ObservatoryProxy } from '../../../../model/observatory/ObservatoryProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import type { CircularCell } from '../../common/component/CircularSelector';

/** Pictures that mark a suit as new, or as complete: the player owns all of its pieces. */
const [NEW, COMPLETE] = ['ztfzfk_09', 'ztfzfk_09_1'];
/** An activity's suit is marked as new if `allNew` in the data table has this value. */
const ALL_NEW = 1;

export class ClothingReturnConstellationItem extends ClothingReturnConstellationItemUI implements CircularCell {
  override $varName = 'ClothingReturnConstellationItem';
  readonly radius = 70;

  get selected() {
    return this.imgSelect.visible;
  }

  set selected(selected: boolean) {
    this.imgSelect.visible = selected;
  }

  copy() {
    return new ClothingReturnConstellationItem();
  }

  setData(activity: DynamicActivityVO) {
    const { labName1, labName2, labName3, imgNew } = this;
    const settings = ObservatoryProxy.re.getRefMgr(activity.activityId)?.getConfigRef();
    const letters = [...(settings?.name ?? '')];
    for (const [index, label] of [labName1, labName2, labName3].entries())
      if (letters[index]) label.text = letters[index];
    const bo = ClothingReturnProxy.re.getClothingReturnBO();
    const row = bo.getFnIdReturnRef(bo.getObservatory(activity.activityId)?.getFnId() ?? 0);
    const isOwned = !!settings && DressProxy.re.isGetSuit(settings.suitRefId);
    imgNew.visible = isOwned || row?.allNew === ALL_NEW;
    imgNew.skin = PathUtil.getClothingReturn(isOwned ? COMPLETE : NEW);
  }
}
