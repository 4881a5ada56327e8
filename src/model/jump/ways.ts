/**
 * Building blocks for links to other screens: functions that open a screen, a tab or a feature, and conditions for
 * opening it.
 */
import type { eFnId } from '../../core/defs/eFnId';
import type { eGetWay } from '../../core/defs/eGetWay';
import type { eShopId } from '../../core/defs/eShopId';
import type { MainCityTab } from '../../core/defs/MainCityTab';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import type { PointerEvent } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import type { ScreenName } from '../../gen/screens';
import type { ArgsOf, Opening, PlainScreen, ScreenFor } from '../../mg/view/common/screenArgs';
import { TabArgs } from '../../mg/view/common/TabArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import type { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { GlobalData } from '../player/GlobalData';
import { type HubPage, rankHubTab } from '../rankActivity/rankHubPages';
import { ShopProxy } from '../shop/ShopProxy';

/** Data for opening a link that leads the player to another screen. */
export interface Jump {
  /** ID of the link, one of `eGetWay`. */
  id: number;
  /** Feature to which the link leads. If several activities share a screen, this decides which one is shown. */
  fnId: number;
  /** Usually the name of the screen that the player comes from. */
  source?: any;
  click?: PointerEvent | null;
  /** Additional data for the new screen, such as the ID of an item or of an activity. */
  extra?: any;
}

/** Opens a link. Returns false or undefined if the player stays where they are. */
export type Way = (jump: Jump) => boolean | undefined;
export type Ways = Partial<Record<eGetWay, Way>>;

/** Function that returns the arguments for a screen. Screens without arguments don't need it. */
type ArgsOfJump<Name extends ScreenName> = [Name] extends [PlainScreen]
  ? [args?: (jump: Jump) => ArgsOf<Name>]
  : [args: (jump: Jump) => ArgsOf<Name>];

// ---- arguments for screens

export const fromSource = ({ source }: Jump): [source: unknown] => [source];
export const withExtra = ({ extra }: Jump) => extra;

// ---- opening screens

/** Opens a screen by its name. */
export const push =
  <Name extends ScreenName>(screen: Name, ...[args]: ArgsOfJump<Name>): Way =>
  (jump) =>
    ViewMgr.it.pushByName(screen, ...([args?.(jump)] as Opening<Name>));

/** Opens a screen by its name, and notes this name in the log of the player's taps. */
export const open = <Name extends ScreenName>(screen: Name, ...args: ArgsOfJump<Name>) =>
  recorded([screen], push(screen, ...args));

/** Adds logging to a link: when the player taps it, the log of their taps names the screens that the link opens. */
export const recorded =
  (screens: readonly string[], way: Way): Way =>
  (jump) => {
    if (jump.click) BeMgr.it.bindViews(screens, BeTransVO.create(jump.click.target));
    return way(jump);
  };

/** Makes a link from a function, for example one that opens a screen. Opening this link always counts as successful. */
export const run =
  (step: (jump: Jump) => unknown): Way =>
  (jump) => {
    step(jump);
    return true;
  };

export const cityTab = (tab: MainCityTab) =>
  run(({ source }) => {
    closeFrontDialog();
    EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, tab, source);
  });

/** Opens an item shop. If the link is for a certain item, the shop shows that item. */
export const shop = (id: eShopId, source?: (jump: Jump) => unknown) =>
  run((jump) =>
    ShopProxy.re.openShopViewById(id, source?.(jump) ?? '', null, jump.click, Number(jump.extra) || undefined),
  );

/** Opens a tab page of the top-up screen. */
export const rechargePage = (data: eFnId) => open('RechargeDiamondView', () => TabArgs.create({ data }));

/** Opens a tab page of the screen that ranking contests share with other features. */
export const rankHub = (page: HubPage) =>
  open('DyRankActivityNewView', () => TabArgs.create({ tabIndex: rankHubTab(page) }));

/** Shows a message instead of opening a screen. */
export const tell = (text: () => string) => run(() => UIHelper.showTips(text()));

// ---- conditions for opening a link

/** Opens the link only if the feature is unlocked. Otherwise tells the player how to unlock the feature. */
export const gated =
  (fnId: eFnId, way: Way): Way =>
  (jump) =>
    OpenMgr.checkTipsOpen(fnId, jump.click) ? way(jump) : undefined;

/** Opens the link only for guild members. Other players see a message. */
export const inGuild =
  (way: Way, otherwise: () => string): Way =>
  (jump) =>
    (GlobalData.player.guildId > 0 ? way : tell(otherwise))(jump);

export const isRunning = (type: CmdEnumActivityType) => DynamicActivityProxy.re.activityIsOpen(type);

/** Opens the link only while the timed activity is running. */
export const during = (type: CmdEnumActivityType, way: Way) => when(() => isRunning(type), way);

/** Opens the link only if the condition is true. Otherwise tells the player that the activity isn't running. */
export const when =
  (isThere: (jump: Jump) => unknown, way: Way): Way =>
  (jump) => {
    if (isThere(jump)) return way(jump);
    UIHelper.showTips(Lang.w170);
    return false;
  };

/** Opens the screen of the activity that `find` returns for this link. Does nothing if there is no such activity. */
export const openFound = (
  find: (fnId: number) => { activityId: string } | null | undefined,
  screen: ScreenFor<string>,
): Way =>
  recorded(
    [screen],
    run(({ fnId }) => {
      const activity = find(fnId);
      if (activity) ViewMgr.it.pushByName(screen, activity.activityId);
    }),
  );

// ---- sharing functions between links, closing dialogs

/** Assigns the same function to several links. */
export const same = (ids: readonly eGetWay[], way: Way): Ways => Object.fromEntries(ids.map((id) => [id, way]));

/** Returns all IDs from the first to the last one. */
export const through = <Id extends number>(from: Id, to: Id) =>
  Array.from({ length: to - from + 1 }, (_, index) => (from + index) as Id);

/** Closes all open dialogs, except the main task dialog, which stays open below the next screen. */
export function closeFrontDialog() {
  const names = ViewMgr.it.getNameList().split(',');
  for (const name of names.filter((name) => name !== 'MainTaskDialogView')) {
    const screen = ViewMgr.it.getMediator(name);
    if (screen?.isDialog()) screen.destroy();
  }
}
