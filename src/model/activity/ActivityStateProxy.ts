/**
 * Base class of proxies that keep the player's state in each timed activity of certain types.
 * The proxy requests this state when an activity begins and at midnight, and drops it when the activity has ended.
 */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { DynamicActivityState } from '../../core/defs/DynamicActivityState';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { NetLog } from '../../runtime/log/loggers';
import type { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { showGains } from '../item/showGains';
import type { ActivityState } from './ActivityState';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import type { DynamicActivityVO } from './DynamicActivityVO';

/**
 * Condition for finding an activity:
 * - `isUse`: players can take part now.
 * - `isAction`: the activity has begun and isn't closed. Players may still claim rewards.
 * - `noClose`: the activity isn't closed, but may not have begun yet.
 */
type Phase = 'isUse' | 'isAction' | 'noClose';

export abstract class ActivityStateProxy<State extends ActivityState> extends BaseProxy {
  /** Types of activities whose states this proxy keeps. */
  protected abstract readonly types: readonly CmdEnumActivityType[];
  /** True if a single request at startup loads the player's state in all activities of this proxy. */
  protected get comesAtStart() {
    return false;
  }

  /** True after the startup requests have finished. */
  private hasStarted = false;

  readonly activityMap = new Map<string, State>();

  protected abstract make(activityId: string): State;

  /** Requests the player's state in an activity. The promise resolves when the state has arrived. */
  protected abstract request(activityId: string): Promise<unknown> | undefined;

  /** Requests that are waiting for their reply, by activity. */
  private asking = new Map<string, Promise<unknown>>();

  /** Requests the player's state in an activity. If several events call this at once, only one request is sent. */
  private ask(activityId: string): Promise<unknown> {
    const { asking } = this;
    const answer =
      asking.get(activityId) ?? Promise.resolve(this.request(activityId)).finally(() => asking.delete(activityId));
    asking.set(activityId, answer);
    return answer;
  }

  /** Sends a notification, shows the rewards that the player has got, and updates the icons on the city screen. */
  protected announce(code: PlainNews, rewards: readonly CmdItemVO[] = []) {
    this.sendNotification(code);
    if (rewards.length) showGains(rewards);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  /** Runs after an activity has been removed, even if this proxy doesn't handle activities of that type. */
  protected onRemoved(_activity: DynamicActivityVO) {}

  override onRegister() {
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ALL_REFRESH, this, this.followAll);
    ED.on(NotifyName.GameInitReqEnd, this, () => {
      this.hasStarted = true;
    });
    ED.on(DynamicActivityNames.ACTIVITY_ADD_UPDATE, this, this.follow);
    ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, (activity: DynamicActivityVO) => {
      this.activityMap.delete(activity.activityId);
      this.onRemoved(activity);
    });
  }

  override async dealOClock() {
    // Sends new requests, because the replies to requests from before midnight may contain yesterday's numbers.
    this.asking = new Map();
    await Promise.all([...this.activityMap.keys()].map((id) => this.ask(id)));
  }

  override clear() {
    this.hasStarted = false;
    this.activityMap.clear();
    this.asking = new Map();
  }

  // ---- the player's state in each activity

  /** Returns the player's state in the first activity that is in `phase` and for which `isMeant` returns true. */
  protected find(phase: Phase = 'noClose', isMeant = (_state: State) => true): State | null {
    const listed = this.listed.filter((activity) => activity[phase]);
    const states = listed.map(({ activityId }) => this.activityMap.get(activityId));
    return states.find((state) => state && isMeant(state)) ?? null;
  }

  /** Returns the state of the activity that belongs to a feature, unless the player has nothing left to do there. */
  protected findFor(fnId: number, phase: Phase = 'isAction') {
    return this.find(phase, (state) => state.fnId === fnId && !state.isDone);
  }

  /** Returns the player's state in the activity that this feature's icon opens, or null if there is none. */
  getAcviyityVo(fnId: number): State | null {
    return this.findFor(fnId);
  }

  isOpen(fnId: number) {
    return !!this.getAcviyityVo(fnId);
  }

  private get listed() {
    return this.types.flatMap((type) => DynamicActivityProxy.re.getActivityVOs(type));
  }

  /** Returns the player's state in an activity. Creates it if there is none. */
  protected stateOf(activityId: string): State {
    const state = this.activityMap.get(activityId) ?? this.make(activityId);
    this.activityMap.set(activityId, state);
    return state;
  }

  private followAll() {
    if (this.comesAtStart && !this.hasStarted) return;
    for (const activity of this.listed) {
      if (this.comesAtStart && this.activityMap.has(activity.activityId)) continue;
      try {
        this.follow(activity);
      } catch (error) {
        // Faulty data of one activity must not affect the others.
        NetLog.error(`Can't load the player's state in the activity ${activity.activityId}`, error);
      }
    }
  }

  private follow(activity: DynamicActivityVO) {
    const { activityId, activityType } = activity;
    const { state: phase } = DynamicActivityProxy.re.getActivityState(activity);
    if (!this.types.includes(activityType) || phase === DynamicActivityState.closed) return;
    const state = this.activityMap.get(activityId);
    if (state && !state.updateRefs()) {
      this.activityMap.delete(activityId);
      return;
    }
    if (!this.comesAtStart) this.stateOf(activityId);
    void this.ask(activityId);
  }
}
