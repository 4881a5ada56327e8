/** Base class for the tab pages in the club for paying players (贵客雅集). Each page shows rewards for payments. */
import { eGetWay } from '../../../../core/defs/eGetWay';
import { type Button, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { HouseEliteProxy } from '../../../../model/houseElite/HouseEliteProxy';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { TaskState } from '../../../../runtime/net/protocol/enums';

export const stateOf = (refId: number): TaskState =>
  HouseEliteProxy.re.getInfo()?.stateOf(refId) ?? TaskState.UnAccepted;

/** Converts hundredths of a yuan into whole yuan. */
export const wholeYuan = (progress = 0) => Math.floor(progress / 100);

/** Notifications after which the tab pages are updated. */
export const eliteNews = [CmdCode.HouseEliteInfo, CmdCode.HouseEliteReward, CmdCode.HouseEliteBc];

export abstract class HouseElitePage<View extends Node & { btnGo: Button }> extends BaseMediator<View> {
  protected abstract show(): void;

  override onInitUI() {
    this.view.btnGo.on(NodeEvent.Tap, this, (click: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfId(eGetWay.RECHARGE_DIAMOND, this.getMediatorName(), click),
    );
    this.show();
  }

  protected override readonly reactions: Reactions = onAny(eliteNews, () => this.show());
}
