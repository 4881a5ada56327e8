/** Customer, worker or passer-by. */
import { Actor } from './Actor';

export class ActorIndustry extends Actor {}
