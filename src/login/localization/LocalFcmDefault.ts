/** The health advice is shown. */
import { LocalShown } from './LocalShown';

export class LocalFcmDefault extends LocalShown {}
