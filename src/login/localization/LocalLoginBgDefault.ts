/** Keeps a picture of the login screen as it is in the layout. */
import { LocalizationBase } from './LocalizationBase';

export class LocalLoginBgDefault extends LocalizationBase {}
