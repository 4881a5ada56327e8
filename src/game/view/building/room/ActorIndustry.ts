/** Any character in a shop or on the shopping street except the player's own, such as a customer or a worker. */
import { Actor } from './Actor';

export class ActorIndustry extends Actor {}
