/** Tests how controls are created from layouts. */
import { expect, it, vi } from 'vitest';
import { type Button, Component, type Label, Node, stage } from '../index';
import { buildScene } from './buildScene';
import { classRegistry } from './ClassRegistry';
import { sceneMap } from './SceneTree';

it('inserts embedded layouts, with the properties that the outer layout sets', () => {
  sceneMap.add({
    frame: {
      type: 'Box',
      props: { width: 100, height: 50 },
      child: [{ type: 'Label', props: { var: 'lbTitle', text: 'plain', fontSize: 30 } }],
    },
    button: { type: 'Button', props: { label: 'yes', labelSize: 20 } },
    page: {
      type: 'View',
      child: [
        {
          type: 'Part',
          props: { scene: 'frame', width: 300, set: { lbTitle: { text: 'mine' } } },
          child: [{ type: 'Part', props: { scene: 'button', var: 'btnOk', label: 'go' } }],
        },
      ],
    },
  });
  const view = new Node() as Node & { lbTitle: Label; btnOk: Button };
  buildScene(view, 'page');
  const [frame] = view.children;
  // The "Part" node sets the width to 300, but not the height, so 50 remains from the embedded
  // root. Likewise, `set` replaces the label's text and leaves its font size at 30.
  expect([frame.width, frame.height, view.lbTitle.text, view.lbTitle.fontSize]).toEqual([300, 50, 'mine', 30]);
  // The button belongs to the frame, but its `var` makes it a field of the view for which the
  // layout is built.
  expect([view.btnOk.parent, view.btnOk.label, view.btnOk.labelSize]).toEqual([frame, 'go', 20]);
  // `partOf` changes a copy, so the text "mine" must not show up where the frame is used by
  // itself.
  const other = new Node() as Node & { lbTitle: Label };
  buildScene(other, 'frame');
  expect(other.lbTitle.text).toBe('plain');
});

it('warns if an embedded layout is missing, and creates an empty node for it', () => {
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  sceneMap.add({ lone: { type: 'View', child: [{ type: 'Part', props: { scene: 'nowhere', x: 5 } }] } });
  const view = new Node();
  buildScene(view, 'lone');
  // The replacement keeps the properties of the "Part" node, here `x`.
  expect([view.children[0].x, warned.mock.calls.length]).toEqual([5, 1]);
  warned.mockRestore();
});

it('converts texts to numbers and booleans, ignores expressions, and sets the properties of scripts before `onAwake` runs', () => {
  const woke = vi.fn();
  class Pulse extends Component {
    /**
     * The type of this initial value decides how the layout's text is read: "5" becomes a number
     * because `delay` holds one already.
     */
    delay = 0;
    fast = true;
    override onAwake() {
      woke(this.delay, this.fast, this.owner.$varName);
    }
  }
  // Registered without the ending ".ts" that the layout uses, because `classRegistry.get` also
  // tries the path without it.
  classRegistry.add('game/Pulse', Pulse);
  sceneMap.add({
    typed: {
      type: 'View',
      child: [
        {
          type: 'Label',
          props: { var: 'lbCount', text: '0', visible: 'false', left: '12', color: '${look.color}' },
          child: [{ type: 'Script', props: { runtime: 'game/Pulse.ts', delay: '5', fast: 'false' } }],
        },
      ],
    },
  });
  class Typed extends Node {
    declare lbCount: Label;
  }
  // The view must be on the stage already, so that the script wakes up when its label is added.
  const view = stage.addChild(new Typed());
  buildScene(view, 'typed');
  const { text, visible, left, color, $varName, $viewName } = view.lbCount;
  // "0" stays a text because `text` holds a string, while `left` is listed in `numbers` and
  // becomes 12. The expression for `color` is skipped, which leaves the label's default.
  expect([text, visible, left, color, $varName, $viewName]).toEqual(['0', false, 12, '#000000', 'lbCount', 'Typed']);
  expect(woke.mock.calls).toEqual([[5, false, 'lbCount']]);
  view.destroy();
});
