/** A place where an item is to be had: a feature to jump to, or a contest of a companion that drops it. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ItemFucitem1UI } from '../../../../gen/ui/ui/item/item/ItemFucitem1UI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import { closeBehind, go, isShut, readSource, type Source } from './sourceRow';

/** A contest as the companions' feature tells of it. */
export interface StageSource {
  stageRefId: number;
  soulmateRefId: number;
  chapterRefId: number;
  isPass: boolean;
  getName(): string;
}

export class ItemFucitem1 extends ItemFucitem1UI {
  override $varName = 'ItemFucitem1';
  /** Whose source it is; the jump hears its id. */
  itemVO: ItemVO | null = null;
  fightType: unknown;
  private source: Source | StageSource = 0;
  private target = '';

  constructor() {
    super();
    this.btnGO.on(NodeEvent.Tap, this, this.onGo);
  }

  /** The target is the screen that makes room once the player has left for the source. */
  setData(source: Source | StageSource, target?: string | readonly unknown[], fightType?: unknown) {
    this.source = source;
    // Lists hand their extra values down together.
    this.target = typeof target === 'string' ? target : '';
    this.fightType = fightType;
    if (typeof source === 'object') {
      this.txtName.text = source.getName();
      this.btnGO.visible = source.isPass;
      this.imgUnlock.visible = !source.isPass;
      this.recommendImg.visible = this.gray = false;
      return;
    }
    const { row, isAdvised } = readSource(source);
    this.txtName.text = row?.name ?? '';
    this.btnGO.visible = row?.showJump === 1;
    this.imgUnlock.visible = false;
    this.recommendImg.visible = isAdvised;
    this.gray = isShut(row);
  }

  private onGo(click: PointerEvent) {
    const { source, itemVO, target } = this;
    if (typeof source === 'object') void openContest(source);
    else if (go(readSource(source).row, click, itemVO?.itemRefId)) closeBehind(target);
  }
}

async function openContest({ soulmateRefId, chapterRefId, stageRefId }: StageSource) {
  try {
    await SoulmateProxy.re.sendSoulmateInfoStageList(soulmateRefId, chapterRefId);
  } catch {
    // The player has been told.
    return;
  }
  const stage = SoulmateProxy.re.getSoulmateInfoStageList(stageRefId);
  if (stage) ViewMgr.it.pushByName('SoulmateFlowerDialog', stage);
  ViewMgr.it.popByName('ItemInfoDialog');
}
