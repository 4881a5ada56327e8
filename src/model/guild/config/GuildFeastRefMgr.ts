/** Data tables of the guild feast (花朝宴): members choose a host, donate dishes, and attend the feast on Sunday. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { CmdGuildFeastStatus } from '../../../runtime/net/protocol/enums';

export interface GuildFeastConfigRef {
  refId: number;
  /** How many candidates each member can vote for when the guild chooses the host of the feast. */
  voteNum: number;
  /** Reward for each vote that a member casts. */
  voteReward: string;
  /** When the feast begins if the host chooses no time, in seconds from the beginning of Monday. */
  defaultOpenTime: number;
  /** How long the feast lasts, in seconds. */
  feastSustainTime: number;
  /** How many of the other guests are shown when a player enters the feast. */
  displayFeastNum: number;
  /** Reward for each interval of time that a player spends at the feast. */
  feastBaseReward: string;
  /** Seconds that a player has to stay at the feast for each `feastBaseReward`. */
  feastBaseRewardInterval: number;
  /** How many times a player can get `feastBaseReward` at one feast. */
  baseRewardCount: number;
  /** Seconds until the next dish is served. */
  foodIntervalTime: number;
  /** Price of one firework. */
  fireworkCost: string;
  /** Reward for setting off one firework. */
  fireworkReward: string;
  /** Reward for watching one firework of another member. */
  fireworkWatchReward: string;
  /** How many fireworks each member can set off at a feast. */
  fireworkLimit: number;
}

/** Phase of the guild feast, such as the vote for its host. The phases repeat every week. */
export interface GuildFeastTimeRef {
  refId: CmdGuildFeastStatus;
  name: string;
  /** Text that tells players on which days this phase takes place. */
  desc: string;
  /** End of this phase, in seconds from the beginning of Monday. */
  endTime: number;
}

/** Dish that members can donate for the feast. */
export interface GuildFeastTaskRef {
  /** Dishes are served in the order of their ids. */
  refId: number;
  name: string;
  desc: string;
  /** How many portions members must donate. Otherwise the dish isn't served. */
  count: number;
  itemId: number;
  icon: string;
  /** Reward for a guest who eats this dish. */
  reward: string;
}

/** Reward for a member who has donated a certain number of dishes. */
export interface GuildFeastDonateRef {
  refId: number;
  /** How many dishes the member must have donated. */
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

  /** Returns the phases of the guild feast in the order in which they take place. */
  getTimeRefs() {
    return this.times.values();
  }

  getTimeRef(status: number) {
    return this.times.get(status);
  }

  getTaskRefs() {
    return this.tasks.values();
  }

  /** Returns the ids of the items that members can donate as dishes. */
  getGuildFeastTaskRefItemRefIds() {
    return this.getTaskRefs().map(({ itemId }) => itemId);
  }

  getFeastDonateRefs() {
    return this.tiers.values();
  }
}
