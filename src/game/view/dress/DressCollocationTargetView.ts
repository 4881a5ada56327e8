/**
 * Panel on the dress-up screen with the styles that an outfit contest asks for. A tap on the panel opens a dialog with
 * advice.
 */
import { ClothingStageRefMgr } from '../../../core/config/ClothingStageRefMgr';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { DressCollocationTargetViewUI } from '../../../gen/ui/ui/dress/DressCollocationTargetViewUI';
import { DressUtil } from '../../../model/dress/DressUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { showTags } from './item/tags';

export class DressCollocationTargetView extends DressCollocationTargetViewUI {
  override $varName = 'DressCollocationTargetView';

  /** ID of the outfit contest, set by `setData`. It stays 0 if a screen calls only `setSelectData`. */
  private stageId = 0;
  /** Styles, labels and garments with which an outfit scores well. */
  private wishes: readonly [styles: string, labels: string, clothes: string] = ['', '', ''];

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onAdvice);
  }

  setData(stageId: number) {
    const stage = ClothingStageRefMgr.it.getClothingStageRefById(stageId);
    this.stageId = stageId;
    if (stage) this.setSelectData(stage.suggestStyleRefIds, stage.suggestLabelRefIds, stage.suggestClothingRefIds);
  }

  /** Each argument is a list of IDs, separated by commas. */
  setSelectData(styles: string, labels: string, clothes: string) {
    this.wishes = [styles, labels, clothes];
    showTags(this.boxTag, DressUtil.getStyleRefById(styles), DressUtil.getLabelRefById(labels));
    this.panelTag.scrollTo();
  }

  private onAdvice({ target }: PointerEvent) {
    BeMgr.it.bindView('DressCollocationTipsVIew', BeTransVO.create(target));
    DressUtil.openDressCollocationTipsView(this.stageId, true, ...this.wishes);
  }
}
