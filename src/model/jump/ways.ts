/** What jumps are made of: screens that open, tabs of the city, features' own operations, and what may stand in the way. */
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

export interface Jump {
  /** One of `eGetWay`. */
  id: number;
  /** The function behind it; where one screen serves several activities, it tells which is meant. */
  fnId: number;
  /** Mostly the name of the screen that it starts from. */
  source?: any;
  click?: PointerEvent | null;
  /** Whatever the place has to know: an item's id, an activity's. */
  extra?: any;
}

/** Takes the player there. False, or nothing: it was refused, and she stays where she is. */
export type Way = (jump: Jump) => boolean | undefined;
export type Ways = Partial<Record<eGetWay, Way>>;

/** What a screen is opened with, as the jump tells. */
type ArgsOfJump<Name extends ScreenName> = [Name] extends [PlainScreen]
  ? [args?: (jump: Jump) => ArgsOf<Name>]
  : [args: (jump: Jump) => ArgsOf<Name>];

// ---- arguments

export const fromSource = ({ source }: Jump): [source: unknown] => [source];
export const withExtra = ({ extra }: Jump) => extra;

// ---- places

/** Opens a screen by its name. */
export const push =
  <Name extends ScreenName>(screen: Name, ...[args]: ArgsOfJump<Name>): Way =>
  (jump) =>
    ViewMgr.it.pushByName(screen, ...([args?.(jump)] as Opening<Name>));

/** The same, and the behaviour log hears which tap led there. */
export const open = <Name extends ScreenName>(screen: Name, ...args: ArgsOfJump<Name>) =>
  recorded([screen], push(screen, ...args));

export const recorded =
  (screens: readonly string[], way: Way): Way =>
  (jump) => {
    if (jump.click) BeMgr.it.bindViews(screens, BeTransVO.create(jump.click.target));
    return way(jump);
  };

/** Leaves the way there to the feature. */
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

/** A shop; where an item is wanted, on that item. */
export const shop = (id: eShopId, source?: (jump: Jump) => unknown) =>
  run((jump) =>
    ShopProxy.re.openShopViewById(id, source?.(jump) ?? '', null, jump.click, Number(jump.extra) || undefined),
  );

/** A page of the recharge screen. */
export const rechargePage = (data: eFnId) => open('RechargeDiamondView', () => TabArgs.create({ data }));

/** A page of the hub of ranks. */
export const rankHub = (page: HubPage) =>
  open('DyRankActivityNewView', () => TabArgs.create({ tabIndex: rankHubTab(page) }));

export const tell = (text: () => string) => run(() => UIHelper.showTips(text()));

// ---- what stands in the way

export const gated =
  (fnId: eFnId, way: Way): Way =>
  (jump) =>
    OpenMgr.checkTipsOpen(fnId, jump.click) ? way(jump) : undefined;

/** Who is in no guild hears of it. */
export const inGuild =
  (way: Way, otherwise: () => string): Way =>
  (jump) =>
    (GlobalData.player.guildId > 0 ? way : tell(otherwise))(jump);

export const isRunning = (type: CmdEnumActivityType) => DynamicActivityProxy.re.activityIsOpen(type);

/** Only while the activity runs. */
export const during = (type: CmdEnumActivityType, way: Way) => when(() => isRunning(type), way);

/** Only as long as there is such an activity; else the player hears that there is none. */
export const when =
  (isThere: (jump: Jump) => unknown, way: Way): Way =>
  (jump) => {
    if (isThere(jump)) return way(jump);
    UIHelper.showTips(Lang.w170);
    return false;
  };

/** The screen of the activity that the jump's function means; without one nothing opens. */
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

// ---- tables

/** The same way for several jumps. */
export const same = (ids: readonly eGetWay[], way: Way): Ways => Object.fromEntries(ids.map((id) => [id, way]));

/** From one id to another, both included. */
export const through = <Id extends number>(from: Id, to: Id) =>
  Array.from({ length: to - from + 1 }, (_, index) => (from + index) as Id);

/** Clears the dialogs away that stand over the city. The main task's waits under what it leads to. */
export function closeFrontDialog() {
  const names = ViewMgr.it.getNameList().split(',');
  for (const name of names.filter((name) => name !== 'MainTaskDialogView')) {
    const screen = ViewMgr.it.getMediator(name);
    if (screen?.isDialog()) screen.destroy();
  }
}
