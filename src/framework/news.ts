/** What news carries, by its name, so that who tells it and who hears it hold to the same. */
import type { DynamicActivityNames } from '../core/defs/DynamicActivityNames';
import type { MGNotifyName } from '../core/defs/MGNotifyName';
import type { NotifyName } from '../core/defs/NotifyName';
import type { CmdCode } from '../runtime/net/CmdCode';

declare global {
  /** Who tells it adds its line: `interface NewsBodies { [CmdCode.EmailReceive]: CmdEmailReceiveRspMsg }`. No screen reads what comes with others. */
  interface NewsBodies {}
}

type Values<Names> = Names[keyof Names];
export type NewsName =
  | Values<typeof CmdCode>
  | Values<typeof NotifyName>
  | Values<typeof MGNotifyName>
  | `${DynamicActivityNames}`
  | keyof NewsBodies;

/** The compiler names it to who reads a body that has no line above. */
interface NoLineInNewsBodies {
  readonly isMissing: true;
}

export type BodyOf<Name extends string> = Name extends keyof NewsBodies
  ? NewsBodies[Name]
  : NoLineInNewsBodies | undefined;

/** News that carries nothing for screens. */
export type PlainNews = Exclude<NewsName, keyof NewsBodies>;

/** What goes along with a name, and what may follow it. */
export type Telling<Name extends string, Rest extends unknown[] = [type?: string]> = Name extends keyof NewsBodies
  ? undefined extends NewsBodies[Name]
    ? [body?: NewsBodies[Name], ...rest: Rest]
    : [body: NewsBodies[Name], ...rest: Rest]
  : [body?: unknown, ...rest: Rest];

/** A helper that is handed a name to tell says which: what carries something is told where it is known. */
export type Named<Name extends string> = string extends Name ? PlainNews : Name;
