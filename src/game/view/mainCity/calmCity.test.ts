/** The city stays calm: however much opens, a dozen icons are in sight, and the houses' signs can be read. */
import { expect, it } from 'vitest';
import { outfit } from '../../../../sandbox/game/outfit';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { Image, type Node } from '../../../engine';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { isShown, within } from '../../../testing/controls';
import { game } from '../../../testing/game';
import type { MainCityView } from './MainCityView';

const MOST = 12;
const LAST_LEVEL = 16;

/** The upper and the lower edge of a control, as the page shows it. */
const edges = (node: Node) => [0, node.height].map((y) => node.toGlobal({ x: 0, y }).y);

it('shows a dozen icons at most, none of them over a sign', { timeout: 60_000 }, async () => {
  const args = TabArgs.create({ tabIndex: MainCityTab.Building });
  const { player, server } = await game({ open: 'MainCityView', args, player: { level: 1 } });
  const city = ViewMgr.it.getMediator<MainCityView>('MainCityView')?.getViewComponent() as MainCityView['view'];
  const street = player.find('mainPanel');
  const signs = [...within(street)].filter(({ $varName = '' }) => /^box\w+Bg$/.test($varName)).map(edges);
  const isIcon = (node: Node) => node instanceof Image && node.skin.startsWith('ui/mainItem/') && isShown(node);
  const apart = [street, city.boxTop, city.vTabBtnComponent].flatMap((node) => [...within(node)]);
  const counts: number[] = [];
  const covering: string[] = [];
  for (let level = 1; level <= LAST_LEVEL; level++) {
    outfit(server, 'tester', { level });
    await player.wait(1000);
    // What tells of the new level stands over the city.
    while (player.screen !== 'MainCityView') {
      ViewMgr.it.popAllWithoutMainUI();
      await player.wait(1000);
    }
    const icons = [...within(city)].filter((node) => isIcon(node) && !apart.includes(node));
    counts.push(icons.length);
    for (const node of [...icons, city.uiRolling, city.viewRedpacket].filter(isShown)) {
      const [top, bottom] = edges(node);
      if (signs.some(([from, to]) => top < to && bottom > from)) covering.push(`${level}: ${node.$varName}`);
    }
  }
  expect(covering).toEqual([]);
  expect(Math.max(...counts)).toBeLessThanOrEqual(MOST);
  // It grows with her.
  expect(counts[0]).toBeLessThan(counts[LAST_LEVEL - 1]);
});
