/** Creates the characters in shops and on the shopping street. */
import { EActorType } from '../../../../core/defs/EActorType';
import { reportLater } from '../../../../engine';
import type { Actor, ActorVO } from './Actor';
import { ActorIndustry } from './ActorIndustry';
import { ActorLead } from './ActorLead';

/** Number of different looks for townspeople. */
const PEOPLE = 9;

export class ActorFactory {
  /** If `characterId` is missing, the character looks like one of the townspeople, chosen at random. */
  static createActor(vo: ActorVO, characterId = 1 + Math.floor(Math.random() * PEOPLE)): Actor {
    if (vo.type === EActorType.Lead) return new ActorLead(vo);
    const actor = new ActorIndustry(vo);
    actor.load(`effect/town/npc_${characterId}.sk`).catch(reportLater);
    return actor;
  }
}
