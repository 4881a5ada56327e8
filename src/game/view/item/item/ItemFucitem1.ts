/** List entry for a source of an item: a link to a feature, or an outfit contest where players can win the item. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ItemFucitem1UI } from '../../../../gen/ui/ui/item/item/ItemFucitem1UI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import { closeBehind, go, isShut, readSource, type Source } from './sourceRow';

/** Outfit contest where players can win the item. */
export interface StageSource {
  stageRefId: number;
  soulmateRefId: number;
  chapterRefId: number;
  isPass: boolean;
  getName(): string;
}

export class ItemFucitem1 extends ItemFucitem1UI {
  override $varName = 'ItemFucitem1';
  /** Item that the player wants to get. The screen that `btnGO` opens receives the item's id. */
  itemVO: ItemVO | null = null;
  fightType: unknown;
  private source: Source | StageSource = 0;
  private target = '';

  constructor() {
    super();
    this.btnGO.on(NodeEvent.Tap, this, this.onGo);
  }

  /** `target` is the name of a screen that closes when the player follows the link. */
  setData(source: Source | StageSource, target?: string | readonly unknown[], fightType?: unknown) {
    this.source = source;
    // Some callers pass an array here, which isn't the name of a screen.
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
    // The player has seen an error message.
    return;
  }
  const stage = SoulmateProxy.re.getSoulmateInfoStageList(stageRefId);
  if (stage) ViewMgr.it.pushByName('SoulmateFlowerDialog', stage);
  ViewMgr.it.popByName('ItemInfoDialog');
}
