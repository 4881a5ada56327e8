/** Who stands along the way of a level, and what is said there. Times are in milliseconds. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface StepProcessRef {
  refId: number;
  /** The figure's file. */
  npcURL: string;
  /** 0 stays; others are gone once the player has come to their step. */
  npcMiss: number;
  scale: number;
  /** Floats by before the event. */
  startWord: string;
  startWordTime: number;
  npcTalk: string;
  npcTalkTime: number;
  meTalk: string;
  meTalkTime: number;
  /** Motions, played once after the event. */
  npcAction: string;
  meAction: string;
  endWord: string;
  endWordTime: number;
}

export class StepProcessRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StepProcessRef>('StepProcessRef');

  getStepProcessRefById(refId: number) {
    return this.rows.get(refId);
  }
}
