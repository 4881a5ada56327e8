/** Pictures of the login screen stay as its layout has them. */
import { LocalizationBase } from './LocalizationBase';

export class LocalLoginBgDefault extends LocalizationBase {}
