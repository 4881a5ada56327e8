/** Tests of `ViewMgr`: how screens open, cover each other and close. The tests control the clock. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { NotifyName } from '../../../core/defs/NotifyName';
import { clock, Dialog, Image, Node, NodeEvent, nodeAt, stage } from '../../../engine';
import { collectGarbage } from '../../../engine/testing/collectGarbage';
import { pass } from '../../../engine/testing/pass';
import { tap } from '../../../engine/testing/pointer';
import { AppFacade } from '../../../framework/AppFacade';
import { EventCenter } from '../../../framework/EventCenter';
import { drawsAt, onAny } from '../../../framework/Mediator';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { forgetSingles } from '../../../framework/single';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { LwLog } from '../../../runtime/log/loggers';
import { GuideUIMgr } from '../../guide/GuideUIMgr';
import { BaseMediator } from './BaseMediator';
import { closeWithDialogs } from './closeWithActivity';
import { ELayerType } from './ELayerType';
import { LayerMgr } from './LayerMgr';
import type { ScreenFor } from './screenArgs';
import { screenSettings } from './screenSettings';
import { type ScreenClass, ViewMgr } from './ViewMgr';

/**
 * What a test can vary about a screen. Without options, `screen` makes a full screen in the UI
 * layer.
 */
interface Kind {
  onReopen?: (screen: BaseMediator) => void;
  dialog?: boolean;
  effect?: boolean;
  closeOnSide?: boolean;
  layer?: ELayerType;
  onInitUI?: (screen: BaseMediator) => void;
}

/**
 * Log of what screens do: "+A" when A is built, "again A" with its arguments when it is reopened,
 * "-A" when it finally closes. The array is also the caller under which tests register event
 * listeners, so that `afterEach` can remove them together.
 */
const life: string[] = [];

/**
 * Returns a new class at each call, so a test that opens the same screen twice must keep the class
 * in a variable. These classes have an `onReopen`, and thus take new arguments without being built
 * again.
 */
function screen(
  name: string,
  { dialog = false, effect = true, closeOnSide = true, layer = ELayerType.UI, onInitUI, onReopen }: Kind = {},
) {
  return class extends BaseMediator {
    static override readonly NAME = name;
    override readonly layout = Node;
    override init() {
      super.init();
      if (dialog) this.toDialog(effect, closeOnSide);
      // The view is smaller than the stage, which leaves room to tap the mask beside a dialog.
      this.view.size(300, 300);
    }
    override onInitUI() {
      life.push(`+${name}`);
      // The callback runs while the screen is still being opened, so a test can close the screen
      // or throw an error in the middle of `push`.
      onInitUI?.(this);
    }
    override onReopen() {
      life.push(`again ${name} ${this.getArgs()}`);
      onReopen?.(this);
    }
    override finalClose() {
      life.push(`-${name}`);
    }
    override getLayerType() {
      return layer;
    }
  } as ScreenClass;
}

/** Lets the tests use names of screens that exist only here. */
const own = (name: string) => name as ScreenFor<unknown>;
const views = () => ViewMgr.it;
/**
 * Searches the whole container each time, because the mask moves between layers.
 */
const mask = () => LayerMgr.it.container.findByName('mask') as Node;
/**
 * Names of the visible screens from bottom to top. Screens that are open but covered are left out.
 */
const shown = () =>
  views()
    .getNameList()
    .split(',')
    .filter((name) => views().getMediator(name)?.isVisible());

beforeEach(() => {
  clock.hold();
  forgetSingles();
  // Empties the array in place, because the listeners and the screen classes refer to this very
  // array.
  life.length = 0;
  LayerMgr.it.init();
  ViewMgr.it.init();
});
afterEach(() => {
  EventCenter.ED.offAllCaller(life);
  // The stage outlives the layers, so the resize listener must be removed by hand. This has to
  // happen before `forgetSingles` runs for the next test, since `LayerMgr.it` would then be
  // another object.
  stage.hooks.offAllCaller(LayerMgr.it);
  stage.destroyChildren();
  clock.release();
});

