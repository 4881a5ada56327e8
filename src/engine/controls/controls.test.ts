/** Tests buttons, check boxes, groups of buttons, progress bars, sliders, tab pages and combo boxes. */
import { Texture, TextureSource } from 'pixi.js';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../assets/Loader';
import { clock } from '../Clock';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import { buildScene } from '../scene/buildScene';
import '../scene/controls';
import { stage } from '../Stage';
import { type SceneTree, sceneMap } from '../scene/SceneTree';
import { timer } from '../Timer';
import { Tween } from '../Tween';
import { collectGarbage } from '../testing/collectGarbage';
import { move, press, release, tap } from '../testing/pointer';
import { Button } from './Button';
import type { ButtonGroup } from './ButtonGroup';
import { CheckBox } from './CheckBox';
import { ComboBox } from './ComboBox';
import { HSlider } from './HSlider';
import type { List } from './List';
import { Panel } from './Panel';
import { ProgressBar } from './ProgressBar';
import { Radio } from './Radio';
import { RadioGroup } from './RadioGroup';
import { Tab } from './Tab';
import { ViewStack } from './ViewStack';
import { VSlider } from './VSlider';

/**
 * Textures without image content are enough here, because the tests only compare sizes, frames and
 * identity.
 */
const picture = (width: number, height: number) => new Texture({ source: new TextureSource({ width, height }) });
// With three states, the height of 90 is cut into bands of 30, which start at 0, 30 and 60.
loader.put('button.png', picture(120, 90));
loader.put('track.png', picture(200, 20));
// Smaller than the track in both directions, so the tests also cover the margins around the filled
// part and the centring of the thumb.
loader.put('track$bar.png', picture(20, 10));

/**
 * The controls lie below each other, so that the last test can press the list, the panel or the
 * slider just by choosing y.
 */
const page: SceneTree = {
  type: 'View',
  child: [
    {
      type: 'List',
      props: { name: 'list', width: 200, height: '100', repeatX: '1' },
      child: [{ type: 'Button', props: { name: 'render', skin: 'button.png', label: 'Row' } }],
    },
    {
      type: 'Panel',
      props: { y: 100, width: 200, height: 100 },
      child: [{ type: 'Image', props: { skin: 'button.png', height: 500 } }],
    },
    { type: 'HSlider', props: { y: 300, skin: 'track.png' } },
    { type: 'ComboBox', props: { name: 'combo', y: 500, skin: 'button.png', labels: 'A,B' } },
  ],
};
sceneMap.add({ page });

afterEach(() => stage.destroyChildren());

/**
 * Assigns the props before the node joins the stage, so their setters run while it is still
 * detached.
 */
const onStage = <T extends Node>(node: T, props: Partial<T> = {}) => stage.addChild(Object.assign(node, props)) as T;

describe('a button', () => {
  it('shows the picture for its state, and shares the textures with buttons that have the same picture', () => {
    const [one, other] = [0, 1].map((at) => onStage(new Button('button.png'), { stateNum: 3, x: at * 200 }));
    expect([one.width, one.height, other.texture === one.texture]).toEqual([120, 30, true]);
    const bands = [one.texture!.frame.y];
    press(one);
    bands.push(one.texture!.frame.y);
    // This point is outside both buttons, so the press ends without a tap and the first band
    // returns.
    release(700, 700);
    bands.push(one.texture!.frame.y);
    one.selected = true;
    bands.push(one.texture!.frame.y);
    expect(bands).toEqual([0, 60, 0, 60]);
  });

  it('darkens while it is pressed if its picture has no pressed state', () => {
    const button = onStage(new Button('button.png'));
    const { tint } = button;
    press(button);
    expect(button.tint).not.toBe(tint);
    // The finger is still down here. Leaving the stage has to undo the darker tint, because no
    // release on the button follows.
    stage.removeChild(button);
    expect(button.tint).toBe(tint);
  });

  it('keeps no picture in memory after it was destroyed, even if other code still refers to the button', async () => {
    // The texture is created in a function of its own, so that no local variable of the test keeps
    // it alive. After the return, the test holds only a weak reference and the destroyed button.
    const end = () => {
      const texture = picture(10, 10);
      const button = Object.assign(new Button(), { texture });
      button.destroy();
      return { button, old: new WeakRef(texture) };
    };
    const { button, old } = end();
    await collectGarbage();
    expect([button.texture, old.deref()]).toEqual([null, undefined]);
  });

  it('colours its label by its state, and has the label’s size if it has no picture', () => {
    const button = onStage(new Button('', 'Buy'), { labelSize: 30, labelColors: '#111111,#222222' });
    expect([button.width === button.text.width, button.width > 30, button.text.color]).toEqual([true, true, '#111111']);
    button.selected = true;
    expect(button.text.color).toBe('#222222');
  });
});

