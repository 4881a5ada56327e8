/** Event that the player meets at the current step of the story, such as a decision or a boss battle. */
import type { MainlineEventType } from '../../core/defs/MainlineEventType';
import type { CmdMainForwardRspMsg } from '../../gen/proto/mainline_pb';

export class MainlineEventInfo {
  /** True if automatic play has already answered the event, so that no screen opens for it. */
  pass = false;

  static create(eventType: MainlineEventType, eventId: number, reply?: CmdMainForwardRspMsg) {
    return new MainlineEventInfo(eventType, eventId, reply);
  }

  private constructor(
    readonly eventType: MainlineEventType,
    /** Id of the event in `StageEventRef`, 0 for an outfit contest. */
    readonly eventId: number,
    /** The server's reply to the step that led to this event. For a reward box, it contains the rewards. */
    readonly reply?: CmdMainForwardRspMsg,
  ) {}
}
