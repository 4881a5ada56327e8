/** The installed channel adapter, as far as a session calls it. */
import { REQ } from '../../core/defs/classes';

/** Channels answer with records, or with their JSON. */
export type ChannelAnswer = unknown;

export interface SessionChannel {
  initBridge(): void;
  init(fields: object, callback: (answer: ChannelAnswer) => void): void;
  logout(fields: object, callback?: (answer: ChannelAnswer) => void): void;
  sendMessageToPlatform(
    message: { type: string; [field: string]: unknown },
    callback?: (answer: ChannelAnswer) => void,
  ): void;
  copy(text: string): void;
  /** Messages of the channel's own accord; not every channel has them. */
  globalCallBack?(callback: (answer: ChannelAnswer) => void): void;
}

export function channel(): SessionChannel | undefined {
  return (REQ('SdkPlatform') as { instance?: SessionChannel } | undefined)?.instance;
}

/** An answer as a value; a text that is no JSON stays a text. */
export function readAnswer(answer: ChannelAnswer): any {
  if (typeof answer !== 'string') return answer;
  try {
    return JSON.parse(answer);
  } catch {
    return answer;
  }
}
