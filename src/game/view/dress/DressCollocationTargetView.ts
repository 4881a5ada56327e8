/** What a contest wishes to see; a tap leads to advice. */
import { ClothingStageRefMgr } from '../../../core/config/ClothingStageRefMgr';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { DressCollocationTargetViewUI } from '../../../gen/ui/ui/dress/DressCollocationTargetViewUI';
import { DressUtil } from '../../../model/dress/DressUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { showTags } from './item/tags';

export class DressCollocationTargetView extends DressCollocationTargetViewUI {
  override $varName = 'DressCollocationTargetView';

  /** None where the wishes come from elsewhere. */
  private stageId = 0;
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

  /** Ids are joined by commas. */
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
