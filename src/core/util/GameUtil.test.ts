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

describe('a bound list', () => {
  let list: List;
  const cells = () => {
    run(32);
    return (list.cells as Cell[]).map(({ row, extra, selected }) => [row, extra, selected]);
  };

  beforeEach(() => {
    list = new List();
    list.size(100, 200);
    stage.addChild(list);
  });

  it('gives each cell its row, and hides without rows', () => {
    GameUtil.setList(list, ['甲', '乙'], Cell);
    expect(cells()).toEqual([
      ['甲', undefined, false],
      ['乙', undefined, false],
    ]);
    GameUtil.setList(list, [], Cell);
    expect([list.visible, list.array]).toEqual([false, ['甲', '乙']]);
    expect(() => GameUtil.setList(new List(), ['甲'])).toThrow('GameUtil.setList，please set renderHandler first');
  });

  it('shows the chosen row, and tells only of choices', () => {
    const click = vi.fn();
    GameUtil.setSelectableList(list, ['甲', '乙'], Cell, click);
    list.selectedIndex = 1;
    expect(cells().map(([, , selected]) => selected)).toEqual([false, true]);
    // Binding anew takes the choice back without telling.
    GameUtil.setSelectableList(list, ['丙', '丁'], Cell, click, (index: number) => index === 0);
    expect(cells().map(([, , selected]) => selected)).toEqual([true, false]);
    expect(click.mock.calls).toEqual([[1]]);
  });

  it('takes the width of its cells', () => {
    list.spaceX = 10;
    GameUtil.setListItemMiddle(list, 3);
    expect([list.width, list.centerX]).toEqual([3 * 128 + 20, 0]);
  });
});

describe('a shake', () => {
  it.each([
    [ShakeSpriteDirection.ALL, true, true],
    [ShakeSpriteDirection.LeftAndRight, true, false],
    [ShakeSpriteDirection.UpAndDown, false, true],
  ])('of direction %s dies down where it began', (direction, movesX, movesY) => {
    vi.spyOn(Math, 'random').mockReturnValue(0.6);
    const node = stage.addChild(new Node().pos(10, 20));
    GameUtil.shakeSpriteOnce(node, 1, direction);
    run(160);
    expect([node.x !== 10, node.y !== 20]).toEqual([movesX, movesY]);
    run(600);
    expect([node.x, node.y, 'shakeTL' in node]).toEqual([10, 20, false]);
  });

  it('goes on until it is cleared, and leaves nothing running', () => {
    const node = stage.addChild(new Node().pos(10, 20));
    Tween.to(node, { alpha: 0 }, 7100);
    GameUtil.shakeSpriteLoop(node);
    run(7000);
    expect('shakeTL' in node).toBe(true);
    GameUtil.clearShake(node);
    run(160);
    // Other tweens of the node went on.
    expect([node.x, node.y, 'shakeTL' in node, node.alpha]).toEqual([10, 20, false, 0]);
  });
});

describe('a node', () => {
  it('fits into another, centred', () => {
    const parent = new Node().size(200, 100);
    const node = new Node().size(50, 50);
    GameUtil.addToMiddle(node, parent, { x: 0, y: 20 });
    expect([node.parent, node.scaleX, node.x, node.y]).toEqual([parent, 1.6, 60, 0]);
  });

  it('has its place on the layer that the main screens share', () => {
    // Wide screens have bars beside the page that holds the layers.
    const page = stage.addChild(new Node().pos(300, 0));
    const layer = page.addChild(new Node().pos(30, 40));
    const node = layer.addChild(new Node().pos(100, 200));
    vi.spyOn(gameContext, 'mainUILayer').mockReturnValue(layer);
    expect(GameUtil.localToGlobal(node, 5, 6)).toEqual({ x: 105, y: 206 });
  });

  it('shows only the slice that its mask leaves', () => {
    const node = stage.addChild(new Node());
    // Its picture comes later.
    GameUtil.setCircleMask(node, 1, -90);
    node.size(100, 100);
    const shown = (progress: number) => {
      GameUtil.setCircleMask(node, progress, -90);
      const mask = node.mask as Node;
      const holds = (x: number, y: number) => mask.containsPoint(mask.toLocal({ x, y }, node));
      // Right of the top, then left of it.
      return [node.visible, node.visible && holds(70, 20), node.visible && holds(30, 20)];
    };
    expect([0, 0.25, 1].map(shown)).toEqual([
      [false, false, false],
      [true, true, false],
      [true, true, true],
    ]);
  });

  it('shows stars in tiers', () => {
    const bar = { visible: false, skin: '', value: '' };
    GameUtil.setCommonStarPro(bar, 7, 5);
    expect(bar).toEqual({ visible: true, skin: 'ui/common/com_icon_star_2.png', value: '11' });
    GameUtil.setCommonStarPro(bar, 0, 5, true);
    expect(bar).toEqual({ visible: true, skin: 'ui/common/com_icon_star_1.png', value: '00000' });
  });
});