describe('opening', () => {
  it('brings an open screen to the top with new arguments, without building it again', () => {
    const opened = vi.fn();
    EventCenter.ED.on(NotifyName.OpenView, life, opened);
    const [a, b] = [screen('A'), screen('B')];
    views().push(a, 1);
    views().push(b);
    expect(shown()).toEqual(['B']);
    views().push(a, 2);
    // The event counts three openings although only two screens were built: bringing A back to the
    // top is announced too.
    expect([life, shown(), views().getNameList(), opened.mock.calls.length]).toEqual([
      ['+A', '+B', 'again A 2'],
      ['A'],
      'B,A',
      3,
    ]);
  });

  it('opens registered screens by name, and no others', () => {
    views().register([screen('Known')]);
    expect([views().pushByName(own('Known')), views().pushByName(own('Later')), views().getNameList()]).toEqual([
      true,
      false,
      'Known',
    ]);
  });

  it.each([
    ['closes itself', (self: BaseMediator) => self.destroy()],
    ['finds that its time is over', closeWithDialogs],
  ])('closes a screen that %s while it is being built', (_, onInitUI) => {
    views().push(screen('Main'));
    views().push(screen('Brief', { dialog: true, onInitUI }));
    // No time passes before this check, so the screen must be gone and the mask hidden as soon as
    // `push` returns.
    expect([life, views().getNameList(), mask().visible]).toEqual([['+Main', '+Brief', '-Brief'], 'Main', false]);
  });

  it.each([
    ['with an animation', true],
    ['without an animation', false],
  ])('removes a dialog %s if it closes itself when it is opened again', (_, effect) => {
    const brief = screen('Brief', { dialog: true, effect, onReopen: (self) => self.destroy() });
    views().push(screen('Main'));
    views().push(brief);
    // Lets the opening animation end, so that the second `push` meets a dialog that is fully open.
    pass(200);
    views().push(brief);
    pass(400);
    expect([views().getNameList(), views().getMediator('Brief'), mask().visible]).toEqual(['Main', null, false]);
  });

  it('can open a screen again after it has failed to open', () => {
    let broken = true;
    const fragile = screen('Fragile', {
      onInitUI: () => {
        if (broken) throw new Error('no data');
      },
    });
    // The error reaches the caller of `push`. The failed screen mustn't stay registered as open,
    // or the second `push` would merely reopen it.
    expect(() => views().push(fragile)).toThrow('no data');
    broken = false;
    views().push(fragile);
    expect(views().getNameList()).toBe('Fragile');
  });
});

class Plain extends BaseMediator {
  /**
   * The type is widened to `string` so that subclasses can have names of their own. With the
   * literal type, TypeScript would reject their `NAME`.
   */
  static override readonly NAME: string = 'Plain';
  override readonly layout = Node;
  override onInitUI() {
    life.push(`shows ${this.getArgs()?.[0]}`);
  }
}

it.each([
  ['is built again for other arguments', [2], ['shows 1', 'shows 2']],
  ['stays open for equal arguments', [1, { from: 'Main' }], ['shows 1']],
  ['stays open if there are no arguments', undefined, ['shows 1']],
  ['stays open if only the previous screen differs', [1, { from: 'Plain' }], ['shows 1']],
])('when it is opened again, a screen without `onReopen` %s', (_, args, expected) => {
  views().register([screen('Main'), Plain]);
  views().push(Plain, [1, { from: 'Main' }]);
  views().push(screen('Above', { dialog: true }));
  // Drops "+Above" and keeps "shows 1", so a further entry appears only if Plain is built again.
  life.length = 1;
  views().push(Plain, args);
  expect([life, views().getNameList()]).toEqual([expected, 'Above,Plain']);
});

it('plays the music of the highest screen that has any, in whatever order screens close', () => {
  const heard: (number | null)[] = [];
  vi.spyOn(MusicManager.ins(), 'playMusicById').mockImplementation((id) => void heard.push(id));
  vi.spyOn(MusicManager.ins(), 'stopMusic').mockImplementation(() => void heard.push(null));
  const plays = (id: number | null) => (self: BaseMediator) => self.setMusic(id);
  // The last screen asks for silence with null. That differs from "Silent" below, which never
  // calls `setMusic` and so lets the music of a lower screen go on.
  const [city, arena, fight, verdict] = [1, 2, 3, null].map((id) => screen(`Plays ${id}`, { onInitUI: plays(id) }));
  const close = (one: ScreenClass) => views().popMediator(views().getMediator(one.NAME), false);
  for (const one of [city, arena, screen('Silent'), fight, verdict]) views().push(one);
  // The empty first step reads the state after opening. Closing arena changes nothing, as verdict
  // still demands silence. Closing verdict brings back 3. Closing fight leaves only Silent above
  // city, so 1 plays, and it goes on when Silent is popped.
  const steps = [() => {}, ...[arena, verdict, fight].map((one) => () => close(one)), () => views().pop()];
  const playing = steps.map((step) => {
    step();
    // If a step starts or stops nothing, the last command still holds.
    return heard.at(-1);
  });
  expect(playing).toEqual([null, null, 3, 1, 1]);
});

