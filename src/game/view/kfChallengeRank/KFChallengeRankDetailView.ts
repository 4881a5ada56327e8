/**
 * Screen of a cross-server contest (跨服冲榜), where players of several servers compete, for example to gain the most
 * power. Shows the best players and a chat, with buttons for all ranks, rewards and packs.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { MathUtil } from '../../../core/util/MathUtil';
import type { PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel, CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { ChatKFActPreview } from '../chat/ChatKFActPreview';
import { ContestDetailView, type OwnPlace } from '../rankActivity/ContestDetailView';
import { scoreName } from './contestScore';
import { hasFreePack } from './hasFreePack';

/**
 * Supplies the data of one contest to the shared screen `ContestDetailView`. The activity passed
 * as screen argument is the root of it: its id goes into the requests, and its first config row
 * gives the `refId` under which the leaderboard is looked up. `onInitUI` sets up buttons, red
 * points and chat before it calls `build`. `fetch` asks for the ranks and packs, while the getters
 * for ranks and own place read what `KFChallengeRankProxy` holds at that moment, so they return
 * defaults until a reply has arrived.
 */
declare global {
  interface ScreenArgs {
    KFChallengeRankDetailView: DynamicActivityVO;
  }
}

export class KFChallengeRankDetailView extends ContestDetailView {
  static override readonly NAME = 'KFChallengeRankDetailView';
  static override readonly fnId = eFnId.kfChallengeRank;
  protected readonly isGuild = false;

  /**
   * Reads the screen argument anew on each access. `getActivityId()` copes with a missing argument
   * by returning an empty text, but `onInitUI` and the `config` getter read its members directly
   * and need it to be present.
   */
  private get activity() {
    return this.getArgs<'KFChallengeRankDetailView'>();
  }

  override getActivityType() {
    return CmdEnumActivityType.kfRankActivity;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { activity, view } = this;
    const { re } = KFChallengeRankProxy;
    view.btnMember.visible = false;
    view.btnRank.visible = true;
    // The button appears only if the contest has stage rewards. `openStages` repeats the same
    // lookup when tapped.
    view.btnStage.visible = !!re.getRankStageRef(activity);
    this.bindButtons();
    RPMgr.setNode(view.btnReward, re.getRPPathGift(activity.activityId));
    RPMgr.setNode(view.btnStage, re.getRPPathRankStage(activity.activityId));
    const chat = view.boxChat.addComponent(ChatKFActPreview);
    // The channel and the contest id are set before `flush()`, so the chat already has both when
    // it runs.
    Object.assign(chat, { channels: [ChatChannel.kuaFuRankActivity], activityId: activity.activityId });
    chat.flush();
    this.build(re.getActivityRef(activity)?.name ?? '');
  }

  // ---- leaderboard

  /**
   * Data row whose `refId` is the id of the contest's leaderboard. For rewards and packs, use the data row from
   * `getConfigRef()`: it may be a different one.
   */
  private get config() {
    return this.activity.rows('kfRankActivityConfigRef')[0];
  }

  /**
   * Undefined if the activity has no config row, because there is then no id to look up. `ranks`
   * and `own` turn that into an empty list and default values.
   */
  private get board() {
    return this.config && KFChallengeRankProxy.re.getRankInfo(this.config.refId);
  }

  protected fetch() {
    const { config, activity } = this;
    // Without a config row there is no leaderboard id, so neither request is sent.
    if (!config) return;
    void KFChallengeRankProxy.re.send2202(activity.activityId, [config.refId]);
    void this.markFreePack(config.refId);
  }

  private async markFreePack(refId: number) {
    // `activity` is read before the wait, so the check afterwards concerns the same contest that
    // the request named.
    const { activity } = this;
    const { re } = KFChallengeRankProxy;
    // The purchase counts are read only after this request has finished. Reading them earlier
    // could mark a free pack from outdated counts.
    await re.sendRankActivityGiftList(activity.activityId, refId);
    const countBought = (packId: number) => re.getPackBuyCount(refId, packId);
    this.markPacks(hasFreePack(activity.activityId, re.getGiftRef(activity), countBought));
  }

  protected boardNews() {
    return CmdCode.KfRankActivityRankList;
  }

  protected get ranks() {
    return this.board?.personList ?? [];
  }

  protected get valueName() {
    return scoreName(KFChallengeRankProxy.re.getActivityRef(this.activity));
  }

  /**
   * Before the player's own entry is known, the rank is -1 and the score is formatted from 0.
   * `most` depends on the contest, not on the entry: with `showHistory` 1 and no entry it is still
   * formatted from 0, and it is empty only if the contest shows no history.
   */
  protected get own(): OwnPlace {
    const own = this.board?.selfPersonInfo;
    const hasHistory = KFChallengeRankProxy.re.getActivityRef(this.activity)?.showHistory === 1;
    return {
      rank: own?.getRank() ?? -1,
      score: `${this.valueName}:${MathUtil.activityBrief(own?.value ?? 0)}`,
      most: hasHistory ? MathUtil.brief(own?.history ?? 0) : '',
      player: own,
    };
  }

  // ---- buttons

  private bindButtons() {
    // `activity` and `config` are read once here, and the handlers below keep using these values
    // on later taps.
    const { view, activity, config } = this;
    const { re } = KFChallengeRankProxy;
    const { activityId } = activity;
    this.on(view.btnHelp, () => UIHelper.showSysDescView(eSysType.kfChallengeRank));
    this.on(view.btnWay, () => re.showStrategyView(activity, config?.refId));
    this.on(view.btnRank, (event) =>
      this.open('KFChallengeRankRankView', [activityId, KFChallengeRankProxy.KFTypePerson, config], event),
    );
    this.on(view.btnReward, ({ target }) => {
      // `showGiftView` receives no tap target, so the tapped button is linked to the name of the
      // screen first. The pack button below does the same.
      BeMgr.it.bindView('KFChallengeRankGiftView', BeTransVO.create(target));
      re.showGiftView(activityId, config);
    });
    this.on(view.btnStage, this.openStages);
    this.on(view.btnGift, ({ target }) => {
      BeMgr.it.bindView('KFChallengeRankShopView', BeTransVO.create(target));
      re.showPackView(activityId, config);
    });
  }

  private openStages(event: PointerEvent) {
    // Stages and own score are looked up at the time of the tap, so the screen opens with the
    // latest score, or 0 if the player has none yet.
    const stages = KFChallengeRankProxy.re.getRankStageRef(this.activity);
    if (stages)
      this.open(
        'KFChallengeRankStageRewardView',
        [this.activity, stages, this.board?.selfPersonInfo?.value ?? 0],
        event,
      );
  }
}
