/** For groups of steps in the new-player guide that need no event: they start when the server reaches them. */
import { GuideGameInitTrigger } from './GuideGameInitTrigger';

export class GuideCustomTrigger extends GuideGameInitTrigger {}
