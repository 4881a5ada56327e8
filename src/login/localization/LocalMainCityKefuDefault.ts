/** The main city has no way into a community. */
import { LocalHidden } from './LocalHidden';

export class LocalMainCityKefuDefault extends LocalHidden {}
