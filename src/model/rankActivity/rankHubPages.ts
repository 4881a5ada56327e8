/** The rank hub's pages, in the order in which callers count its tabs. */
import { BanquetProxy } from '../banquet/BanquetProxy';
import { MainCityRollingProxy } from '../mainCity/MainCityRollingProxy';

export type HubPage = 'DyRankActivityView2' | 'BanquetView' | 'SpokesmanShowView' | 'BigFourMain' | 'DreamMainView';

/** Three of them come with the contests. Callers count the spokesman's page among these, whether she sees it or not. */
export function rankHubPages(): HubPage[] {
  const always: HubPage[] = ['BigFourMain', 'DreamMainView'];
  if (!MainCityRollingProxy.re.rollingList.length) return always;
  const banquet: HubPage[] = BanquetProxy.re.isBanquetDisappear() ? [] : ['BanquetView'];
  return ['DyRankActivityView2', ...banquet, 'SpokesmanShowView', ...always];
}

/** The tab to ask for. */
export const rankHubTab = (page: HubPage) => Math.max(0, rankHubPages().indexOf(page));
