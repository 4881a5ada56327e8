/** Leaves the login screen's background or logo as it is in the layout. */
import { LocalizationBase } from './LocalizationBase';

export class LocalLoginBgDefault extends LocalizationBase {}
