/** Shows the age rating on the login screen. */
import { LocalShown } from './LocalShown';

export class LocalAgeRemindDefault extends LocalShown {}
