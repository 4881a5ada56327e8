/** Script for steps of the new-player guide whose control is on the open screen. It does nothing. */
import { GuideBehaviour } from './GuideBehaviour';

export class GuideCurViewBO extends GuideBehaviour {}
