/** Steps without a cause of their own: they follow when the server comes to their group. */
import { GuideGameInitTrigger } from './GuideGameInitTrigger';

export class GuideCustomTrigger extends GuideGameInitTrigger {}
