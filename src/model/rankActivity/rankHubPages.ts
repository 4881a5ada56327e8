/** Tab pages of the screen for ranking contests (有奖冲榜). Links open a page by its index in this list. */
import { BanquetProxy } from '../banquet/BanquetProxy';
import { MainCityRollingProxy } from '../mainCity/MainCityRollingProxy';

export type HubPage = 'DyRankActivityView2' | 'BanquetView' | 'SpokesmanShowView' | 'BigFourMain' | 'DreamMainView';

/**
 * Returns the tab pages of the screen. If there are no contests, these are only the pages in `always`. Otherwise,
 * `SpokesmanShowView` is included even while its tab is hidden.
 */
export function rankHubPages(): HubPage[] {
  const always: HubPage[] = ['BigFourMain', 'DreamMainView'];
  if (!MainCityRollingProxy.re.rollingList.length) return always;
  const banquet: HubPage[] = BanquetProxy.re.isBanquetDisappear() ? [] : ['BanquetView'];
  return ['DyRankActivityView2', ...banquet, 'SpokesmanShowView', ...always];
}

/** Returns the tab index of a page, for links that open the screen at this page. */
export const rankHubTab = (page: HubPage) => Math.max(0, rankHubPages().indexOf(page));
