/**
 * Types of the arguments with which screens are opened. With them, the compiler checks every call that opens a screen.
 */
import type { ScreenName } from '../../../gen/screens';

declare global {
  /**
   * Arguments of each screen, by the screen's name. A screen that takes arguments adds a line in its own file:
   * `interface ScreenArgs { GiftDialog: GiftArgs }`
   */
  interface ScreenArgs {}
}

export type ArgsOf<Name extends ScreenName> = Name extends keyof ScreenArgs ? ScreenArgs[Name] : undefined;

/** Names of the screens that can be opened with arguments of this type. */
export type ScreenFor<Args> = { [Name in ScreenName]: Args extends ArgsOf<Name> ? Name : never }[ScreenName];

/** Names of the screens that can be opened without arguments. */
export type PlainScreen = ScreenFor<undefined>;

/**
 * Type of the parameters that follow the screen's name in functions such as `pushByName`: the screen's arguments, then
 * `Rest`. The arguments are optional if the screen can open without them.
 */
export type Opening<Name extends ScreenName, Rest extends unknown[] = []> = [Name] extends [PlainScreen]
  ? [args?: ArgsOf<Name>, ...rest: Rest]
  : [args: ArgsOf<Name>, ...rest: Rest];

/** Name and arguments of a screen that is opened later. */
export type ScreenOpening = {
  [Name in ScreenName]: Name extends PlainScreen
    ? { view: Name; args?: ArgsOf<Name> }
    : { view: Name; args: ArgsOf<Name> };
}[ScreenName];
