/**
 * Classes that layouts can use. Controls of the engine are registered by type, classes of the game by the path of their
 * source file.
 */

type AnyClass = new () => any;

const classes = new Map<string, AnyClass>();

export const classRegistry = {
  add(key: string, type: AnyClass) {
    classes.set(key, type);
  },
  /** Returns the class with this name. A source path may end with ".ts" or ".js". */
  get(key: string): AnyClass | undefined {
    return classes.get(key) ?? classes.get(key.replace(/\.(ts|js)$/, ''));
  },
  get keys() {
    return [...classes.keys()];
  },
};