it("plays music that doesn't repeat only once, even if screens above open and close", () => {
  const plays = vi.spyOn(MusicManager.ins(), 'playMusicById').mockReturnValue();
  views().push(screen('Scene', { onInitUI: (self) => self.setMusic(1, false) }));
  views().push(screen('Above', { dialog: true }));
  views().pop();
  pass(400);
  expect(plays).toHaveBeenCalledTimes(1);
});

it('shows further news only after the player has closed the earlier news', () => {
  class News extends Plain {
    static override readonly NAME = 'News';
    override readonly linesUp = true;
  }
  views().register([News]);
  views().push(News, ['first']);
  views().push(screen('Page beyond'));
  // The same news twice is deliberate: equal arguments must wait in line too and not be merged.
  // Opening News again also brings it above the page that covered it.
  for (const news of ['second', 'second']) views().push(News, [news]);
  expect(views().getTop()?.getMediatorName()).toBe('News');
  // Copies the log, since the array itself goes on growing.
  const heard = [[...life]];
  for (let count = 0; count < 2; count++) {
    views().popByName(News.NAME);
    pass(400);
    heard.push([...life]);
  }
  expect(heard.map((news) => news.filter((line) => line.startsWith('shows')).length)).toEqual([1, 2, 3]);
});

it('delays new arguments if the old screen opens the same screen again while it closes', () => {
  class Notice extends Plain {
    static override readonly NAME = 'Notice';
    override finalClose() {
      // The length is 1 only while "first" is the sole entry, so the screen reopens itself once
      // and not at each closing.
      if (life.length === 1) views().push(Notice, ['next']);
    }
  }
  views().register([Notice]);
  // Other arguments force Notice to be built again, which closes the old one. Its `finalClose`
  // opens "next" in the middle of this, so "urgent" has to wait until "next" is closed.
  for (const news of ['first', 'urgent']) views().push(Notice, [news]);
  const before = [...life];
  views().pop();
  pass(400);
  expect([before, life]).toEqual([
    ['shows first', 'shows next'],
    ['shows first', 'shows next', 'shows urgent'],
  ]);
});

it('draws a screen again when all screens above it have closed', () => {
  class Purse extends Plain {
    static override readonly NAME = 'Purse';
    /**
     * Only the reaction made with `drawsAt` may run when the screen is uncovered. "ends" must stay
     * out of the log, because uncovering isn't the event it waits for.
     */
    protected override readonly reactions = {
      ...drawsAt([own('Earned')], () => life.push('draws')),
      ...onAny([own('Over')], () => life.push('ends')),
    };
  }
  views().push(Purse);
  views().push(screen('Above', { dialog: true }));
  views().push(screen('Above all', { dialog: true }));
  pass(400);
  life.length = 0;
  // After the first round "Above" still covers the purse, so nothing is drawn. The second round
  // uncovers it, and it is drawn once although no notification was sent.
  for (let count = 0; count < 2; count++) {
    views().pop();
    pass(400);
  }
  expect(life).toEqual(['-Above all', '-Above', 'draws']);
});

