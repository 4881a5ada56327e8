/** What screens are opened with, by their names, so that callers in any room hold to it. */
import type { ScreenName } from '../../../gen/screens';

declare global {
  /** A screen's own file adds its line: `interface ScreenArgs { GiftDialog: GiftArgs }`. One without a line takes nothing. */
  interface ScreenArgs {}
}

export type ArgsOf<Name extends ScreenName> = Name extends keyof ScreenArgs ? ScreenArgs[Name] : undefined;

/** The screens that can be opened with such arguments. */
export type ScreenFor<Args> = { [Name in ScreenName]: Args extends ArgsOf<Name> ? Name : never }[ScreenName];

/** The screens that can do without arguments. */
export type PlainScreen = ScreenFor<undefined>;

/** The arguments behind a screen's name: its own, which may be left out only where it can do without, and the caller's rest. */
export type Opening<Name extends ScreenName, Rest extends unknown[] = []> = [Name] extends [PlainScreen]
  ? [args?: ArgsOf<Name>, ...rest: Rest]
  : [args: ArgsOf<Name>, ...rest: Rest];

/** A screen and its arguments as data, for who opens it later. */
export type ScreenOpening = {
  [Name in ScreenName]: Name extends PlainScreen
    ? { view: Name; args?: ArgsOf<Name> }
    : { view: Name; args: ArgsOf<Name> };
}[ScreenName];
