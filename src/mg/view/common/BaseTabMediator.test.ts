/** Tests of screens with tabs: when their pages are built, shown, left and closed. */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { Image, Node, stage, View } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { Mediator } from '../../../framework/Mediator';
import type { Notification } from '../../../framework/Notification';
import { forgetSingles } from '../../../framework/single';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { BaseActivityTabMediator } from './BaseActivityTabMediator';
import { BaseSubMediator } from './BaseSubMediator';
import { BaseTabMediator, type SubClass } from './BaseTabMediator';
import { LayerMgr } from './LayerMgr';
import { TabArgs } from './TabArgs';
import { ViewMgr } from './ViewMgr';

/**
 * Pages and screens of all the tests append here, so one comparison checks both which hooks ran
 * and in what order.
 */
const life: string[] = [];

class Page extends BaseSubMediator {
  static override readonly NAME = 'Page';
  override readonly layout = Node;
  /**
   * `makeSub` sets the page's arguments before it registers the page, so they can already be read
   * here.
   */
  override onInitUI() {
    life.push(`built ${this.getArgs()}`);
  }
  /**
   * Logs the value passed in, which `changeTab` gets anew from `getSubArgs`; the other hooks log
   * the value stored when the page was built.
   */
  override byTabChanged(args: unknown) {
    life.push(`shown ${args}`);
  }
  override byBeforeTabChanged() {
    life.push(`left ${this.getArgs()}`);
  }
  override onClose() {
    life.push(`closed ${this.getArgs()}`);
  }
}

class Tabs extends BaseTabMediator {
  static override readonly NAME = 'Tabs';
  override readonly layout = View;
  override getSubNameList() {
    // One class for three tabs makes the names collide: the first page built is registered as
    // `Page`, the next one gets a name with the screen's `uiId` and its tab index.
    return [Page, Page, Page] as unknown as SubClass[];
  }
  override getSubArgs(index: number) {
    return `page${index}`;
  }
  override isTabOpen(index: number) {
    return index !== 2;
  }
  override onTabChanged(previous: number, index: number) {
    life.push(`${previous} to ${index}`);
  }
}

beforeEach(() => {
  forgetSingles();
  // Empties the array in place, because the classes above hold on to this same array.
  life.length = 0;
  LayerMgr.it.init();
  ViewMgr.it.init();
});
afterEach(() => {
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
});

it('builds each page when its tab is first opened, even if tabs share a class, and opens no locked tab', () => {
  ViewMgr.it.push(Tabs, TabArgs.create({ tabIndex: 1 }));
  const screen = ViewMgr.it.getTop() as Tabs;
  screen.changeTab(0);
  screen.changeTab(2);
  screen.changeTab(1);
  // Must be read before `destroy`, because `removeAllSub` empties the list of pages. Tab 2 gives
  // undefined: `changeTab` returned before `leave` and `makeSub`, so page 0 stayed open and
  // nothing was logged.
  const visible = [0, 1, 2].map((index) => screen.getSubMediator(index)?.view.visible);
  screen.destroy();
  expect([life, visible]).toEqual([
    [
      ...['built page1', '-1 to 1', 'shown page1'],
      ...['left page1', 'built page0', '1 to 0', 'shown page0'],
      ...['left page0', '0 to 1', 'shown page1'],
      ...['closed page0', 'closed page1'],
    ],
    [false, true, undefined],
  ]);
});

it('keeps the large pictures of a page only while the page is visible', () => {
  const picture = new Image();
  class Street extends BaseSubMediator {
    static override readonly NAME = 'Street';
    override readonly layout = Node;
    override onInitUI() {
      // The box, not the picture, goes to `initAssets`, because `clearAssets` goes through the
      // children of what it was given. The call also sets the skin at once, so the first sample
      // already has it.
      this.initAssets(this.view.addChild(new Node().addChild(picture).parent as Node));
    }
    override setBgSkin() {
      picture.skin = 'street.jpg';
    }
  }
  class City extends BaseTabMediator {
    static override readonly NAME = 'City';
    override readonly layout = View;
    override getSubNameList() {
      return [Street, Page] as unknown as SubClass[];
    }
    /**
     * Runs with true once the first tab is open, and with false when the screen is removed.
     */
    override setTabRedPoint(on: boolean) {
      life.push(`badges ${on}`);
    }
  }
  ViewMgr.it.push(City);
  const city = ViewMgr.it.getTop() as City;
  const skins = [picture.skin];
  const see = (step: () => void) => {
    step();
    skins.push(picture.skin);
  };
  // Covering the screen must reach the open page: `setVisible` of the screen passes the change on
  // to it.
  see(() => ViewMgr.it.push(Tabs));
  see(() => ViewMgr.it.pop());
  // Here the screen stays visible and only `leave` hides the page. Going back to tab 0 reuses that
  // page, so `setBgSkin` must run again.
  see(() => city.changeTab(1));
  see(() => city.changeTab(0));
  // Drops the earlier entries, so that `life[0]` is the first thing `destroy` causes: the badges
  // are disconnected before any page is closed.
  life.length = 0;
  city.destroy();
  expect([skins, life[0]]).toEqual([['street.jpg', '', 'street.jpg', '', 'street.jpg'], 'badges false']);
});

it('builds the tabs of an activity after the server has answered, and logs the activity', () => {
  const logged: unknown[] = [];
  class Ear extends Mediator {
    override listNotificationInterests() {
      return [MGNotifyName.SEND_BE_OPEN_CMD];
    }
    override handleNotification(notification: Notification) {
      const { mediatorName, ext } = notification.getBody<{ mediatorName: string; ext?: object }>();
      logged.push([mediatorName, ext]);
    }
  }
  class Festival extends BaseActivityTabMediator {
    static override readonly NAME = 'Festival';
    /**
     * Makes `onRegister` skip the tabs, so `before` stays empty until `initTabs` is called.
     */
    protected override _isTabsLater = true;
    pages: SubClass[] = [];
    override readonly layout = View;
    override getActivityType() {
      return CmdEnumActivityType.CyclicityActivity;
    }
    override getActivityId() {
      return 'a7';
    }
    override getSubNameList() {
      return this.pages;
    }
  }
  // Registered before the push, or it would miss the entry logged when the screen opens.
  AppFacade.it.registerMediator(new Ear('Ear'));
  ViewMgr.it.push(Festival);
  const festival = ViewMgr.it.getTop() as Festival;
  const before = [...life];
  festival.pages = [Page, Page] as unknown as SubClass[];
  festival.initTabs(1);
  // With one page left, the second `initTabs` closes page 1 and builds page 0. No "left" entry
  // appears, because `removeAllSub` doesn't call `byBeforeTabChanged`.
  festival.pages.pop();
  festival.initTabs(0);
  const activity = { activityType: CmdEnumActivityType.CyclicityActivity, activityId: 'a7' };
  expect([before, life, logged[0]]).toEqual([
    [],
    ['built null', 'shown null', 'closed null', 'built null', 'shown null'],
    ['Festival', activity],
  ]);
});
