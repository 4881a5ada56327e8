/** Shows the checkbox for the agreements on the login screen. */
import { LocalShown } from './LocalShown';

export class LocalBoxAgreeStatementDefault extends LocalShown {}
