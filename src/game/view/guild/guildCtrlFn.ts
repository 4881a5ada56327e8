/** Badges (red dots) of the guild's features, shown where the player can claim, learn or decide something. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import { longToNumber } from '../../../core/util/longToNumber';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { eRpSkinType } from '../../../framework/RPFactory';
import { GuildBossRefMgr } from '../../../model/guild/config/GuildBossRefMgr';
import { GuildBargainProxy } from '../../../model/guild/GuildBargainProxy';
import { GuildBuildBoxShowVO } from '../../../model/guild/GuildBuildBoxShowVO';
import { GuildBuildMoneyShowVO } from '../../../model/guild/GuildBuildMoneyShowVO';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildNoctivagantProxy } from '../../../model/guild/GuildNoctivagantProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildTechnologyShowVO } from '../../../model/guild/GuildTechnologyShowVO';
import { checkAgainAt } from '../../../redpoint/checkAgainAt';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

/**
 * Computes the guild's badges from the state that the proxies hold. Each check reads that state
 * afresh and toggles badge paths of its own through `fn`, so checks share no results and can run
 * in any order or repeatedly. Server messages and item counts start them through `follows`, and
 * `throttle` runs them all. Some badges also change just because time passes; for these
 * `checkAgainAt` gets a moment and the check's name as text. That text repeats the exported
 * constant and the method name, so a rename must change both.
 */
const up = { skinType: eRpSkinType.upType };

/**
 * The order matters: `showBargain` uses an entry's index here to pick the activity in
 * `GuildBargainProxy`, so the first path belongs to `activity[0]` and the second to `activity[1]`.
 */
const bargains = [GuildConst.GuildHaggleRPPathImgBuy1, GuildConst.GuildHaggleRPPathImgBuy2];

/**
 * Turns badges on and off for `GuildCtrl`. The methods of `GuildCtrl` decide which badges to show, so `onCheck` has
 * nothing to check.
 */
class GuildFn extends RPBaseFn<GuildCtrl> {
  protected override onCheck() {
    return true;
  }
}

class GuildCtrl extends RPBaseCtrl {
  /**
   * Keys are names of methods below, and values are the events after which they run. A check
   * misses changes from any source that isn't listed, so a check that starts to read new state
   * needs its event here. `GuildInfo` and `GuildExit` affect the guild as a whole and therefore
   * rerun everything.
   */
  override readonly follows: Follows<GuildCtrl> = {
    throttle: ['GuildInfo', 'GuildExit'],
    showTechnology: [
      'GuildSkillList',
      'GuildSkillLevelUp',
      'GuildChangeBaseInfoBc',
      itemCount(eItem.GUILD_CONTRIBUTION),
    ],
    checkTrial: [
      'GuildChangeBaseInfoBc',
      'GuildBossList',
      'GuildBossBattle',
      'GuildBossUpdateBc',
      'GuildBossTips',
      'GuildBossKillReward',
      itemCount(eItem.GUILD_TRIAL_CHALLENGE),
    ],
    showBargain: [
      'GuildBargainActivityBuy',
      'GuildBargainActivityInfo',
      'GuildBargainActivityBc',
      'GuildBargainActivity',
    ],
    showGuildNoctivagant: ['Noctivagant_Opening', 'Noctivagant_Change', 'GuildNoctivagantInfo'],
    showHall: ['FarmInfo', 'GuildApplyList', 'GuildApplyBc', 'GuildProcessApply'],
    showBuild: [
      'GuildConstructInfo',
      'GuildConstruct',
      'GuildConstructBoxReward',
      'GuildChangeBaseInfoBc',
      'MonthlyCardBc',
    ],
  };
  private readonly fn = new GuildFn(this, eFnId.guild);

