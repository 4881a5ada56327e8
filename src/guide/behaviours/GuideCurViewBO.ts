/** For steps on the screen that is open: there is nothing to prepare. */
import { GuideBehaviour } from './GuideBehaviour';

export class GuideCurViewBO extends GuideBehaviour {}
