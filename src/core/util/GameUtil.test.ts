/*
 * Exercises the helpers for lists, nodes, flying numbers, skeletons and battle power with the
 * engine's real nodes. The clock is held, so animations advance only when `run` moves it and steps
 * the stage. After each test the stage is emptied and the spies are undone. Skeletons and data
 * tables outlive that cleanup, so the tests that use them release or forget them on their own.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  classRegistry,
  clock,
  Handler,
  List,
  loader,
  Node,
  type Skeleton,
  skeletonCache,
  stage,
  Tween,
} from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import { forgetSingles } from '../../framework/single';
import { NotifyName } from '../defs/NotifyName';
import { ShakeSpriteDirection } from '../defs/ShakeSpriteDirection';
import { loadTables } from '../testing/loadTables';
import { GameUtil } from './GameUtil';
import { gameContext } from './gameContext';

/**
 * Stands in for a screen's list cell and records what the list helpers hand over: the row, the
 * extra data and whether the cell looks selected.
 */
class Cell extends Node {
  row: unknown;
  extra: unknown;
  selected = false;

  constructor() {
    super();
    this.size(100, 50);
  }

  setData(row: unknown, extra?: unknown) {
    this.row = row;
    this.extra = extra;
  }

  select(selected: boolean) {
    this.selected = selected;
  }
}

/**
 * Moves the clock before each stage step, so that the step sees the new time. The time is rounded
 * up to whole steps: 7000 ms takes 438 steps of 16 ms, which is 7008 ms.
 */
function run(ms: number, step = 16) {
  for (let passed = 0; passed < ms; passed += step) {
    clock.move(step);
    stage.step();
  }
}

beforeEach(() => {
  clock.hold(1000);
});

afterEach(() => {
  stage.destroyChildren();
  clock.release();
  vi.restoreAllMocks();
});

describe('a list filled with rows', () => {
  let list: List;
  // Gives the list two steps to update its cells before they are read.
  const cells = () => {
    run(32);
    return (list.cells as Cell[]).map(({ row, extra, selected }) => [row, extra, selected]);
  };

  beforeEach(() => {
    list = new List();
    list.size(100, 200);
    stage.addChild(list);
  });

  it('shows one cell for each row, and is hidden if there are no rows', () => {
    GameUtil.setList(list, ['甲', '乙'], Cell);
    expect(cells()).toEqual([
      ['甲', undefined, false],
      ['乙', undefined, false],
    ]);
    GameUtil.setList(list, [], Cell);
    // An empty list of rows only hides the list. Its `array` keeps the earlier rows, so code that
    // reads `array` must not take them for current data.
    expect([list.visible, list.array]).toEqual([false, ['甲', '乙']]);
    // Without a cell class, the list needs a render handler of its own, and a new `List` has none.
    expect(() => GameUtil.setList(new List(), ['甲'])).toThrow('GameUtil.setList，please set renderHandler first');
  });

  it('marks the selected row, and calls the handler only when a row is selected', () => {
    const click = vi.fn();
    GameUtil.setSelectableList(list, ['甲', '乙'], Cell, click);
    list.selectedIndex = 1;
    expect(cells().map(([, , selected]) => selected)).toEqual([false, true]);
    // Filling the list again doesn't call `click`. The last argument now decides which rows look selected.
    GameUtil.setSelectableList(list, ['丙', '丁'], Cell, click, (index: number) => index === 0);
    // The selected index was 1, but the function marks index 0, so the function decides how the
    // rows look.
    expect(cells().map(([, , selected]) => selected)).toEqual([true, false]);
    expect(click.mock.calls).toEqual([[1]]);
  });

  it('is as wide as its cells', () => {
    list.spaceX = 10;
    GameUtil.setListItemMiddle(list, 3);
    // Three cells have two gaps of 10 between them, so the width is 384 + 20 = 404. The 128 is
    // unrelated to the width of `Cell`, which this list never receives.
    expect([list.width, list.centerX]).toEqual([3 * 128 + 20, 0]);
  });
});

