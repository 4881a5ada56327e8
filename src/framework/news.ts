/** Types for the data of notifications, so that the compiler can check senders and receivers. */
import type { DynamicActivityNames } from '../core/defs/DynamicActivityNames';
import type { MGNotifyName } from '../core/defs/MGNotifyName';
import type { NotifyName } from '../core/defs/NotifyName';
import type { CmdCode } from '../runtime/net/CmdCode';

declare global {
  /**
   * Data type of each notification, by name. The file that sends a notification extends this interface in its own code,
   * as in this example. Otherwise, screens can't read the notification's data.
   * `interface NewsBodies { [CmdCode.EmailReceive]: CmdEmailReceiveRspMsg }`
   */
  interface NewsBodies {}
}

type Values<Names> = Names[keyof Names];
export type NewsName =
  | Values<typeof CmdCode>
  | Values<typeof NotifyName>
  | Values<typeof MGNotifyName>
  | `${DynamicActivityNames}`
  | keyof NewsBodies;

/** This name appears in compiler errors. It means that the notification's data needs a line in `NewsBodies`. */
interface NoLineInNewsBodies {
  readonly isMissing: true;
}

export type BodyOf<Name extends string> = Name extends keyof NewsBodies
  ? NewsBodies[Name]
  : NoLineInNewsBodies | undefined;

/** Names of notifications whose data has no type in `NewsBodies`. */
export type PlainNews = Exclude<NewsName, keyof NewsBodies>;

/** Arguments to pass after a notification's name: its data, then `Rest`. */
export type Telling<Name extends string, Rest extends unknown[] = [type?: string]> = Name extends keyof NewsBodies
  ? undefined extends NewsBodies[Name]
    ? [body?: NewsBodies[Name], ...rest: Rest]
    : [body: NewsBodies[Name], ...rest: Rest]
  : [body?: unknown, ...rest: Rest];

/**
 * Type for parameters that take a notification's name. It doesn't accept a value of type `string`, because the compiler
 * needs the exact name to check the notification's data.
 */
export type Named<Name extends string> = string extends Name ? PlainNews : Name;
