/** Classes that layouts can use. The key of a class is its name, such as "Button", or the path of its source file. */

type AnyClass = new () => any;

const classes = new Map<string, AnyClass>();

export const classRegistry = {
  add(key: string, type: AnyClass) {
    classes.set(key, type);
  },
  /** Returns the class with this name or source path. The path may end with ".ts" or ".js". */
  get(key: string): AnyClass | undefined {
    return classes.get(key) ?? classes.get(key.replace(/\.(ts|js)$/, ''));
  },
  get keys() {
    return [...classes.keys()];
  },
};
