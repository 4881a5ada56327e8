/** Tests the city screen's banners for ranking contests, and the menu of features that opens beside a tapped icon. */
import { expect, it } from 'vitest';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { clock, stage, tapNode } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { MainCityRollingProxy } from '../../../model/mainCity/MainCityRollingProxy';
import { MainCityRollingVO } from '../../../model/mainCity/MainCityRollingVO';
import { game } from '../../../testing/game';
import { MainCityFunctionBtns } from './MainCityFunctionBtns';
import { MainCityRollingWidget } from './MainCityRollingWidget';

/**
 * Runs the banners and the feature menu inside a started game whose clock the tests move forward
 * with `player.wait`. `banner` builds contests that end a given number of hours from now, and
 * `openMenu` opens the menu by notification and finds it on the stage. The banner tests check the
 * proxy's list and the widget separately; the menu test checks position first, then closing.
 */
const banner = (id: string, hours: number) =>
  new MainCityRollingVO(id, eFnId.dyRankActivity, id, clock.now() + hours * 3_600_000);

it('lists running ranking contests in the order in which they end', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 8 } });
  const { re: banners } = MainCityRollingProxy;
  expect(banners.rollingList.length).toBeGreaterThan(0);
  banners.clearRolling();
  // The later contest is added first, so the expected order can't come from the order of adding.
  for (const one of [banner('late', 30), banner('soon', 1)]) banners.addRolling(one);
  expect(banners.rollingList.map(({ uuid }) => uuid)).toEqual(['soon', 'late']);
  // Two hours pass the end of `soon`, which runs for one, but not that of `late`, which runs for
  // 30.
  await player.wait(2 * 3_600_000);
  expect(banners.rollingList.map(({ uuid }) => uuid)).not.toContain('soon');
});

it('shows the banners in turn, and begins with the first one again when the list of banners changes', async () => {
  const { player } = await game({ open: 'MainCityView' });
  const widget = stage.addChild(new MainCityRollingWidget());
  // Waits for one turn of the widget and returns the index it then shows.
  const shown = async () => {
    await player.wait(MainCityRollingWidget.DELAY);
    return widget.listData.selectedIndex;
  };
  widget.setRollingData([banner('a', 1), banner('b', 2), banner('c', 3)]);
  // The calls are awaited one after another, so each adds one delay. From index 0, three banners
  // give 1, 2, then 0 again, then 1.
  expect([await shown(), await shown(), await shown(), await shown()]).toEqual([1, 2, 0, 1]);
  widget.setRollingData([banner('a', 1)]);
  // The index was 1 before the change, so 0 proves the restart. A single banner hides `listSelect`
  // and stays at 0 after another delay.
  expect([widget.listData.selectedIndex, widget.listSelect.visible, await shown()]).toEqual([0, false, 0]);
  widget.destroy();
});

const openMenu = (fnId = eFnId.welfare) => {
  // Asks for a place 10 pixels from the right edge and 20 from the top, where the menu must be
  // moved to fit.
  AppFacade.it.sendNotification(NotifyName.MainCityFunctionBtns, [fnId, stage.width - 10, 20]);
  return stage.children.find((child) => child instanceof MainCityFunctionBtns) as MainCityFunctionBtns;
};

it('keeps the menu below the portrait, and closes it at the next tap or when a screen opens', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 16 } });
  const portrait = player.find('viewHead');
  // The lower edge of the portrait in stage coordinates, the highest place allowed for the menu.
  const top = portrait.toGlobal({ x: 0, y: portrait.height }).y;
  const menu = openMenu(eFnId.SuperOneyuan);
  const { x, y, width, height } = menu.img;
  expect([x + width <= stage.width, y + height <= stage.height, y >= top]).toEqual([true, true, true]);
  // The player turns the phone, and turns it back.
  for (const screen of [
    [844, 390],
    [375, 667],
  ] as const) {
    const page = ScreenAdapter.init(...screen);
    stage.size(page.width, page.height).hooks.event('resize');
    const { container } = LayerMgr.it;
    // After a resize the container may not start at 0, so its `x` is subtracted before comparing
    // with its width.
    const left = menu.img.x - container.x;
    expect([left > 0, left + menu.img.width < container.width]).toEqual([true, true]);
  }
  tapNode(menu.img);
  expect(menu.destroyed).toBe(true);
  // The first menu is destroyed by now, so a second one is needed to test closing by a screen.
  const another = openMenu();
  await player.open('EmailView');
  expect(another.destroyed).toBe(true);
});
