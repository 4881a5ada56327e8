/** Tests the tab buttons and the rows of stars that many screens use. */
import { beforeEach, expect, it, vi } from 'vitest';
import { HBox, type Image, loader, stage } from '../../../../engine';
import { tap } from '../../../../engine/testing/pointer';
import { RPMgr } from '../../../../framework/RPMgr';
import { StarPrefabScript } from '../script/StarPrefabScript';
import { CommonStarItem } from './CommonStarItem';
import { CommonTagBtn2 } from './CommonTagBtn2';
import { CommonTagBtn5 } from './CommonTagBtn5';
import '../../../../testing/layouts';

// Every file request is answered with null, so no real file is needed. Vitest runs the returned
// function after each test, which empties the stage for the next one.
beforeEach(() => {
  loader.fetchFile = () => Promise.resolve(null);
  return () => stage.destroyChildren();
});

// `expected` holds the running total of handler calls after each of two taps: with [1, 1], the
// second tap on a selected tab is not reported.
it.each([
  ['a tab that its screen selects', CommonTagBtn2, [1, 2], false],
  ['a tab that selects itself', CommonTagBtn5, [1, 1], true],
])('taps on %s', (_, Tab, expected, selected) => {
  const tab = stage.addChild(new Tab());
  const handler = vi.fn();
  tab.clickHandler = handler;
  tab.setData('全部');
  const runs = [0, 1].map(() => {
    tap(tab);
    return handler.mock.calls.length;
  });
  expect([runs, tab.selected]).toEqual([expected, selected]);
});

it('a tab keeps its badge when its title is set again', () => {
  const tab = stage.addChild(new CommonTagBtn2());
  RPMgr.setNode(tab, 'RP_1');
  RPMgr.show('RP_1');
  tab.setData('礼包', true);
  expect(RPMgr.isShowByNode(tab)).toBe(true);
  RPMgr.clear();
});

// `_1` marks a grey star. For 6, the colour is ceil(6 / 5) = 2 and 6 - 5 = 1 star is lit.
it.each([
  [0, '1_1 1_1 1_1 1_1 1_1'],
  [5, '1 1 1 1 1'],
  [6, '2 2_1 2_1 2_1 2_1'],
  [10, '2 2 2 2 2'],
])('shows %i stars', (stars, expected) => {
  const item = new CommonStarItem();
  // Fills the row first, so that the next call must replace stars already shown.
  item.setData(3);
  item.setData(stars);
  const skins = (item.listStar.children as Image[]).map(({ skin }) => /stars_0(.+)\.png/.exec(skin)?.[1]);
  expect(skins.join(' ')).toBe(expected);
});

it('a row of equal stars shows at most six stars, and is just wide enough for them', () => {
  const box = Object.assign(new HBox(), { space: 2 });
  const stars = Object.assign(box.addComponent(StarPrefabScript), { imgWidth: 20 });
  // The same box must also shrink. 9 is cut to 6 stars: 6 * 20 + 5 * 2 = 130. Two stars need 2 *
  // 20 + 2 = 42.
  const widths = [9, 2, 0].map((count) => {
    stars.update(count, 'ui/common/star.png');
    return box.width;
  });
  expect(widths).toEqual([130, 42, 0]);
});
