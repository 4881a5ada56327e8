/** Screen of the cross-server market (南唐商圈), where players of several servers fight for stalls. */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import type { Reactions } from '../../../../framework/Mediator';
import { KFStallStreetViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallStreetViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { ScreenOpening } from '../../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { GlobalData } from '../../../../model/player/GlobalData';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { buildStallPage } from '../StallPage';

/**
 * Opening and reopening both go through begin, which notes the screen to open later and asks the
 * server for the market. When KfStallInfo arrives, the page is redrawn first and goOn then opens
 * the noted screen. The enemy list and the battle info are requested only at the first opening.
 */
declare global {
  interface ScreenArgs {
    /** `pushView` is a screen that opens above this one once the market is loaded. */
    KFStallStreetView: { pushView: ScreenOpening } | undefined;
  }
}

const REPORTS = 3;

export class KFStallStreetView extends BaseMediator<KFStallStreetViewUI> {
  static override readonly NAME = 'KFStallStreetView';
  static override readonly fnId = eFnId.kfStall;
  override readonly layout = KFStallStreetViewUI;

  /**
   * Screen to open after the next KfStallInfo; undefined if there is none or it has been opened.
   */
  private waiting: ScreenOpening | undefined;

  override onInitUI() {
    this.setTitle(Lang.c97);
    buildStallPage(this.view, KFStallStreetView.NAME, REPORTS);
    this.begin();
    void KFStallProxy.re.sendKFStallEnemyList();
    void StallProxy.re.sendCmdStallBattleInfoReqMsg(GlobalData.player.playerId);
  }

  override onReopen() {
    this.begin();
  }

  private begin() {
    // Each opening replaces the noted screen, also with undefined, so a leftover from earlier
    // arguments is not opened.
    this.waiting = this.getArgs<'KFStallStreetView'>()?.pushView;
    void KFStallProxy.re.sendKFStallInfo();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.KfStallInfo]: () => {
      this.view.viewPage.onUpdateItem();
      this.goOn();
    },
    [CmdCode.StallBattleInfo]: () => this.view.viewPage.onUpdateItem(),
  };

  private goOn() {
    const { waiting } = this;
    // The field is cleared before the screen opens. KfStallInfo can arrive many times, and without
    // this each message would open the screen again.
    this.waiting = undefined;
    if (waiting) ViewMgr.it.pushByName(waiting.view, waiting.args);
  }
}
