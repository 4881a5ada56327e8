/** Makes the figures of a shop's room. */
import { EActorType } from '../../../../core/defs/EActorType';
import { reportLater } from '../../../../engine';
import type { Actor, ActorVO } from './Actor';
import { ActorIndustry } from './ActorIndustry';
import { ActorLead } from './ActorLead';

const PEOPLE = 9;

export class ActorFactory {
  /** Without a character it is anybody of the town. */
  static createActor(vo: ActorVO, characterId = 1 + Math.floor(Math.random() * PEOPLE)): Actor {
    if (vo.type === EActorType.Lead) return new ActorLead(vo);
    const actor = new ActorIndustry(vo);
    actor.load(`effect/town/npc_${characterId}.sk`).catch(reportLater);
    return actor;
  }
}
