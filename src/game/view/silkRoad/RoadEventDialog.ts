/**
 * Base class of the dialogs for events that the player's caravan meets on the silk road, such as a pedlar or a game of
 * dice. The player can deal with an event once, or give it up.
 */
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
  /** True if this dialog closes together with the dialog that shows the reward. */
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
    // Closes the dialog if the data tables have no reward for this event at the player's level.
    if (!this.rewardRow) return timer.callLater(this, this.destroy);
    const { lbTitle, lbDesc, btnGiveUp } = this.view;
    lbTitle.text = SilkRoadRefMgr.it.getTypeRef(this.row?.type ?? 0)?.name ?? '';
    lbDesc.text = this.row?.desc ?? '';
    btnGiveUp.on(NodeEvent.Tap, this, () => this.deal(true));
    this.tell(this.rewardRow);
  }

  /** Fills the dialog with the event's content. */
  protected abstract tell(reward: SilkRoadRewardRef): void;

  protected abstract showOutcome(reply: CmdSilkRoadDealEventRspMsg): void;

  /** Sends the player's decision to the server. Each type of event uses only some of the parameters. */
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