describe('closing', () => {
  it('hides a battle before it closes, but shows no screens that another full screen covers', () => {
    for (const name of ['City', 'Battle']) views().push(screen(name));
    views().push(screen('Result', { dialog: true }));
    views().push(screen('Link'));
    // Link covers the battle at this point, so the call mustn't make anything below Link visible.
    views().uncover('Battle');
    const covered = shown();
    views().pop();
    pass(400);
    views().uncover('Battle');
    // Once Link is gone, the same call hides Battle and shows City beneath it, while the result
    // dialog stays in view.
    expect([covered, shown()]).toEqual([['Link'], ['City', 'Result']]);
  });

  it('shows the covered screens again when a full screen closes, down to the next full screen', () => {
    views().push(screen('Main'));
    views().push(screen('A'));
    views().push(screen('B', { dialog: true }));
    views().push(screen('C', { dialog: true }));
    const d = screen('D');
    views().push(d);
    const covered = shown();
    views().popByName('D');
    // A covers Main, so the search for screens to show stops at A, and Main stays hidden.
    expect([covered, shown()]).toEqual([['D'], ['A', 'B', 'C']]);
  });

  it('keeps a dialog that is opened again while it closes', () => {
    const a = screen('A', { dialog: true });
    views().push(a);
    pass(200);
    views().popByName('A');
    // Short enough that the closing animation is still running when the screen is opened again.
    pass(48);
    views().push(a, 'new');
    pass(400);
    expect([life, views().getNameList(), mask().visible]).toEqual([['+A', 'again A new'], 'A', true]);
    // The reopened dialog must also react to taps beside it again, and not remain in its closing
    // state.
    tap(mask(), 5, 5);
    pass(400);
    expect(views().getNameList()).toBe('');
  });

  it('builds a closing screen again if it has no `onReopen` for the new arguments', () => {
    // Doesn't use `screen`, because classes from there have an `onReopen`. Without one, the
    // closing screen must finish first: "-Plain" comes before "shows 2".
    const plain = class extends BaseMediator {
      static override readonly NAME = 'Plain';
      override readonly layout = Dialog;
      override onInitUI() {
        life.push(`shows ${this.getArgs()}`);
      }
      override finalClose() {
        life.push('-Plain');
      }
    };
    views().push(plain, 1);
    pass(200);
    views().pop();
    pass(48);
    views().push(plain, 2);
    pass(400);
    expect([life, views().getNameList()]).toEqual([['shows 1', '-Plain', 'shows 2'], 'Plain']);
    views().pop();
    views().popAll();
    // `popAll` doesn't wait for the end of the closing animation.
    expect(life.at(-1)).toBe('-Plain');
  });

  it.each([
    ['beside a dialog closes it', true, 400, ''],
    ['beside a dialog that must be answered does nothing', false, 400, 'A'],
    ['that belongs to the double tap that opened a dialog does not close it', true, 100, 'A'],
  ])('a tap %s', (_, closeOnSide, after, left) => {
    views().push(screen('A', { dialog: true, closeOnSide }));
    // A tap 100 ms after opening is still taken as part of the double tap, while one after 400 ms
    // counts as meant for the mask.
    pass(after);
    tap(mask(), 5, 5);
    pass(400);
    expect(views().getNameList()).toBe(left);
  });

  it('sends no notifications to screens while all of them close, not even to one that was closing already', () => {
    const heard = vi.fn();
    const listener = class extends (screen('Going', { dialog: true }) as any) {
      static NAME = 'Going';
      listNotificationInterests = () => ['News'];
      handleNotification = heard;
    } as unknown as ScreenClass;
    const teller = class extends (screen('Teller') as any) {
      static NAME = 'Teller';
      /**
       * Sends the notification from within `popAll`, when some screens are closed and others may
       * still be listening.
       */
      finalClose = () => AppFacade.it.sendNotification('News');
    } as unknown as ScreenClass;
    views().push(teller);
    views().push(listener);
    pass(200);
    // Starts the closing animation of "Going". No time passes before `popAll`, so the screen still
    // exists when "Teller" sends its news.
    views().pop();
    views().popAll();
    expect(heard).not.toHaveBeenCalled();
  });

  it('leaves no screen open, even if a closing screen opens another one and throws an error', () => {
    const late = screen('Late', { dialog: true });
    const last = class extends (screen('Last') as any) {
      static NAME = 'Last';
      finalClose() {
        // The new dialog opens while `popAll` is at work, so closing only the screens that were
        // open at the start wouldn't be enough. `popAll` also has to survive the error that
        // follows, as nothing here catches it.
        ViewMgr.it.push(late);
        throw new Error('and throws');
      }
    } as unknown as ScreenClass;
    views().push(screen('Main'));
    views().push(last);
    views().popAll();
    expect([views().getMediatorCount(), views().getMediator('Late'), mask().visible]).toEqual([0, null, false]);
  });

  it('removes a screen from the stage even if an error occurs while it closes', () => {
    vi.spyOn(LwLog, 'error').mockReturnValue();
    const broken = class extends (screen('Broken', { dialog: true }) as any) {
      static NAME = 'Broken';
      onClose() {
        throw new Error('no data');
      }
    } as unknown as ScreenClass;
    views().push(broken);
    // Keeps the view, because the manager no longer gives access to it once the screen is closed.
    const { view } = views().getTop()!;
    pass(200);
    views().pop();
    pass(400);
    expect([view.destroyed, views().getMediator('Broken'), mask().visible]).toEqual([true, null, false]);
  });

  it('announces that a screen has closed only after its closing animation', () => {
    const gone = vi.fn();
    EventCenter.ED.on(MGNotifyName.EVENT_MEDIATOR_CLOSE, life, gone);
    views().push(screen('A', { dialog: true }));
    pass(200);
    views().popByName('A');
    const before = gone.mock.calls.length;
    pass(300);
    // There is no call during the animation, and exactly one after it, with the name of the screen
    // as its only argument.
    expect([before, gone.mock.calls]).toEqual([0, [['A']]]);
  });
});