describe('item counts', () => {
  const flown: unknown[][] = [];

  class FlyItem {
    complete: ((id: number) => void) | null = null;
    fly(id: number, ...rest: unknown[]) {
      flown.push([id, ...rest]);
      this.complete?.(id);
    }
  }

  it('fly to the counters that want them, one after another', () => {
    classRegistry.add('ItemCountChangedFlyItem', FlyItem);
    const heard: unknown[] = [];
    const owner = {};
    const target = { x: 5, y: 6 };
    const find = Handler.build(null, (id: number) => (id === 3 ? null : target));
    const complete = vi.fn();
    EventCenter.ED.on(NotifyName.ITEM_COUNT_CHANGED, owner, (changes: { itemId: number; value: number }[]) => {
      heard.push(changes);
      GameUtil.showBatchItemCountFlyEffect(changes, find, false, complete);
    });
    GameUtil.showItemCountFlyEffectByItemVO(
      [1, 2, 3, 4].map((id) => ({ itemRefId: id, count: BigInt(id === 2 ? -1 : id) })),
    );
    EventCenter.ED.offAllCaller(owner);
    expect(heard).toHaveLength(1);
    expect(flown).toEqual([
      [1, 1, target, 500, false],
      [4, 4, target, 1000, false],
    ]);
    expect(complete.mock.calls).toEqual([[1]]);
  });
});

it('hands each caller a skeleton of its own from one file, or tells that there is none', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const asked = vi.spyOn(loader, 'fetchFile').mockImplementation(async (url) => {
    if (url !== 'a.sk') throw new Error('404');
    return { armature: [{ animation: [{ name: 'idle', duration: 10 }] }] };
  });
  const figures: Skeleton[] = [];
  const ready = (skeleton: Skeleton) => figures.push(skeleton);
  const failed = vi.fn();
  GameUtil.getSkeletonByPath('a.sk', ready);
  GameUtil.loadSkFile('a.sk', ready);
  GameUtil.getSkeletonByPath('none.sk', ready, true, failed);
  await vi.waitFor(() => expect(failed).toHaveBeenCalledOnce());
  // From now on at once.
  GameUtil.getSkeletonByPath('a.sk', ready);
  expect(figures.map(({ playing }) => playing)).toEqual(['idle', '', 'idle']);
  expect(new Set(figures).size).toBe(3);
  expect(asked.mock.calls.filter(([url]) => url === 'a.sk')).toHaveLength(1);
  for (const figure of figures) figure.destroy();
  skeletonCache.release(true);
});

it('works out power from the constants', async () => {
  forgetSingles();
  await loadTables();
  const none = { ntDamageAdd: 0, ntDamageDel: 0, blDamageAdd: 0, blDamageDel: 0, dyDamageAdd: 0, dyDamageDel: 0 };
  const power = GameUtil.getPower(
    { min: 1000, max: 3000 },
    { min: 4000, max: 6000 },
    { crit: 1500, def: 500 },
    { ...none, damageAdd: 0.1, damageDel: 0, dyDamageAdd: 0.3 },
  );
  expect(power).toBe(14_400);
  expect(GameUtil.getConstantRefNumbers('auditServerForbidFuncForIos')).toEqual([801, 1306]);
  expect(GameUtil.getConstantRefNumber('no such key')).toBeNaN();
});
