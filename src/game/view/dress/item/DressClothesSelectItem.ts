/** List entry for a garment or suit on the dress-up screen. A tap puts it on. */
import type { ClothingRef } from '../../../../core/config/ClothingRefMgr';
import type { ClothingSuitRef } from '../../../../core/config/ClothingSuitRefMgr';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { DressClothesSelectItemUI } from '../../../../gen/ui/ui/dress/item/DressClothesSelectItemUI';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { DressLabelItem } from './DressLabelItem';
import { DressStyleItem } from './DressStyleItem';

/**
 * Shows a garment or a suit in the same kind of entry, with `isSuitRow` choosing between them at
 * each step that differs. A tap records the row as seen in `DressProxy` and then announces it to
 * all listeners. The entry doesn't mark itself as selected; that is left to a call of `select`.
 */
export type DressRow = ClothingRef | ClothingSuitRef;

/**
 * Tests whether the property exists, not its value. If `ClothingRef` ever got a `star` property,
 * garments would be treated as suits.
 */
export const isSuitRow = (row: DressRow): row is ClothingSuitRef => 'star' in row;

export class DressClothesSelectItem extends DressClothesSelectItemUI {
  override $varName = 'DressClothesSelectItem';
  private row: DressRow | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onChoose);
  }

  setData(row: DressRow, stageId = 0) {
    this.row = row;
    this.lbName.text = row.name;
    this.imgNew.visible = !isSuitRow(row) && DressProxy.re.checkIsNewClothes(row.refId);
    // Without a stage (`stageId` 0) there is no best mark, and the list of best clothes isn't
    // searched.
    this.imgBest.visible = stageId > 0 && DressProxy.re.getBestList().some(({ refId }) => refId === row.refId);
    GameUtil.setList(this.listStyle, DressUtil.getStyleRefById(row.mainStyleRefId), DressStyleItem);
    // Suits get an empty list instead of being skipped, so that labels of a garment shown here
    // before don't stay.
    GameUtil.setList(this.listLabel, isSuitRow(row) ? [] : DressUtil.getLabelList(row), DressLabelItem);
    if (isSuitRow(row)) {
      DressUtil.setStarByCount(this.viewStar, row.star);
      DressHelper.putSuit(row.refId, this.boxIcon);
    } else {
      DressUtil.setStar(this.viewStar, row);
      DressHelper.putClothes(row.refId, this.boxIcon);
    }
  }

  select(selected: boolean) {
    this.imgSelect.visible = selected;
  }

  private onChoose() {
    const { row } = this;
    if (!row) return;
    // This comes before the event, so listeners run after the proxy has been told.
    if (isSuitRow(row)) DressProxy.re.setSuitChecked(row.refId);
    else DressProxy.re.setClothesChecked(row.refId);
    EventCenter.eventAll(NotifyName.DRESS_CLICK_CLOTH_ITEM, row);
  }

  protected override onDestroy() {
    // `onChoose` ignores taps once the row is gone.
    this.row = null;
    super.onDestroy();
  }
}
