/** Screen of the clothing rerun (旧梦重裳), where players get a second chance to win suits from earlier activities. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import type { Reactions } from '../../../framework/Mediator';
import { ClothingReturnMainViewUI } from '../../../gen/ui/ui/clothingReturn/ClothingReturnMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ClothingReturnProxy } from '../../../model/clothingReturn/ClothingReturnProxy';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { showTimes } from './showTimes';

/**
 * Shows the period of the running rerun and a tile for each configured kind of earlier activity,
 * up to the three tiles of the layout. Everything depends on the rerun being active: without it,
 * the screen stays hidden, shows a tip and closes. The tiles open the other screens themselves;
 * this screen hands them their rows and tells them when to refresh their badges.
 */
const RULES = 190;

export class ClothingReturnMainView extends BaseActivityMediator<ClothingReturnMainViewUI> {
  static override readonly NAME = 'ClothingReturnMainView';
  static override readonly fnId = eFnId.EncoreActivity;
  override readonly layout = ClothingReturnMainViewUI;

  override getActivityType() {
    return CmdEnumActivityType.EncoreActivity;
  }

  /**
   * Looked up on each access, and missing while no rerun is running.
   */
  private get activity() {
    return DynamicActivityProxy.re.getActivityVO(this.getActivityType());
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  private get tiles() {
    const { view1, view2, view3 } = this.view;
    return [view1, view2, view3];
  }

  override onInitUI() {
    const { view, activity } = this;
    view.visible = !!activity;
    // The return matters, because the code below needs the start and end time of an activity.
    if (!activity) {
      UIHelper.showTips(Lang.t23);
      this.autoClose(0);
      return;
    }
    view.rules.sysId = RULES;
    showTimes(view, activity);
    const parts = ClothingReturnProxy.re.getClothingReturnBO().getClothingReturnConfigRefs();
    for (const [index, tile] of this.tiles.entries()) {
      // Tiles without a row are hidden: with two rows, the third tile gets no data. Rows beyond
      // the third have no tile.
      tile.visible = index in parts;
      if (tile.visible) tile.setData(parts[index]);
    }
  }

  protected override readonly reactions: Reactions = {
    // Hidden tiles get this call too. Without a row they have no news, so they just turn their
    // badge off.
    [NotifyName.ClothingReturnRed]: () => {
      for (const tile of this.tiles) tile.showBadge();
    },
  };
}