it.each([
  ['a check box', () => new CheckBox('button.png'), [true, false]],
  ['a radio button', () => new Radio('button.png'), [true]],
])('a tap changes %s before other listeners run, and changes by code send no event', (_, make, expected) => {
  const box = onStage(make(), { label: 'Skip' });
  const heard: boolean[] = [];
  box.on(NodeEvent.Change, box, () => heard.push(box.selected));
  const tapped: boolean[] = [];
  box.clickHandler = () => tapped.push(box.selected);
  // Switching on and off by code leaves the box unselected for the taps, and must add nothing to
  // `heard`.
  box.selected = true;
  box.selected = false;
  tap(box);
  // A tap on the label has to count as a tap on the box. It switches the check box off again, but
  // a selected radio button ignores it, so `expected` has one entry there.
  tap(box.text);
  expect([heard, tapped.length]).toEqual([expected, 2]);
});

it.each([
  ['tabs', () => new Tab()],
  ['radio buttons', () => new RadioGroup()],
])('%s: only one is selected, and buttons can be added later', (_, make) => {
  const group = onStage<ButtonGroup>(make(), { labels: 'A,B', skin: 'button.png', space: 5, selectedIndex: 1 });
  const heard = vi.fn();
  // The handler is set after the first selection, so that selection isn't among the recorded
  // calls.
  group.selectHandler = heard;
  group.addItem('C');
  // Index 1 is selected already, so this must not call the handler. The same applies to the second
  // tap on the last button.
  group.selectedIndex = 1;
  tap(group.items[2]);
  tap(group.items[2]);
  expect([heard.mock.calls, group.items.map((item) => item.selected)]).toEqual([[[2]], [false, false, true]]);
  expect(group.items[1].x).toBe(group.items[0].width + 5);
  // Removing a button before the selected one moves the index from 2 to 1, so that C stays
  // selected.
  group.delItem(group.items[0]);
  expect([group.selectedIndex, group.items.map((item) => item.label)]).toEqual([1, ['B', 'C']]);
});

it('fills a progress bar inside its margins, with values from 0 to 1', () => {
  // The margins are (200 - 20) / 2 = 90 on each side, measured on the pictures and not on the
  // stretched bar. This leaves 380 - 180 = 200 pixels to fill, of which the value 0.5 takes 100.
  const bar = onStage(new ProgressBar('track.png'), { width: 380 });
  const widths = [-1, 0.5, 7].map((value) => {
    bar.value = value;
    return [bar.value, bar.bar.visible && bar.bar.width];
  });
  expect(widths).toEqual([
    [0, false],
    [0.5, 100],
    [1, 200],
  ]);
});

