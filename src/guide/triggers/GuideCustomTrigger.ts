/**
 * Trigger for groups of steps in the new-player guide that don't wait for an event: they start when the server names
 * them as the current group.
 */
import { GuideGameInitTrigger } from './GuideGameInitTrigger';

export class GuideCustomTrigger extends GuideGameInitTrigger {}