describe('shaking a node', () => {
  it.each([
    [ShakeSpriteDirection.ALL, true, true],
    [ShakeSpriteDirection.LeftAndRight, true, false],
    [ShakeSpriteDirection.UpAndDown, false, true],
  ])("in direction %s ends at the node's original position", (direction, movesX, movesY) => {
    // A fixed random value makes the shaking the same in each run.
    vi.spyOn(Math, 'random').mockReturnValue(0.6);
    const node = stage.addChild(new Node().pos(10, 20));
    GameUtil.shakeSpriteOnce(node, 1, direction);
    // Stops while the node is still shaking. The 600 ms further down are enough for the shaking to
    // end and for `shakeTL` to be removed from the node.
    run(160);
    expect([node.x !== 10, node.y !== 20]).toEqual([movesX, movesY]);
    run(600);
    expect([node.x, node.y, 'shakeTL' in node]).toEqual([10, 20, false]);
  });

  it("continues until `clearShake` is called, and doesn't stop other animations", () => {
    const node = stage.addChild(new Node().pos(10, 20));
    // Ends after 7100 ms, between the two calls of `run`: the first reaches 7008 ms, the second
    // 7168 ms. If `clearShake` stopped all animations of the node, `alpha` would stay above 0.
    Tween.to(node, { alpha: 0 }, 7100);
    GameUtil.shakeSpriteLoop(node);
    run(7000);
    expect('shakeTL' in node).toBe(true);
    GameUtil.clearShake(node);
    run(160);
    // `clearShake` stops only the shaking, so the animation of `alpha` has gone on to its end.
    expect([node.x, node.y, 'shakeTL' in node, node.alpha]).toEqual([10, 20, false, 0]);
  });
});

describe('nodes', () => {
  it('are scaled to fit into their parent, and centred', () => {
    const parent = new Node().size(200, 100);
    const node = new Node().size(50, 50);
    GameUtil.addToMiddle(node, parent, { x: 0, y: 20 });
    // The margin leaves 200 × 80. The scale is the smaller of 200 / 50 = 4 and 80 / 50 = 1.6, so
    // the node becomes 80 × 80. That gives x = (200 − 80) / 2 = 60 and y = 0.
    expect([node.parent, node.scaleX, node.x, node.y]).toEqual([parent, 1.6, 60, 0]);
  });

  it('convert their points to coordinates of the layer that contains the main screens', () => {
    // On wide screens, bars beside the game move everything to the right, as `page` does here. The result must not
    // contain this offset.
    const page = stage.addChild(new Node().pos(300, 0));
    const layer = page.addChild(new Node().pos(30, 40));
    const node = layer.addChild(new Node().pos(100, 200));
    vi.spyOn(gameContext, 'mainUILayer').mockReturnValue(layer);
    // The result is 100 + 5 and 200 + 6. The layer's own position (30, 40) is missing from it too,
    // because the point is relative to the layer.
    expect(GameUtil.localToGlobal(node, 5, 6)).toEqual({ x: 105, y: 206 });
  });

  it('show only a slice if they have a circle mask', () => {
    const node = stage.addChild(new Node());
    // The node has no size yet, like a picture that is still loading.
    GameUtil.setCircleMask(node, 1, -90);
    // The mask already exists by now, so the calls below must move it to the new centre (50, 50)
    // and draw it with the new radius of 50.
    node.size(100, 100);
    const shown = (progress: number) => {
      GameUtil.setCircleMask(node, progress, -90);
      const mask = node.mask as Node;
      // `containsPoint` is asked in the mask's own coordinates. These differ from the node's,
      // because the mask sits at the node's centre and is rotated.
      const holds = (x: number, y: number) => mask.containsPoint(mask.toLocal({ x, y }, node));
      // Checks a point in the right half of the node, and a point in its left half.
      return [node.visible, node.visible && holds(70, 20), node.visible && holds(30, 20)];
    };
    // A progress of 0.25 draws 90 degrees. With the rotation of −90, the slice starts at the top
    // and covers the upper right quarter, so it holds (70, 20) but not (30, 20).
    expect([0, 0.25, 1].map(shown)).toEqual([
      [false, false, false],
      [true, true, false],
      [true, true, true],
    ]);
  });

  it('show stars in a new colour when a row of stars is full', () => {
    const bar = { visible: false, skin: '', value: '' };
    // The tier is 7 / 5 rounded up, so 2, and 7 % 5 = 2 stars remain. Without `always`, the value
    // has no zeros for unlit stars.
    GameUtil.setCommonStarPro(bar, 7, 5);
    expect(bar).toEqual({ visible: true, skin: 'ui/common/com_icon_star_2.png', value: '11' });
    // With `always`, even 0 stars show a bar: the tier is at least 1, and the value is filled up
    // with zeros to 5 digits.
    GameUtil.setCommonStarPro(bar, 0, 5, true);
    expect(bar).toEqual({ visible: true, skin: 'ui/common/com_icon_star_1.png', value: '00000' });
  });
});

