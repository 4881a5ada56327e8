/**
 * Screen of the temple (五路财神), where players summon gods who strengthen talents (staff members) and shops. Each god has
 * a shrine. A tap on the shrine opens the screen about this god.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { TempleBuildingUI } from '../../../gen/ui/ui/temple/TempleBuildingUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { TempleProxy } from '../../../model/temple/TempleProxy';
import { type TempleRef, TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { isUnlockable } from '../../../model/temple/templeRules';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { TempleItem } from './item/TempleItem';

/**
 * Lists the gods from the reference tables and joins their shrines to the player's own state.
 * Setup attaches taps and badges once; after that, server messages only trigger draw(), which
 * reads the state again from TempleProxy. A tap passes the god's table row on to the screen
 * TempleMain, while the plus button opens the bonus dialog without a god.
 */
const GOD = 'TempleMain';
const BONUS = 'AddDialog';

export class TempleBuilding extends BaseMediator<TempleBuildingUI> {
  static override readonly NAME = 'TempleBuilding';
  static override readonly fnId = eFnId.Temple;
  override readonly layout = TempleBuildingUI;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid121, this.view.imgBuild1);
  }

  override onInitUI() {
    const { view } = this;
    view.titleName.text = '五路财神';
    view.viewRes1.dataSource = eItem.TempleCoin;
    view.btnAdd.on(NodeEvent.Tap, this, (event: PointerEvent) => this.open(BONUS, event));
    for (const god of TempleRefMgr.it.getRefs()) {
      const { build, title } = this.shrineOf(god);
      for (const node of [build, title])
        node?.on(NodeEvent.Tap, this, (event: PointerEvent) => this.open(GOD, event, god));
      // The badge path ends with the god's id. TempleMain hangs its badges for level, grade and
      // unlocking one step below such an id.
      if (title) RPMgr.setNode(title, RPPathMgr.p2(this.preRPPath(), god.refId));
    }
    this.draw();
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.FiveGodsUnlock,
      CmdCode.FiveGodsStageUp,
      CmdCode.FiveGodsLevelUp,
      CmdCode.FiveGodsConditionUnlockBc,
      CmdCode.ItemBc,
    ],
    () => this.draw(),
  );

  private open(screen: typeof GOD | typeof BONUS, { target }: PointerEvent, god?: TempleRef) {
    ViewMgr.it.pushFrom(target, screen, god);
  }

  /**
   * Finds the controls by name and id: for the god with refId 1, these are imgBuild1, imgTitle1
   * and imgUnlock1. A shrine may lack one of them, so callers must check for a missing node.
   */
  private shrineOf({ refId }: TempleRef) {
    const find = <T extends Node>(name: string) => this.view.boxGods.findByName<T>(name + refId);
    return { build: find('imgBuild'), title: find<TempleItem>('imgTitle'), mark: find('imgUnlock') };
  }

  private draw() {
    for (const god of TempleRefMgr.it.getRefs()) {
      const info = TempleProxy.re.getInfo(god.refId);
      const { title, mark } = this.shrineOf(god);
      // Without state for this god, the shrine keeps its present look.
      if (!info) continue;
      title?.update(god, info.unlock, info.stage, info.level);
      // The mark invites the player to summon, so it disappears as soon as the god is there.
      if (mark) mark.visible = !info.unlock && isUnlockable(god);
    }
  }
}
