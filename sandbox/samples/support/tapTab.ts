/**
 * Selects a tab shortly after its screen has opened. Use it for screens without an argument that sets the selected tab.
 */
import { sleep } from '../../../src/core/util/sleep';
import type { List } from '../../../src/engine';
import { ViewMgr } from '../../../src/mg/view/common/ViewMgr';

export async function tapTab(screen: string, index: number, list = 'listTab') {
  await sleep(300);
  const view = ViewMgr.it.getMediator(screen)?.getViewComponent() as Record<string, List> | null | undefined;
  if (view) view[list].selectedIndex = index;
}
