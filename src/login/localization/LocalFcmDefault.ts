/** Shows the health advice on the login screen. */
import { LocalShown } from './LocalShown';

export class LocalFcmDefault extends LocalShown {}