describe('changes in item amounts', () => {
  const flown: unknown[][] = [];

  // Replaces the flying number under its registered class name. It notes the arguments and
  // completes at once, so the test needs no animation time.
  class FlyItem {
    complete: ((id: number) => void) | null = null;
    fly(id: number, ...rest: unknown[]) {
      flown.push([id, ...rest]);
      this.complete?.(id);
    }
  }

  it('are shown as numbers that fly one after another to the positions that a screen returns for the items', () => {
    classRegistry.add('ItemCountChangedFlyItem', FlyItem);
    const heard: unknown[] = [];
    const owner = {};
    const target = { x: 5, y: 6 };
    // Returns no position for item 3, as a screen does for an item that it doesn't show.
    const find = Handler.build(null, (id: number) => (id === 3 ? null : target));
    const complete = vi.fn();
    // Links the two halves of the effect: the helper called below announces the changes as an
    // event, and this listener passes them on to be shown.
    EventCenter.ED.on(NotifyName.ITEM_COUNT_CHANGED, owner, (changes: { itemId: number; value: number }[]) => {
      heard.push(changes);
      GameUtil.showBatchItemCountFlyEffect(changes, find, false, complete);
    });
    GameUtil.showItemCountFlyEffectByItemVO(
      [1, 2, 3, 4].map((id) => ({ itemRefId: id, count: BigInt(id === 2 ? -1 : id) })),
    );
    // Runs before the checks, so the listener is gone even if one of them fails.
    EventCenter.ED.offAllCaller(owner);
    expect(heard).toHaveLength(1);
    // Item 2 has a position but a negative count, and item 3 has no position, so neither flies.
    // Skipped items don't use up a step: item 4 gets 1000, right after the 500 of item 1. The
    // bigint counts arrive as plain numbers.
    expect(flown).toEqual([
      [1, 1, target, 500, false],
      [4, 4, target, 1000, false],
    ]);
    // Both numbers finish, but the caller hears of it only once, with the id of the first.
    expect(complete.mock.calls).toEqual([[1]]);
  });
});

it('loads a skeleton file once, creates a skeleton for each caller, and reports a file that fails to load', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const asked = vi.spyOn(loader, 'fetchFile').mockImplementation(async (url) => {
    if (url !== 'a.sk') throw new Error('404');
    return { armature: [{ animation: [{ name: 'idle', duration: 10 }] }] };
  });
  const figures: Skeleton[] = [];
  const ready = (skeleton: Skeleton) => figures.push(skeleton);
  const failed = vi.fn();
  // This call and the next both start before the file has arrived, so they have to share one
  // request.
  GameUtil.getSkeletonByPath('a.sk', ready);
  GameUtil.loadSkFile('a.sk', ready);
  GameUtil.getSkeletonByPath('none.sk', ready, true, failed);
  await vi.waitFor(() => expect(failed).toHaveBeenCalledOnce());
  // The file has loaded already, so this caller gets its skeleton immediately.
  GameUtil.getSkeletonByPath('a.sk', ready);
  // `getSkeletonByPath` starts the animation here, while `loadSkFile` hands over a skeleton that
  // isn't playing.
  expect(figures.map(({ playing }) => playing)).toEqual(['idle', '', 'idle']);
  expect(new Set(figures).size).toBe(3);
  expect(asked.mock.calls.filter(([url]) => url === 'a.sk')).toHaveLength(1);
  for (const figure of figures) figure.destroy();
  // The cache isn't part of the stage, so `afterEach` wouldn't empty it.
  skeletonCache.release(true);
});

it('reads constants from the data tables, and calculates battle power with them', async () => {
  forgetSingles();
  await loadTables();
  const none = { ntDamageAdd: 0, ntDamageDel: 0, blDamageAdd: 0, blDamageDel: 0, dyDamageAdd: 0, dyDamageDel: 0 };
  const power = GameUtil.getPower(
    { min: 1000, max: 3000 },
    { min: 4000, max: 6000 },
    { crit: 1500, def: 500 },
    { ...none, damageAdd: 0.1, damageDel: 0, dyDamageAdd: 0.3 },
  );
  // The middles 2000 and 5000 give a base of 2000 × 5000 / 1000 = 10,000. The damage factor is 1 +
  // 0.1 + 0.3 / 3 = 1.2. The critical factor must be 1.2 as well, so the two constants from the
  // tables have to multiply to 10,000: 1 + 2000 / 10,000. Other values in the tables change this
  // result.
  expect(power).toBe(14_400);
  expect(GameUtil.getConstantRefNumbers('auditServerForbidFuncForIos')).toEqual([801, 1306]);
  // A missing key gives NaN and not 0, so a calculation that uses it becomes NaN too.
  expect(GameUtil.getConstantRefNumber('no such key')).toBeNaN();
});
