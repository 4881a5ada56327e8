/** Registers the classes of the client: proxies, commands, screens, badge controllers and timed activities. */
import { classRegistry, reportLater } from '../engine';
import { BaseProxy } from '../framework/BaseProxy';
import { Command } from '../framework/Command';
import { BaseMediator } from '../mg/view/common/BaseMediator';
import { type ScreenClass, ViewMgr } from '../mg/view/common/ViewMgr';
import { ActivityEntry } from '../model/activity/ActivityEntry';
import { badgeControllers } from '../redpoint/badgeControllers';
import { RPBaseCtrl } from '../redpoint/RPBaseCtrl';
import { type CommandClass, registerCommands } from './BootstrapCommands';
import { type ProxyClass, registerProxies } from './BootstrapModels';

type AnyClass = (new () => object) & { NAME?: string };

/** Exports of source files, by the path of the file. `import.meta.glob` returns them in this form. */
export type Modules = Record<string, Record<string, unknown>>;

/** Results of `nameClasses`, which are reused when the same files are registered. */
const named = new WeakMap<Modules, Map<string, AnyClass>>();

/**
 * Registers each class under the name of its export and, for layouts, under the path of its file. Doesn't use
 * `class.name`, because builds shorten it.
 */
export function nameClasses(modules: Modules): Map<string, AnyClass> {
  const known = named.get(modules);
  if (known) return known;
  const classes = new Map<string, AnyClass>();
  named.set(modules, classes);
  for (const [file, exported] of Object.entries(modules)) {
    const path = file.replace(/^[./]+/, '').replace(/\.ts$/, '');
    for (const [name, type] of Object.entries(exported)) {
      if (!isClass(name, type)) continue;
      if ((classes.get(name) ?? type) !== type) reportDouble(name);
      classes.set(name, type);
      if (path.endsWith(`/${name}`)) classRegistry.add(path, type);
      if (!classRegistry.get(name)) classRegistry.add(name, type);
    }
  }
  return classes;
}

/** Registers everything that these source files export. */
export function takeClasses(modules: Modules) {
  const classes = nameClasses(modules);
  // Base classes without a `NAME` of their own aren't registered.
  const withName = [...classes.values()].filter((type) => Object.hasOwn(type, 'NAME') && type.NAME);
  const names = new Set<string>();
  for (const { NAME = '' } of withName) {
    if (names.has(NAME)) reportDouble(NAME);
    names.add(NAME);
  }
  const proxies = withName.filter((type) => extendsClass(type, BaseProxy)) as unknown as ProxyClass[];
  const commands = [...classes].filter(([, type]) => extendsClass(type, Command)) as unknown as [
    string,
    CommandClass,
  ][];
  ViewMgr.it.register(withName.filter((type) => extendsClass(type, BaseMediator)) as unknown as ScreenClass[]);
  registerProxies(new Map(proxies.map((type) => [type.NAME, type])));
  registerCommands(new Map(commands));
  for (const [name, value] of Object.values(modules).flatMap(Object.entries)) {
    if (value instanceof RPBaseCtrl) badgeControllers.set(name, value);
    if (value instanceof ActivityEntry) value.take();
  }
}

/**
 * Reports that two classes have the same name, because only one of them can be found by this name. The report makes
 * tests fail, but players can continue.
 */
function reportDouble(name: string) {
  reportLater(new Error(`two classes are called ${name}`));
}

function isClass(name: string, value: unknown): value is AnyClass {
  return typeof value === 'function' && !!value.prototype && /^[A-Z]/.test(name);
}

function extendsClass(type: AnyClass, base: abstract new (...args: any[]) => object) {
  return type.prototype instanceof base;
}
