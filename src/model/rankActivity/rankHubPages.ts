/** Tab pages of the screen for ranking contests (有奖冲榜). Links open a page by its index in this list. */
import { BanquetProxy } from '../banquet/BanquetProxy';
import { MainCityRollingProxy } from '../mainCity/MainCityRollingProxy';

export type HubPage = 'DyRankActivityView2' | 'BanquetView' | 'SpokesmanShowView' | 'BigFourMain' | 'DreamMainView';

/**
 * Returns the tab pages. If there are no contests, only the last two remain. The spokesman's page is in the list even
 * if the player can't see it.
 */
export function rankHubPages(): HubPage[] {
  const always: HubPage[] = ['BigFourMain', 'DreamMainView'];
  if (!MainCityRollingProxy.re.rollingList.length) return always;
  const banquet: HubPage[] = BanquetProxy.re.isBanquetDisappear() ? [] : ['BanquetView'];
  return ['DyRankActivityView2', ...banquet, 'SpokesmanShowView', ...always];
}

/** Returns the index with which a link opens this page. */
export const rankHubTab = (page: HubPage) => Math.max(0, rankHubPages().indexOf(page));