describe('the mask', () => {
  it('is directly behind the top dialog, in the same layer', () => {
    // Returns the name of the mask's layer and the node that follows the mask among the layer's
    // children. Later children are drawn on top, so that node must be the dialog's view.
    const under = () => [mask().parent?.name, mask().parent?.children[mask().parent!.children.indexOf(mask()) + 1]];
    views().push(screen('A', { dialog: true }));
    views().push(screen('B', { dialog: true, layer: ELayerType.Top }));
    const overB = under();
    pass(200);
    views().popByName('B');
    pass(400);
    expect([overB[0], under()]).toEqual(['Top', ['UI', views().getMediator('A')?.view]]);
  });

  it.each([
    ['with animations', true],
    ['without animations', false],
  ])('stays dark between two dialogs %s, and disappears after the last one', (_, effect) => {
    const [first, second] = [screen('First', { dialog: true, effect }), screen('Second', { dialog: true, effect })];
    const seen: number[] = [];
    const watch = (ms: number) => {
      for (let frame = 0; frame < ms / 16; frame++) {
        pass(16);
        // An invisible mask counts as 0, so a single bright frame between the dialogs would pull
        // the minimum below 1.
        seen.push(mask().visible ? mask().alpha : 0);
      }
    };
    views().push(screen('Main'));
    views().push(first);
    pass(200);
    // Opens the second dialog at the moment when the first is reported closed, which is when the
    // mask might begin to fade.
    EventCenter.ED.once(MGNotifyName.EVENT_MEDIATOR_CLOSE, life, () => views().push(second));
    views().pop();
    watch(400);
    expect([views().getNameList(), Math.min(...seen)]).toEqual(['Main,Second', 1]);
    views().pop();
    // The mask fades for 150 ms. Without a closing animation, 50 ms is in the middle of that. With
    // one, the mask must still be visible after 200 ms, so its fade can't have begun at `pop`.
    pass(effect ? 200 : 50);
    // While the mask fades out, the player can already tap the page behind it.
    expect([mask().visible, nodeAt({ x: 5, y: 5 }) === mask()]).toEqual([true, false]);
    pass(400);
    expect(mask().visible).toBe(false);
  });
});

it('opens waiting screens one by one, each time the player is back in the main city', () => {
  const [first, second] = [screen('First', { dialog: true }), screen('Second', { dialog: true })];
  views().push(screen('MainCityView'));
  const other = screen('Other');
  views().push(other);
  views().register([first, second]);
  // "Unknown" isn't registered. It must be skipped without blocking "Second", which waits behind
  // it.
  views().updateBackMainCityOpen({ view: own('First') }, { view: own('Unknown') }, { view: own('Second') });
  views().popByName('Other');
  const back = views().getNameList();
  pass(200);
  views().popByName('First');
  pass(400);
  expect([back, views().getNameList()]).toEqual(['MainCityView,First', 'MainCityView,Second']);
});

it('opens a screen twice if it is queued with two different arguments', () => {
  views().register([screen('News', { dialog: true })]);
  views().push(screen('MainCityView'));
  // The player is already in the city, so the first entry opens at once and the second waits until
  // News closes.
  for (const args of ['first', 'second']) views().updateBackMainCityOpen({ view: own('News'), args });
  const before = life.at(-1);
  pass(200);
  views().popByName('News');
  // No time passes after `popByName`, so News is still closing and gets the second arguments
  // through `onReopen` instead of being built again.
  expect([before, life.at(-1)]).toEqual(['+News', 'again News second']);
});

