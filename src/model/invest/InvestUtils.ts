/**
 * Functions for the guild war (商会争锋): names, pictures and colours for its screens, coins that teams carry and pay, and
 * items that they earn.
 */
import { Lang } from '../../core/text/Lang';
import { GlobalData } from '../player/GlobalData';
import { InvestProxy } from './InvestProxy';
import { InvestRefMgr } from './InvestRefMgr';
import { costPerMinute, type Front, leastCoins, mostCoins, outputPerMinute } from './warFormulas';

/** Part of the file name of each weather's picture, in the order of the weather IDs. */
const weathers = ['ty', 'dy', 'df', 'xy', 'xx'];
const typeNames = [Lang.m140, Lang.m141, Lang.m142];
const typeColors = ['#2f8a3b', '#2f62b0', '#b5540f'];
/** Used while the state of a city isn't known: no teams, no weather effects, and no bonus from the daily blessing. */
const quiet: Front = { held: 0, ofGuild: 0, weatherId: 0, isBlessed: false };

const daysOpen = () => InvestProxy.re.getInvestInfoVO()?.getMinOpenServerDays() ?? 0;

function frontOf(pointRefId: number): Front {
  const cityId = InvestRefMgr.it.getPointRef(pointRefId)?.cityId ?? 0;
  return InvestProxy.re.getCityInfoVO(cityId)?.front ?? quiet;
}

export class InvestUtils {
  /** Returns the team's number as players see it, from 1. */
  static getTeamIndex(teamId: number) {
    return teamId - 1000 * GlobalData.player.playerId;
  }

  static getWeatherIcon(weatherId: number) {
    const weather = weathers[weatherId - 1];
    return weather ? `ui/invest/kfshtz_tq_${weather}.png` : '';
  }

  static getWeatherAni(weatherId: number) {
    const weather = weathers[weatherId - 1];
    return weather ? `invest/${weather}` : '';
  }

  static getPointTypeName(type: number) {
    return typeNames[type - 1] ?? '';
  }

  /** Returns the text colour for a type of location. It is meant for light backgrounds. */
  static getPointTypeColor(type: number) {
    return typeColors[type - 1] ?? '';
  }

  static getPointIsCity(pointRefId: number, otherRefId: number) {
    const point = InvestRefMgr.it.getPointRef(pointRefId);
    return !!point && point.cityId === InvestRefMgr.it.getPointRef(otherRefId)?.cityId;
  }

  static getCityIcon(cityId: number) {
    return `icon/invest/${InvestRefMgr.it.getCityRef(cityId)?.icon}.png`;
  }

  static getCityPointName(pointRefId: number) {
    const point = InvestRefMgr.it.getPointRef(pointRefId);
    return point ? `${InvestRefMgr.it.getCityRef(point.cityId)?.name ?? ''}${point.name}` : '';
  }

  static getOperate(talents: readonly { operate: number }[] | null | undefined) {
    return (talents ?? []).reduce((sum, { operate }) => sum + operate, 0);
  }

  // ---- coins and items of a team

  /** Returns the minimum number of coins that a team must take to a location. */
  static teamMinCarryNum(pointRefId: number) {
    return leastCoins(InvestRefMgr.it, pointRefId, daysOpen());
  }

  /** Returns how many coins a team can carry. */
  static teamMaxCarryNum(talentIds: readonly number[]) {
    const level = InvestProxy.re.getInvestInfoVO()?.getTeamTotaLevel(talentIds) ?? 0;
    return talentIds.length ? mostCoins(InvestRefMgr.it, level, daysOpen()) : 0;
  }

  /** Returns how many coins a team pays per minute at a location. */
  static investCostCoin(pointRefId: number) {
    return costPerMinute(InvestRefMgr.it, pointRefId, daysOpen(), frontOf(pointRefId));
  }

  /** Returns how many items a team earns per minute at a location. */
  static investOutput(pointRefId: number) {
    return outputPerMinute(InvestRefMgr.it, pointRefId, frontOf(pointRefId));
  }
}
