/** The classes that layouts name: the engine's controls by type, the game's own by the path of their source. */

type AnyClass = new () => any;

const classes = new Map<string, AnyClass>();

export const classRegistry = {
  add(key: string, type: AnyClass) {
    classes.set(key, type);
  },
  /** Looks a class up; layouts may carry the source's extension. */
  get(key: string): AnyClass | undefined {
    return classes.get(key) ?? classes.get(key.replace(/\.(ts|js)$/, ''));
  },
  get keys() {
    return [...classes.keys()];
  },
};
