/** Data table of the people who stand on the story's map, and of what they say. Times are in milliseconds. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface StepProcessRef {
  refId: number;
  /** Animation file of the non-player character who stands on the story's map. */
  npcURL: string;
  /** 0 if the person stays on the map after the player has reached them, otherwise 1. */
  npcMiss: number;
  scale: number;
  /** Message that appears before the story event. */
  startWord: string;
  startWordTime: number;
  npcTalk: string;
  npcTalkTime: number;
  meTalk: string;
  meTalkTime: number;
  /** Animation that the non-player character on the map plays once after the story event. */
  npcAction: string;
  /** Animation that the player's character plays once after the story event. */
  meAction: string;
  /** Message that appears after the story event. */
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
