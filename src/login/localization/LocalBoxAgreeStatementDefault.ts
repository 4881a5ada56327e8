/** The login screen shows the agreements and their tick. */
import { LocalShown } from './LocalShown';

export class LocalBoxAgreeStatementDefault extends LocalShown {}
