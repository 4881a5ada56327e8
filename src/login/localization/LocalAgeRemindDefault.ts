/** The age rating is shown. */
import { LocalShown } from './LocalShown';

export class LocalAgeRemindDefault extends LocalShown {}
