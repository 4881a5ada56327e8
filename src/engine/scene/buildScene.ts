/** Creates the controls of a screen from its layout. */
import { Node } from '../Node';
import { classRegistry } from './ClassRegistry';
import type { Component } from './Component';
import { SceneAnimation } from './SceneAnimation';
import { type SceneTree, sceneMap } from './SceneTree';

type View = Node & Record<string, any>;

/**
 * Properties that take numbers, but are undefined until they are set. For all other properties, the type of the current
 * value shows whether they take numbers.
 */
const numbers = new Set([
  'left',
  'right',
  'top',
  'bottom',
  'centerX',
  'centerY',
  'anchorX',
  'anchorY',
  'width',
  'height',
]);
/** Properties in layouts that aren't copied to the control. */
const layoutWords = new Set(['var', 'runtime', 'name']);
const built = new WeakSet<object>();
const unknownTypes = new Set<string>();

/**
 * Creates the controls of a view from the layout with this path. Does nothing if there is no such layout, or if the
 * view has its controls already.
 */
export function buildScene(view: Node, path: string) {
  if (built.has(view)) return;
  built.add(view);
  const tree = sceneMap.get(path);
  if (!tree) return;
  applyProps(view, tree, view as View);
  buildChildren(view, tree, view as View);
  for (const name in tree.animations) (view as View)[name] = new SceneAnimation(view, tree.animations[name]);
}

/** Creates a node and all its children from a layout. Nodes that have a `var` in the layout become fields of `view`. */
export function buildNode(tree: SceneTree, view: Node | null): Node {
  const node = createNode(tree);
  node.$varClass = tree.type;
  node.$viewName = view ? view.constructor.name : node.constructor.name;
  applyProps(node, tree, view as View | null);
  buildChildren(node, tree, view);
  return node;
}

function createNode({ type, props }: SceneTree): Node {
  const runtime = props?.runtime as string | undefined;
  const found = (runtime && classRegistry.get(runtime)) || classRegistry.get(type);
  if (found) return new found();
  if (!unknownTypes.has(type)) {
    unknownTypes.add(type);
    console.warn(`a layout contains a control of unknown type: ${type}`);
  }
  return new Node();
}

function buildChildren(parent: Node, tree: SceneTree, view: Node | null) {
  for (const child of tree.child ?? []) {
    if (child.type === 'Script') {
      addScript(parent, child, view as View | null);
    } else if (child.props?.name === 'render' && 'itemRender' in parent) {
      // Lets the list create its own cells from this part of the layout.
      (parent as View).itemRender = () => buildCell(child);
    } else {
      parent.addChild(buildNode(child, view));
    }
  }
}

/** Creates a cell of a list. Nodes that have a `var` in the layout become fields of the cell, not of the screen. */
function buildCell(tree: SceneTree): Node {
  const cell = createNode(tree);
  cell.$varClass = tree.type;
  cell.$viewName = cell.constructor.name;
  applyProps(cell, tree, cell as View);
  buildChildren(cell, tree, cell);
  return cell;
}

function addScript(owner: Node, tree: SceneTree, view: View | null) {
  const runtime = String(tree.props?.runtime ?? '');
  const type = classRegistry.get(runtime);
  if (!type) return;
  const script = new type() as Component & Record<string, unknown>;
  setProps(script, tree.props);
  const name = tree.props?.var as string | undefined;
  if (name && view) view[name] = script;
  owner.addComponent(script);
}

function applyProps(node: Node, { props }: SceneTree, view: View | null) {
  if (!props) return;
  if (props.name) node.name = String(props.name);
  if (props.var) {
    const name = String(props.var);
    node.$varName = name;
    if (view && view !== node) view[name] = node;
  }
  setProps(node as View, props);
}

function setProps(target: Record<string, unknown>, props: SceneTree['props'] = {}) {
  for (const key in props) {
    if (layoutWords.has(key)) continue;
    const value = props[key];
    if (typeof value === 'string') {
      if (value.includes('${')) continue;
      // Keep the converted value in the layout, so that it is converted only once.
      props[key] = readText(value, key, target);
    }
    target[key] = props[key];
  }
}

function readText(value: string, key: string, target: Record<string, unknown>): unknown {
  if (value === 'true') return true;
  if (value === 'false') return false;
  const isNumber = numbers.has(key) || typeof target[key] === 'number';
  return isNumber && value.trim() !== '' && !Number.isNaN(Number(value)) ? Number(value) : value;
}
