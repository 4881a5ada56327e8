/** What screens are opened with, by their names, so that callers in any room hold to it. */

declare global {
  /** A screen's own file adds its line: `interface ScreenArgs { GiftDialog: GiftArgs }`. */
  interface ScreenArgs {}
}

export type ArgsOf<Name extends string> = Name extends keyof ScreenArgs ? ScreenArgs[Name] : unknown;

/** The arguments behind a screen's name: its own, which may be left out only where it can do without, and the caller's rest. */
export type Opening<Name extends string, Rest extends unknown[] = []> =
  undefined extends ArgsOf<Name> ? [args?: ArgsOf<Name>, ...rest: Rest] : [args: ArgsOf<Name>, ...rest: Rest];
