/** For steps that follow an animation: there is nothing to prepare. */
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeCloseAnimationBO extends GuideBehaviour {}
