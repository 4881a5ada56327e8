/** The event that waits at the player's step in the story. */
import type { MainlineEventType } from '../../core/defs/MainlineEventType';
import type { CmdMainForwardRspMsg } from '../../gen/proto/mainline_pb';

export class MainlineEventInfo {
  /** The automatic run has settled it without its screens. */
  pass = false;

  static create(eventType: MainlineEventType, eventId: number, reply?: CmdMainForwardRspMsg) {
    return new MainlineEventInfo(eventType, eventId, reply);
  }

  private constructor(
    readonly eventType: MainlineEventType,
    /** A row of `StageEventRef`, 0 for a contest. */
    readonly eventId: number,
    /** The reply to the step that led here. */
    readonly reply?: CmdMainForwardRspMsg,
  ) {}
}
