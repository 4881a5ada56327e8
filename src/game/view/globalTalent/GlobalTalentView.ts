/** Screen with four cities where the player visits famous talents (君山会), characters who give rewards. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { PointerEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { GlobalTalentViewUI } from '../../../gen/ui/ui/globalTalent/GlobalTalentViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalTalentCityRefMgr } from '../../../model/globalTalent/config/GlobalTalentCityRefMgr';
import { RPGlobalTalentPath } from '../../../model/globalTalent/RPGlobalTalentPath';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showMoney } from './visits';

/**
 * Shows four fixed city boxes with names and badges, and leads from them to the screen of a single
 * city. Setup connects the taps and draws once, and later messages about the city list or an
 * unlock draw the names and badges again. The level a city requires is not part of the drawing: it
 * is checked at the moment of the tap, against the player's current level.
 */
export class GlobalTalentView extends BaseMediator<GlobalTalentViewUI> {
  static override readonly NAME = 'GlobalTalentView';
  static override readonly fnId = eFnId.globalTalent;
  override readonly layout = GlobalTalentViewUI;

  override onInitUI() {
    const { view } = this;
    showMoney(view);
    opens(view.btnFollow, 'GlobalTalentFollowDialog');
    this.cities.forEach(([box], index) => {
      ClickEffect.onTap(box, this, (click: PointerEvent) => this.enter(index, click));
    });
    this.show();
  }

  /**
   * The order carries meaning. A pair's position picks the config row in enter(), and position + 1
   * is the city id in show().
   */
  private get cities() {
    const { boxCity1, boxCity2, boxCity3, boxCity4, lbCity1, lbCity2, lbCity3, lbCity4 } = this.view;
    return [
      [boxCity1, lbCity1],
      [boxCity2, lbCity2],
      [boxCity3, lbCity3],
      [boxCity4, lbCity4],
    ] as const;
  }

  /**
   * Takes the city by its position among the config rows, and does nothing if there is no such
   * row. A player exactly at the unlock level gets in; one below it sees a tip with the level
   * needed.
   */
  private enter(index: number, click: PointerEvent) {
    const city = GlobalTalentCityRefMgr.it.getRefs()[index];
    if (!city) return;
    if (GlobalData.player.level >= city.unlockLevelRefId)
      ViewMgr.it.pushFrom(click.target, 'GlobalTalentCityView', city.refId);
    else UIHelper.showTips(StringUtil.format(Lang.p47, city.unlockLevelRefId));
  }

  private show() {
    this.cities.forEach(([box, label], index) => {
      // City ids are taken to run from 1 to 4, so index 0 is city 1. Since enter() goes by row
      // position instead, box and destination agree only while the config rows are in that same
      // order.
      const cityRefId = index + 1;
      label.text = GlobalTalentCityRefMgr.it.getGlobalTalentCityRefById(cityRefId)?.name ?? '';
      // The badge controller switches this path on for a claimable reward or a possible visit in
      // the city.
      RPMgr.setNode(box, RPGlobalTalentPath.cityPathSingle(cityRefId), null, { right: 4, top: 4 });
    });
  }

  protected override readonly reactions = drawsAt([CmdCode.GlobalTalentCityList, CmdCode.GlobalTalentUnlockBc], () =>
    this.show(),
  );

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid111, this.view.boxCity4);
  }
}
