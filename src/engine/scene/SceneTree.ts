/** A scene layout as its file holds it, and the map from scene path to layout. */
export interface SceneTree {
  /** The kind of control, "Script" for a component, or "Part" for another scene. */
  type: string;
  props?: Record<string, unknown>;
  /** What must be too small to be read with ease says why. */
  why?: string;
  child?: SceneTree[];
  /** At the root: the layout's own animations by name. */
  animations?: Record<string, SceneAnimationData>;
}

export interface SceneAnimationData {
  loop?: boolean;
  tracks: {
    /** The layout name of the node that moves; the view itself without it. */
    target?: string;
    prop: string;
    /** Time in ms, value, and the easing towards it. */
    keys: [at: number, value: number, ease?: string][];
  }[];
}

const layouts = new Map<string, SceneTree>();
/** Those whose parts are in their places. */
const whole = new WeakSet<SceneTree>();

export const sceneMap = {
  /** Takes a file of layouts: scene path to tree. */
  add(scenes: Record<string, SceneTree>) {
    for (const path in scenes) layouts.set(path, scenes[path]);
  },
  /** A layout with the scenes that it embeds in their places. */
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
 * A "Part" becomes the root of the scene that it names, under its own properties and with its own children on top;
 * `set` holds properties for what is inside, by layout name.
 */
function partOf({ props = {}, child = [] }: SceneTree): SceneTree {
  const { scene, set = {}, ...own } = props;
  const root = sceneMap.get(String(scene));
  if (!root) console.warn(`layouts embed an unknown scene: ${scene}`);
  const { type, props: given, child: inner = [] } = structuredClone(root ?? { type: 'Box' });
  const part: SceneTree = { type, props: { ...given, ...own }, child: inner };
  for (const [name, values] of Object.entries(set as Record<string, object>)) {
    const node = findPart(part, name);
    if (node) node.props = { ...node.props, ...values };
    else console.warn(`${scene} has no part called ${name}`);
  }
  const added = { type: 'Box', child };
  embedParts(added);
  part.child = [...inner, ...added.child];
  return part;
}

/** The node of a layout that has a name. */
export function findPart(tree: SceneTree, name: string): SceneTree | undefined {
  if (tree.props?.var === name || tree.props?.name === name) return tree;
  for (const child of tree.child ?? []) {
    const part = findPart(child, name);
    if (part) return part;
  }
  return undefined;
}
