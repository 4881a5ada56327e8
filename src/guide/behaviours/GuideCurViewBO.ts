/**
 * Empty script. The new-player guide's data table names it in steps whose control is on a screen that is already open.
 */
import { GuideBehaviour } from './GuideBehaviour';

export class GuideCurViewBO extends GuideBehaviour {}
