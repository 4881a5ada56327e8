/** The contests, while they run and when their rewards wait. */
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { rankHubTab } from '../../src/model/rankActivity/rankHubPages';

export const DyRankActivityNewView = () => undefined;
export const DyRankActivityNewView$famous = () => TabArgs.create({ tabIndex: rankHubTab('BigFourMain') });
