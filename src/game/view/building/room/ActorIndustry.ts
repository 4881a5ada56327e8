/** A customer, or somebody who works in the shop. */
import { Actor } from './Actor';

export class ActorIndustry extends Actor {}
