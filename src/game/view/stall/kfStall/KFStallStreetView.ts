/** The market that three cities share. */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { KFStallStreetViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallStreetViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { GlobalData } from '../../../../model/player/GlobalData';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { buildStallPage } from '../StallPage';

declare global {
  interface ScreenArgs {
    /** What opens above it. */
    KFStallStreetView: { pushView: { view: string; args?: unknown } } | undefined;
  }
}

const REPORTS = 3;

export class KFStallStreetView extends BaseMediator<KFStallStreetViewUI> {
  static override readonly NAME = 'KFStallStreetView';
  static override readonly fnId = eFnId.kfStall;

  override init() {
    this.setViewComponent(new KFStallStreetViewUI());
  }

  override onInitUI() {
    this.setTitle(Lang.c97);
    buildStallPage(this.view, KFStallStreetView.NAME, REPORTS);
    void KFStallProxy.re.sendKFStallInfo();
    void KFStallProxy.re.sendKFStallEnemyList();
    void StallProxy.re.sendCmdStallBattleInfoReqMsg(GlobalData.player.playerId);
  }

  override listNotificationInterests() {
    return [CmdCode.KfStallInfo, CmdCode.StallBattleInfo];
  }

  override handleNotification() {
    this.view.viewPage.onUpdateItem();
  }
}
