/** Layouts of all screens (`sceneMap`). A `SceneTree` is one node of a layout, together with the nodes in it. */
export interface SceneTree {
  /** Type of the control, "Script" for a component, or "Part" for another layout that is embedded here. */
  type: string;
  props?: Record<string, unknown>;
  /**
   * Reason why this node's font is so small that it's hard to read. Layouts must give a reason for each such font size.
   */
  why?: string;
  child?: SceneTree[];
  /** Animations of this layout by name. Only the root of a layout has them. */
  animations?: Record<string, SceneAnimationData>;
}

export interface SceneAnimationData {
  loop?: boolean;
  tracks: {
    /** Name of the animated node. If undefined, the root of the layout is animated. */
    target?: string;
    prop: string;
    /** Time in milliseconds, value at that time, and name of the easing function that leads to this value. */
    keys: [at: number, value: number, ease?: string][];
  }[];
}

const layouts = new Map<string, SceneTree>();
/** Layouts whose "Part" nodes have already been replaced with the layouts that they embed. */
const whole = new WeakSet<SceneTree>();

export const sceneMap = {
  /** Adds layouts, each under its path. */
  add(scenes: Record<string, SceneTree>) {
    for (const path in scenes) layouts.set(path, scenes[path]);
  },
  /** Returns the layout with this path. Replaces its "Part" nodes with the layouts that they embed. */
  get(path: string): SceneTree | undefined {
    const tree = layouts.get(path);
    if (tree && !whole.has(tree)) {
      whole.add(tree);
      embedParts(tree);
    }
    return tree;
  },
  has(path: string) {
    return layouts.has(path);
  },
  get paths() {
    return [...layouts.keys()];
  },
};

function embedParts(tree: SceneTree) {
  tree.child?.forEach((child, index, children) => {
    if (child.type === 'Part') children[index] = partOf(child);
    else embedParts(child);
  });
}

/**
 * Returns the layout that a "Part" node embeds. The node's properties override those of the embedded root, and the
 * node's children are added on top. `set` overrides properties of nodes in the embedded layout, by their names.
 */
function partOf({ props = {}, child = [] }: SceneTree): SceneTree {
  const { scene, set = {}, ...own } = props;
  const root = sceneMap.get(String(scene));
  if (!root) console.warn(`a layout embeds ${scene}, which doesn't exist`);
  const { type, props: given, child: inner = [] } = structuredClone(root ?? { type: 'Box' });
  const part: SceneTree = { type, props: { ...given, ...own }, child: inner };
  for (const [name, values] of Object.entries(set as Record<string, object>)) {
    const node = findPart(part, name);
    if (node) node.props = { ...node.props, ...values };
    else console.warn(`the embedded layout ${scene} has no node named ${name}`);
  }
  const added = { type: 'Box', child };
  embedParts(added);
  part.child = [...inner, ...added.child];
  return part;
}

/** Returns the first node with this name in a layout. */
export function findPart(tree: SceneTree, name: string): SceneTree | undefined {
  if (tree.props?.var === name || tree.props?.name === name) return tree;
  for (const child of tree.child ?? []) {
    const part = findPart(child, name);
    if (part) return part;
  }
  return undefined;
}