  /**
   * Covers guild data that was loaded before this controller started. Otherwise the first run
   * comes with `GuildInfo`, through `follows`.
   */
  override init() {
    if (GuildProxy.re.guildInfoData) this.throttle();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.guild, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.guild, (isOpen) => this.fn.checkByUI(isOpen));
    return wishes;
  }

  /**
   * Runs all checks at once and without delay, despite its name.
   */
  throttle() {
    this.showBuild();
    this.showTechnology();
    this.showHall();
    this.checkTrial();
    this.showBargain();
    this.showGuildNoctivagant();
  }

  /** Shows a badge while the night tour is open and the player hasn't joined it. */
  showGuildNoctivagant() {
    const { re } = GuildNoctivagantProxy;
    this.fn.toggle(re.isOpening() && !re.isJoinActivity(), GuildConst.NOCTIVAGANT_RED_POINT_PATH);
  }

  /** Shows a badge if the player can open a chest in the guild donations, or donate free of charge. */
  showBuild() {
    const { guildInfoData: guild, guildBoxReceiveRefIds } = GuildProxy.re;
    const boxes = new GuildBuildBoxShowVO();
    boxes.setCurrentProgress(guild?.dailyGuildExp ?? 0);
    boxes.setReceiveBoxId(guildBoxReceiveRefIds);
    // Keeps free donations that are still cooling down, because their ready times are needed
    // below. With one option ready and another cooling, the badge is on and both times are passed
    // to `checkAgainAt`. Without a guild the list is empty and the badge goes off.
    const free = guild ? GuildBuildMoneyShowVO.all().filter((option) => option.isFree() && option.getCount() > 0) : [];
    const isFree = free.some((option) => !option.isCD());
    this.fn.toggle(!!guild && (boxes.isAnyReady() || isFree), GuildConst.BUILD_RED_POINT_PATH);
    for (const option of free) checkAgainAt(option.getReadyTime(), 'guildCtrlFn.showBuild');
  }

  showHall() {
    this.fn.toggle(GuildProxy.re.applyListCount > 0, GuildConst.HALL_APPLY_RED_POINT_PATH);
  }

  /** Shows a badge for each seller whose price the player can still lower. */
  showBargain() {
    const { re } = GuildBargainProxy;
    for (const [index, path] of bargains.entries()) {
      const start = longToNumber(re.activity[index]?.startTime);
      const end = re.endOf(start);
      // `start` also identifies the activity in the proxy's lookups. The end is exclusive: with an
      // end of 1000, the badge can show at server time 999 but not at 1000.
      this.fn.toggle(end > TimerUtils.serverTime && !re.getActivityBuy(start) && re.canBargain(start), path);
      checkAgainAt(end, 'guildCtrlFn.showBargain');
    }
  }

  checkTrial() {
    // Without guild data the level counts as 0. The required level itself is enough: if it is 3, a
    // guild of level 3 passes.
    const level = GuildProxy.re.guildInfoData?.baseInfo?.level ?? 0;
    const isOpen = level >= GameUtil.getConstantRefNumber('GUILD_BOSS_OPEN_TARGET_GUILD_LEVEL');
    this.fn.toggle(isOpen && GuildBossRefMgr.it.isShowRp, GuildConst.TRIAL_RED_POINT_PATH);
  }

  /** Shows a badge if the player can learn or upgrade a guild skill. */
  showTechnology() {
    const { guildInfoData, guildTechnologyInfoData } = GuildProxy.re;
    const guildLevel = guildInfoData?.baseInfo?.level ?? 0;
    const isAny = guildTechnologyInfoData.some(({ refId, level }) =>
      GuildTechnologyShowVO.create(refId, level, guildLevel).canRaise(),
    );
    // One skill that can be raised is enough, but only while guild skills are open to the player.
    const isOn = GuildProxy.re.guildSkillIsOpen().open && isAny;
    this.fn.toggle(isOn, GuildConst.TECHNOLOGY_RED_POINT_PATH, up);
  }
}

export const guildCtrlFn = new GuildCtrl();
