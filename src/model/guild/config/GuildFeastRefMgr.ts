/** The guild's weekly feast: its days, its dishes, and what coming to it brings. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { CmdGuildFeastStatus } from '../../../runtime/net/protocol/enums';

export interface GuildFeastConfigRef {
  refId: number;
  /** So many candidates a member can vote for. */
  voteNum: number;
  /** What each vote brings who gives it. */
  voteReward: string;
  /** Where the host chooses no other time: in seconds after Monday begins. */
  defaultOpenTime: number;
  /** Seconds that the feast lasts. */
  feastSustainTime: number;
  /** So many guests are seen who were there before. */
  displayFeastNum: number;
  /** For each interval of her stay, up to a number of them. */
  feastBaseReward: string;
  /** In seconds. */
  feastBaseRewardInterval: number;
  baseRewardCount: number;
  /** Seconds from one dish to the next. */
  foodIntervalTime: number;
  /** Of a single one: its price, what it brings who lights it, and who watches. */
  fireworkCost: string;
  fireworkReward: string;
  fireworkWatchReward: string;
  /** So many a member can light at a feast. */
  fireworkLimit: number;
}

export interface GuildFeastTimeRef {
  refId: CmdGuildFeastStatus;
  name: string;
  /** The days that it takes, in words. */
  desc: string;
  /** In seconds after Monday begins. */
  endTime: number;
}

export interface GuildFeastTaskRef {
  /** Dishes are served in this order. */
  refId: number;
  name: string;
  desc: string;
  /** So many must be given until it is served. */
  count: number;
  itemId: number;
  icon: string;
  /** For who enjoys it. */
  reward: string;
}

export interface GuildFeastDonateRef {
  refId: number;
  /** From so many dishes that she has given. */
  count: number;
  reward: string;
}

export class GuildFeastRefMgr {
  static get it() {
    return single(this);
  }

  private readonly configs = RefLoader.it.gainDict<GuildFeastConfigRef>('GuildFeastConfigRef');
  private readonly times = RefLoader.it.gainDict<GuildFeastTimeRef>('GuildFeastTimeRef');
  private readonly tasks = RefLoader.it.gainDict<GuildFeastTaskRef>('GuildFeastTaskRef');
  private readonly tiers = RefLoader.it.gainDict<GuildFeastDonateRef>('GuildFeastDonateRef');

  getConfigRef(): GuildFeastConfigRef | undefined {
    return this.configs.values()[0];
  }

  /** In the order of the week. */
  getTimeRefs() {
    return this.times.values();
  }

  getTimeRef(status: number) {
    return this.times.get(status);
  }

  getTaskRefs() {
    return this.tasks.values();
  }

  /** The things that members bring. */
  getGuildFeastTaskRefItemRefIds() {
    return this.getTaskRefs().map(({ itemId }) => itemId);
  }

  getFeastDonateRefs() {
    return this.tiers.values();
  }
}
