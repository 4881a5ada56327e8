/** People who walk up and down the shopping street, behind the player's shops. */
import { ActorDirection } from '../../../core/defs/ActorDirection';
import { EActorState } from '../../../core/defs/EActorState';
import { EActorType } from '../../../core/defs/EActorType';
import { type Node, Tween } from '../../../engine';
import { single } from '../../../framework/single';
import type { Actor } from './room/Actor';
import { ActorFactory } from './room/ActorFactory';

/** Walking speed, in layout pixels per second. */
const SPEED = 45;
/** Distance that people walk beyond either end of the street before they turn round, in layout pixels. */
const OUT = 80;

export class MainLittlePeopleAnimationMgr {
  static get it() {
    return single(this);
  }

  /** Horizontal position to which each person is walking. */
  private readonly goals = new Map<Actor, number>();

  /** Adds people who walk along the street at the height `y`. */
  add(street: Node, count: number, y: number, size: number) {
    for (let one = 0; one < count; one++) {
      const person = ActorFactory.createActor({
        type: EActorType.Industry,
        mediatorName: 'MainHallView',
        loadedCallback: (loaded) => loaded.changeState(EActorState.Walk),
        data: null,
      });
      person.actorScale = size;
      street.addChild(person.pos((street.width * (one + Math.random())) / count, y));
      this.walk(person, one % 2 ? -OUT : street.width + OUT);
    }
  }

  private walk(person: Actor, goal: number) {
    this.goals.set(person, goal);
    person.changeDirection(goal > person.x ? ActorDirection.Right : ActorDirection.Left);
    const back = goal < 0 ? (person.parent?.width ?? 0) + OUT : -OUT;
    Tween.to(person, { x: goal }, (Math.abs(goal - person.x) / SPEED) * 1000, {
      complete: () => this.walk(person, back),
    });
  }

  pauseAllAni() {
    for (const person of this.goals.keys()) Tween.clearAll(person);
  }

  reStartAllAni() {
    this.pauseAllAni();
    for (const [person, goal] of this.goals) this.walk(person, goal);
  }

  /** Stops all people, and removes them from `goals`. Call this when the screen with the street closes. */
  clear() {
    this.pauseAllAni();
    this.goals.clear();
  }
}
