/**
 * The base of proxies that keep a state for each activity of a kind: it follows the list of activities, asks for what the
 * player has in each, again at midnight, and drops what is over.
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

/** Played now; between its start and its close, with the awards; or only not closed yet. */
type Phase = 'isUse' | 'isAction' | 'noClose';

export abstract class ActivityStateProxy<State extends ActivityState> extends BaseProxy {
  /** The kinds that it follows. */
  protected abstract readonly types: readonly CmdEnumActivityType[];
  /** The start-up batch brings all states, and a new activity's first answer makes its state. */
  protected get comesAtStart() {
    return false;
  }

  /** The start-up batch is in: from now on, what a list brings is new. */
  private hasStarted = false;

  readonly activityMap = new Map<string, State>();

  protected abstract make(activityId: string): State;

  /** Asks for what the player has in an activity; answers when that has come. */
  protected abstract request(activityId: string): Promise<unknown> | undefined;

  /** What is under way, by activity. */
  private asking = new Map<string, Promise<unknown>>();

  /** A new day, the new list and news of an activity come together: the answer that is still to come knows of them all. */
  private ask(activityId: string): Promise<unknown> {
    const { asking } = this;
    const answer =
      asking.get(activityId) ?? Promise.resolve(this.request(activityId)).finally(() => asking.delete(activityId));
    asking.set(activityId, answer);
    return answer;
  }

  /** Everybody hears what has changed, the player sees what it brought, and the city's icons follow. */
  protected announce(code: PlainNews, rewards: readonly CmdItemVO[] = []) {
    this.sendNotification(code);
    if (rewards.length) showGains(rewards);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  /** Any activity has left the list, and its state is gone. */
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
    // What was asked before midnight may be answered with yesterday's counts.
    this.asking = new Map();
    await Promise.all([...this.activityMap.keys()].map((id) => this.ask(id)));
  }

  override clear() {
    this.hasStarted = false;
    this.activityMap.clear();
    this.asking = new Map();
  }

  // ---- which one is meant

  /** The first in the server's order that has come so far. */
  protected find(phase: Phase = 'noClose', isMeant = (_state: State) => true): State | null {
    const listed = this.listed.filter((activity) => activity[phase]);
    const states = listed.map(({ activityId }) => this.activityMap.get(activityId));
    return states.find((state) => state && isMeant(state)) ?? null;
  }

  /** The one that a function stands for, by the activities' own settings. */
  protected findFor(fnId: number, phase: Phase = 'isAction') {
    return this.find(phase, (state) => state.fnId === fnId && !state.isDone);
  }

  /** Behind a function's icon and its jumps. */
  getAcviyityVo(fnId: number): State | null {
    return this.findFor(fnId);
  }

  isOpen(fnId: number) {
    return !!this.getAcviyityVo(fnId);
  }

  private get listed() {
    return this.types.flatMap((type) => DynamicActivityProxy.re.getActivityVOs(type));
  }

  /** The state of an activity, made where there is none. */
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
        // Broken tables of one activity leave the others alone.
        NetLog.error(`the activity ${activity.activityId} can't be followed`, error);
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
