/** Tests of `CommonStackView`, which shows whole screens as pages inside another screen. */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { clock, Node, stage, View } from '../../../engine';
import { pass } from '../../../engine/testing/pass';
import { AppFacade } from '../../../framework/AppFacade';
import { forgetSingles } from '../../../framework/single';
import { BaseMediator } from './BaseMediator';
import { CommonStackView } from './CommonStackView';
import { LayerMgr } from './LayerMgr';
import { ViewMgr } from './ViewMgr';

/**
 * Calls that the pages have received, in order, each with the argument that the page had at that
 * moment.
 */
const life: string[] = [];

class Pool extends BaseMediator {
  static override readonly NAME = 'Pool';
  override readonly layout = View;
  override onInitUI() {
    life.push(`built ${this.getArgs()}`);
  }
  override onReopen() {
    life.push(`again ${this.getArgs()}`);
  }
  override listNotificationInterests() {
    return ['Drawn'];
  }
  override handleNotification() {
    life.push(`hears ${this.getArgs()}`);
  }
  override onClose() {
    life.push(`closed ${this.getArgs()}`);
  }
}

class Hub extends BaseMediator {
  static override readonly NAME = 'Hub';
  override readonly layout = Node;
  readonly pages = new CommonStackView();
  override onInitUI() {
    this.view.size(300, 300);
    this.view.addChild(this.pages);
    // All three pages use one class, so only the argument tells them apart in `life`.
    for (const pool of ['red', 'blue', 'gold']) this.pages.addViewClsAndData(Pool, undefined, pool);
    this.pages.changeTab(0);
  }
}

beforeEach(() => {
  clock.hold();
  forgetSingles();
  life.length = 0;
  LayerMgr.it.init();
  ViewMgr.it.init();
});
afterEach(() => {
  // The stage is shared by all tests, but each test gets a new `LayerMgr`, so the listeners of the
  // old one must go.
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
  clock.release();
});

// `Hub` builds page 0 as red. Page 1 isn't built yet when its argument changes from blue to green,
// so blue never appears. Going back to page 0 calls `onReopen` instead of building it again. The
// hidden green page still hears the notification, and gold, which is never shown, has no screen.
it("builds each page when it is first shown, keeps it, and doesn't add it to the open screens", () => {
  ViewMgr.it.push(Hub);
  const { pages } = ViewMgr.it.getTop() as Hub;
  pages.setParams(1, 'green');
  pages.changeTab(1);
  pages.changeTab(0);
  AppFacade.it.sendNotification('Drawn');
  const state = [0, 1, 2].map((index) => pages.getModule(index)?.isVisible());
  expect([life, state, pages.getModule(1)?.view.height, ViewMgr.it.getNameList()]).toEqual([
    ['built red', 'built green', 'again red', 'hears red', 'hears green'],
    [true, false, undefined],
    300,
    'Hub',
  ]);
});

it('lets a page also open as a screen of its own, and closes the outer screen when a page closes', () => {
  ViewMgr.it.push(Hub);
  const { pages } = ViewMgr.it.getTop() as Hub;
  // This screen and the pages share the name `Pool` but don't collide, because each page is
  // registered through an `Ear` with its own name.
  ViewMgr.it.push(Pool, 'alone');
  ViewMgr.it.pop();
  const left = ViewMgr.it.getNameList();
  pages.getModule(0)?.destroy();
  pass(400);
  // No page may hear this any more, so `life` must end with the closing of red.
  AppFacade.it.sendNotification('Drawn');
  expect([left, ViewMgr.it.getNameList(), pages.getViewClsLength(), life]).toEqual([
    'Hub',
    '',
    0,
    ['built red', 'built alone', 'closed alone', 'closed red'],
  ]);
});
