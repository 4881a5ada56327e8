/** A scene layout as its file holds it, and the map from scene path to layout. */

export interface SceneTree {
  /** The kind of control, "Script" for a component, or "Part" for another scene. */
  type: string;
  props?: Record<string, unknown>;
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

export const sceneMap = {
  /** Takes a file of layouts: scene path to tree. */
  add(scenes: Record<string, SceneTree>) {
    for (const path in scenes) layouts.set(path, scenes[path]);
  },
  get(path: string) {
    return layouts.get(path);
  },
  has(path: string) {
    return layouts.has(path);
  },
  get paths() {
    return [...layouts.keys()];
  },
};
