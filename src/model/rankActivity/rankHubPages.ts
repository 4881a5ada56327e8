/** Tab pages of the screen for ranking contests (有奖冲榜). Links open a page by its index in `rankHubPages()`. */
import { BanquetProxy } from '../banquet/BanquetProxy';
import { MainCityRollingProxy } from '../mainCity/MainCityRollingProxy';

export type HubPage = 'DyRankActivityView2' | 'BanquetView' | 'SpokesmanShowView' | 'BigFourMain' | 'DreamMainView';

/**
 * Returns the tab pages of the screen for ranking contests. If there are no contests, only the pages in `always` exist.
 * The screen hides the tab of `SpokesmanShowView` until the player has unlocked it.
 */
export function rankHubPages(): HubPage[] {
  const always: HubPage[] = ['BigFourMain', 'DreamMainView'];
  if (!MainCityRollingProxy.re.rollingList.length) return always;
  const banquet: HubPage[] = BanquetProxy.re.isBanquetDisappear() ? [] : ['BanquetView'];
  return ['DyRankActivityView2', ...banquet, 'SpokesmanShowView', ...always];
}

/** Returns the tab index of a page, for links that open the screen at this page. */
export const rankHubTab = (page: HubPage) => Math.max(0, rankHubPages().indexOf(page));
