/** Empty script. The new-player guide's data table names it in steps that follow an animation. */
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeCloseAnimationBO extends GuideBehaviour {}