it('enlarges the background with the window, for example when a browser hides its address bar', () => {
  views().push(
    screen('Main', {
      onInitUI: ({ view }) => {
        const imgBg = view.addChild(new Image()).size(100, 100);
        Object.assign(view, { imgBg });
      },
    }),
  );
  const { imgBg } = views().getTop()!.view as Node & { imgBg: Image };
  const heights = [700, 800].map((height) => {
    ScreenAdapter.init(375, height);
    // The event makes `LayerMgr` fit its container to the new window and then call
    // `ViewMgr.fitScreens`.
    stage.hooks.event('resize');
    return imgBg.displayHeight;
  });
  // Comes before the check, so that a failure doesn't leave the changed window size to the next
  // test.
  ScreenAdapter.init();
  // At this width, one window pixel is two layout pixels: 700 gives 1400 and 800 gives 1600.
  expect(heights).toEqual([1400, 1600]);
});

it('cuts off full screens at their sides in wide windows, but not dialogs and screens with `fillsScreen`', () => {
  const tapped: string[] = [];
  const reachingOut = (name: string, dialog = false, fillsScreen = false) =>
    screen(name, {
      dialog,
      onInitUI: (self) => {
        Object.assign(self, { fillsScreen });
        // The part is 1000 wide in a view of only 300, so a tap at 600 reaches it unless the
        // screen is cut off.
        const part = self.view.addChild(new Node().size(1000, 100));
        part.on(NodeEvent.Tap, part, () => tapped.push(name));
      },
    });
  const tapAt = (x: number) => {
    // Gives a dialog time to finish opening, and keeps successive taps apart.
    pass(500);
    tap(views().getTop()!.view, x, 50);
  };
  const [inside, beside] = [500, 600];
  views().push(reachingOut('Page'));
  ScreenAdapter.init(360, 640);
  stage.hooks.event('resize');
  // This `mask` is the view's own property that cuts it off, not the dark mask behind dialogs. A
  // narrow window has no sides to cut off, so it isn't set.
  expect(views().getTop()!.view.mask).toBeUndefined();
  ScreenAdapter.init(1024, 768);
  stage.hooks.event('resize');
  for (const x of [inside, beside]) tapAt(x);
  views().push(reachingOut('Dialog', true));
  tapAt(beside);
  views().push(reachingOut('Cover', false, true));
  tapAt(beside);
  ScreenAdapter.init();
  stage.hooks.event('resize');
  // "Page" appears once: the tap at 500 arrived, but the one at 600 was cut off. The dialog and
  // the screen with `fillsScreen` both receive theirs at 600.
  expect(tapped).toEqual(['Page', 'Dialog', 'Cover']);
});

it.each([
  ['without a notch, controls stay in their place', 0, [50, undefined, undefined]],
  ['controls move below the notch, and back when the notch is gone', 40, [40, 40, 0]],
])('%s', (_, topHeight, place) => {
  const bar = new Node().size(10, 10).pos(0, 50);
  screenSettings.topHeight = topHeight;
  views().push(
    screen('Main', {
      onInitUI: (self) => {
        self.view.addChild(bar);
        // The list may contain null, which has to be skipped.
        self.fitItemsTopHeight = [bar, null];
      },
    }),
  );
  // Copies both values before the notch disappears, while `bar.top` is read again after the
  // resize. With a notch of 40 that gives 40, 40 and then 0; without one, `top` is never set.
  const { y, top } = bar;
  screenSettings.topHeight = 0;
  stage.hooks.event('resize');
  expect([y, top, bar.top]).toEqual(place);
});

it('keeps no closed screen in memory if the guide has pointed to one of its controls', async () => {
  // The screen is opened inside a function, and only a weak reference leaves it. A variable in the
  // test itself could keep the screen in memory.
  const open = () => {
    const onInitUI = (self: BaseMediator) => self.setGuideUI(1, () => self.view);
    views().push(screen('Guided', { onInitUI }));
    return new WeakRef(views().getTop()!);
  };
  const closed = open();
  views().popAll();
  pass(1000);
  // Opens another screen, so that anything that remembers just the latest screen lets go of the
  // closed one.
  views().push(screen('Next'));
  await collectGarbage();
  // The guide still has a function for control 1, but it now returns null and no longer holds on
  // to the closed screen's view.
  expect([(GuideUIMgr.it.get(1) as () => unknown)(), closed.deref()]).toEqual([null, undefined]);
});
