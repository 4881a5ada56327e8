/** The base of the dialogs of the silk road's events: what each has to tell, giving it up, and how it ends. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { type Button, type Label, type Node, NodeEvent, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdSilkRoadDealEventRspMsg, CmdSilkRoadEventVO } from '../../../gen/proto/silkRoad_pb';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { eventReward } from '../../../model/silkRoad/eventReward';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr, type SilkRoadRewardRef } from '../../../model/silkRoad/SilkRoadRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';

interface EventScene extends Node {
  lbTitle: Label;
  lbDesc: Label;
  btnGiveUp: Button;
}

export abstract class RoadEventDialog<View extends EventScene> extends BaseMediator<View> {
  /** It ends with the dialog that shows its reward. */
  protected readonly endsWithReward: boolean = false;

  protected get record() {
    return this.getArgs<CmdSilkRoadEventVO>();
  }

  protected get row() {
    return SilkRoadRefMgr.it.getWeightRef(this.record.eventRefId);
  }

  protected get rewardRow(): SilkRoadRewardRef | undefined {
    return eventReward(SilkRoadRefMgr.it.getRewardRefs(), this.record);
  }

  override onInitUI() {
    // It has nothing for her.
    if (!this.rewardRow) return timer.callLater(this, this.destroy);
    const { lbTitle, lbDesc, btnGiveUp } = this.view;
    lbTitle.text = SilkRoadRefMgr.it.getTypeRef(this.row?.type ?? 0)?.name ?? '';
    lbDesc.text = this.row?.desc ?? '';
    btnGiveUp.on(NodeEvent.Tap, this, () => this.deal(true));
    this.tell(this.rewardRow);
  }

  protected abstract tell(reward: SilkRoadRewardRef): void;

  protected abstract showOutcome(reply: CmdSilkRoadDealEventRspMsg): void;

  protected deal(giveUp = false, index = 0, talentRefId = 0, isBig = false) {
    SilkRoadProxy.re.send7005(this.record.eventUniqueId, giveUp, index, talentRefId, isBig);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.SilkRoadDealEvent]: (reply) => {
      if (reply.giveUp) this.destroy();
      else this.showOutcome(reply);
    },
    [NotifyName.DIALOG_CLOSE]: (closed) => {
      if (this.endsWithReward && closed === 'ItemRewardDialog') this.destroy();
    },
  };
}
