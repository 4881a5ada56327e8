/** Hides the button for customer service on the city screen. */
import { LocalHidden } from './LocalHidden';

export class LocalMainCityKefuDefault extends LocalHidden {}
