/** Script for steps of the new-player guide that follow an animation. It does nothing. */
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeCloseAnimationBO extends GuideBehaviour {}