describe('a slider', () => {
  // In both directions the thumb can move 180 pixels. A press centres the thumb on the finger:
  // sideways, 100 - 20 / 2 = 90, which is half of the way and gives the value 50.
  it.each([
    ['sideways', () => new HSlider('track.png'), [100, 10], { x: 90, y: 5 }],
    ['down', () => Object.assign(new VSlider('track.png'), { width: 20, height: 190 }), [10, 95], { x: 0, y: 90 }],
  ])('moves its thumb with the finger or to a value set by code: %s', (_, make, [x, y], place) => {
    const panel = onStage(new Panel().size(300, 300));
    // The content is taller than the panel, so the panel would scroll if the press on the slider
    // reached it.
    panel.addChild(new Node().size(300, 900));
    const slider = panel.addChild(make());
    const changed = vi.fn();
    slider.changeHandler = changed;
    press(slider, x, y);
    expect([slider.value, slider.bar.x, slider.bar.y]).toEqual([50, place.x, place.y]);
    move(900, 900);
    // Panels follow the finger once per frame, so without this step the check that the panel stays
    // at 0 would prove nothing.
    stage.step();
    release(900, 900);
    // After the release, the slider must no longer follow the pointer. Otherwise the recorded
    // values would contain another change before 30.
    move(0, 0);
    slider.value = 30;
    expect([changed.mock.calls, panel.vScrollBar.value]).toEqual([[[50], [100], [30]], 0]);
    slider.max = 20;
    expect(slider.value).toBe(20);
  });
});

it('shows only one tab page', () => {
  // The index is set before any page exists, so pages that are added later have to take their
  // visibility from it.
  const stack = onStage(new ViewStack(), { selectedIndex: 1 });
  // The name `title` doesn't match the pattern of the pages, so this child stays visible whichever
  // page is shown.
  const pages = ['item0', 'item1', 'title'].map((name) => stack.addChild(Object.assign(new Node(), { name })));
  const seen = () => pages.map((page) => page.visible);
  const before = seen();
  stack.selectedIndex = 0;
  expect([before, seen()]).toEqual([
    [false, true, true],
    [true, false, true],
  ]);
});

it('opens the list of a combo box, and closes it after a choice or a press outside', () => {
  // Lists draw fewer rows in a frame if drawing takes long. While the clock is stopped, they draw all rows at once,
  // even on slow machines.
  clock.hold();
  const box = onStage(new ComboBox('button.png'), { labels: 'A,B,C' });
  const heard = vi.fn();
  box.selectHandler = heard;
  tap(box);
  // Presses a point outside the box and its list, which closes the list without a choice.
  press(box, 500, 900);
  expect(box.isOpen).toBe(false);
  tap(box);
  stage.step();
  // The tap lands below the box, whose picture is 90 high, and chooses the second entry, which has
  // index 1.
  tap(box, 60, 90 + 6 + 50 * 1.5);
  // A single child on the stage shows that the box is left and its open list is gone.
  expect([heard.mock.calls, box.label, box.isOpen, stage.children.length]).toEqual([[[1]], 'B', false, 1]);
  clock.release();
});

it('removes all timers, animations and listeners if a screen is destroyed while a finger drags', () => {
  // Counts what a screen could leave behind outside its own nodes. Listeners that modules add on
  // import are in the count before the loop too, so only the difference matters.
  const traces = () => [timer.count, Tween.count, stage.hooks.listeners.length, stage.children.length];
  const before = traces();
  // The three heights press the list, the panel and the slider in turn, because each keeps track
  // of the finger in its own way or place.
  for (const y of [10, 110, 310]) {
    const page = onStage(new Node().size(750, 1334));
    buildScene(page, 'page');
    const list = page.getChildByName<List>('list')!;
    list.array = [1, 2, 3, 4, 5, 6];
    // The animation is still unfinished when the page is destroyed, unless the press has already
    // ended it.
    list.tweenTo(2, 1000);
    tap(page.getChildByName('combo')!);
    press(page, 10, y);
    move(10, y + 30);
    stage.step();
    // Destroys the page between the press and the release. The release and the next frame then
    // have to cope with controls that no longer exist.
    page.destroy();
    release(10, y + 30);
    stage.step();
  }
  expect(traces()).toEqual(before);
});
