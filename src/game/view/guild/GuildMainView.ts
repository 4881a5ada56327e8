/** Main screen of the player's guild (商会), with buildings that open the guild's features. */
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { eGameServerMsgRefId } from '../../../core/defs/eGameServerMsgRefId';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Label, type Node, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdGuildBargainActivityVO } from '../../../gen/proto/guildBargain_pb';
import { GuildMainViewUI } from '../../../gen/ui/ui/guild/GuildMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { opens } from '../../../mg/view/common/opens';
import type { PlainScreen } from '../../../mg/view/common/screenArgs';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GuildBargainProxy } from '../../../model/guild/GuildBargainProxy';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { GuildMainShowVO } from '../../../model/guild/GuildMainShowVO';
import { GuildNoctivagantProxy } from '../../../model/guild/GuildNoctivagantProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { bbLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { InvestState } from '../../../runtime/net/protocol/enums';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { countDown } from '../common/countDown';

/**
 * Draws the guild from data that the proxies already hold, then requests fresh data and redraws
 * the affected parts as replies arrive. `reactions` connects each message to a small method:
 * `refresh` for the guild itself, `showSellers`, `showNight` and `showWar` for the features around
 * it. Taps on buildings check levels or opening conditions where these apply, and then push a
 * screen. A reminder from the chat is kept until the data for its screen has loaded, and `follow`
 * uses it up.
 */
declare global {
  interface ScreenArgs {
    /** `reminder` is the type of the chat message that the player has tapped. It decides which screen opens next. */
    GuildMainView: readonly [unused: unknown, reminder?: number] | undefined;
  }
}

const { GuildInfo, GuildChangeBaseInfo, GuildChangeBaseInfoBc, ItemBc, GuildProcessApply, GuildKickMember } = CmdCode;
const { GuildBargainActivityInfo, GuildBargainActivityBc, GuildNoctivagantInfo } = CmdCode;
const { GuildBossList, GuildConstructInfo, GuildMemberList, GuildExit, FuncOpenBc } = CmdCode;
const { InvestInfo, InvestStateBc } = CmdCode;

export class GuildMainView extends BaseMediator<GuildMainViewUI> {
  static override readonly NAME = 'GuildMainView';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildMainViewUI;

  /**
   * An empty object at first, so that tap handlers can read it before any data exists. `refresh`
   * replaces the object, so code that runs later has to read `this.guild` again instead of keeping
   * a reference.
   */
  private guild = new GuildMainShowVO();
  /**
   * Type of the chat message still to be followed, or 0 if there is none.
   */
  private reminder = 0;

  /** Returns false, so that an open guild screen is built again when the player taps a reminder in the chat. */
  override shows() {
    return false;
  }

  override onInitUI() {
    const { view } = this;
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.viewRes1.dataSource = eItem.GUILD_GOLD;
    view.viewRes2.dataSource = eItem.GUILD_CONTRIBUTION;
    // The screen can be opened without arguments or without a reminder. Both cases give 0.
    this.reminder = (this._args as ScreenArgs['GuildMainView'])?.[1] ?? 0;
    view.btnShop.visible = !SdkUtils.hideRecharge;
    this.bind();
    for (const [node, path] of this.badges) RPMgr.setNode(node, path);
    // This listener is registered by hand and isn't part of `reactions`, so `onClose` has to take
    // it off.
    EventCenter.ED.on(NotifyName.CmdGuildMemberTypeBC, this, this.refresh);
    this.setMusic(eBackgroundMusic.Guild);
    // Draws what is already known before any request is sent. Without guild data `refresh` returns
    // early, and the later `GuildInfo` message fills the screen.
    this.refresh();
    this.showSellers();
    this.showNight();
    this.showWar();
    // Waits two frames before sending requests, so that slow phones show the screen without delay.
    timer.frameOnce(2, this, this.ask);
  }

  private bind() {
    const { view } = this;
    const on = (node: Node, run: (event: PointerEvent) => unknown) => node.on(NodeEvent.Tap, this, run);
    // Passed as a function, so that `this.guild` can be read after `refresh` has replaced the
    // object. A ready-made value would hold the empty guild from the start.
    opens(view.btnHall, 'GuildHallDialog', () => TabArgs.create({ data: this.guild }));
    opens(view.btnRank, 'GuildListRankView');
    on(view.btnShop, (event) => ShopProxy.re.openShopViewById(eShopId.GuildShop, GuildMainView.NAME, null, event));
    on(view.btnDesc, () => UIHelper.showSysDescView(eSysType.guild));
    on(view.imgBadge, () => !this.guild.isCanChangeBadge() && UIHelper.showTips(Lang.p476));
    opens(view.imgBuild, 'GuildBuildDialog');
    // The required level is read at the time of the tap, not when the handler is bound.
    on(view.imgTechnology, (event) => this.openFrom(this.skillLevel, 'GuildTechnologyDialog', event));
    on(view.imgTrial, (event) => this.openFrom(this.bossLevel, 'GuildDungeonView', event));
    opens(view.imgNoctivagant, 'GuildNoctivagantMainView');
    opens(view.imgPublicity, 'GuildPublicityMainView');
    on(view.imgInvest, (event) => this.openWar(event));
    on(view.imgFeast, (event) => this.openFeast(event));
    for (const [index, { box }] of this.sellers.entries()) {
      ClickEffect.register(box);
      // Keeps the seller's index and not the activity, because the activities may arrive or change
      // after the handlers are bound.
      on(box, ({ target }) => this.openBargain(index, target));
    }
    const { imgBuild, imgTechnology, imgTrial, imgNoctivagant, imgPublicity, imgInvest, imgFeast } = view;
    for (const house of [imgBuild, imgTechnology, imgTrial, imgNoctivagant, imgPublicity, imgInvest, imgFeast])
      ClickEffect.register(house);
  }

  /**
   * Pairs of a node and the red point path that it displays. `onInitUI` registers them once, so a
   * new building with a badge needs its pair here.
   */
  private get badges(): [Node, string][] {
    const { view } = this;
    return [
      [view.imgBuildTag, GuildConst.BUILD_RED_POINT_PATH],
      [view.btnHall, GuildConst.HALL_RED_POINT_PATH],
      [view.imgTechnologyTag, GuildConst.TECHNOLOGY_RED_POINT_PATH],
      [view.imgTrialTag, GuildConst.TRIAL_RED_POINT_PATH],
      [view.imgNoctivagantTag, GuildConst.NOCTIVAGANT_RED_POINT_PATH],
      [view.imgInvestTag, RPPathMgr.prePath(eFnId.Invest)],
      [view.imgFeastTag, GuildConst.GuildFeastRPPath],
      [view.boxBargainTag1, GuildConst.GuildHaggleRPPath1],
      [view.boxBargainTag2, GuildConst.GuildHaggleRPPath2],
    ];
  }

  /** Loads all data of the guild again. If a request fails, the screen shows the data that it already has. */
  private ask() {
    // Nothing waits for these requests. The replies may come in any order, and each one updates
    // its own part of the screen through `reactions`.
    const { re } = GuildProxy;
    re.sendGuildInfoReqMsg();
    re.sendGuildSkillListReqMsg();
    re.sendGuildConstructInfoReqMsg();
    re.sendGuildLogInfoListReqMsg();
    re.sendGuildBossListReqMsg();
    re.sendGuildMemberListReqMsg();
    GuildBargainProxy.re.sendGuildBargainInfoActivityReqMsg();
    GuildNoctivagantProxy.re.sendGuildNoctivagantInfo();
    // These requests load data that players who have just joined the guild don't have yet.
    GuildFeastProxy.re.sendGuildFeastInfo();
    InvestProxy.re.sendInvestGuildInfo();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([GuildInfo, GuildChangeBaseInfo, GuildChangeBaseInfoBc, ItemBc, FuncOpenBc], () => this.refresh()),
    ...onAny([GuildProcessApply, GuildKickMember], () => GuildProxy.re.sendGuildInfoReqMsg()),
    // The income is calculated over the guild's members, so a new member list changes that label
    // and leaves the others as they are.
    [GuildMemberList]: () => this.showIncome(),
    [GuildExit]: () => this.destroy(),
    ...onAny([GuildBargainActivityInfo, GuildBargainActivityBc], () => this.showSellers()),
    ...onAny([NotifyName.Noctivagant_Change, NotifyName.Noctivagant_Opening, GuildNoctivagantInfo], () =>
      this.showNight(),
    ),
    ...onAny([InvestInfo, InvestStateBc], () => this.showWar()),
    // The boss list and the construction info are requested in `ask`. Their replies are the moment
    // at which the screen from the reminder can open with its data.
    [GuildBossList]: () => this.follow(eGameServerMsgRefId.guildBossTips, 'GuildDungeonView'),
    [GuildConstructInfo]: () => this.follow(eGameServerMsgRefId.guildConstructTips, 'GuildBuildDialog'),
  };

  /**
   * Opens `screen` if the player came from a chat message of the type `reminder`. Called when the data of `screen` has
   * loaded.
   */
  private follow(reminder: number, screen: PlainScreen) {
    // With the reminder for the boss list, the reply for construction doesn't match and opens
    // nothing, and the reminder stays for the right reply.
    if (this.reminder !== reminder) return;
    // Cleared before the screen opens. Otherwise the next reply of the same kind would push the
    // screen a second time.
    this.reminder = 0;
    ViewMgr.it.pushByName(screen);
  }

  override onClose() {
    // Removes the listeners registered with this screen as caller, such as the one for
    // `CmdGuildMemberTypeBC`. Without this they would call `refresh` on a closed screen.
    EventCenter.ED.offAllCaller(this);
    this.guild.clear();
  }

  // ---- guild data

  private refresh() {
    // Messages such as `ItemBc` can arrive before the guild info. The labels then stay as they
    // are.
    if (!GuildProxy.re.guildInfoData) return;
    this.guild = GuildMainShowVO.current();
    const { view, guild } = this;
    view.imgBadge.skin = guild.getBadgeSkin();
    view.lbName.text = guild.getName();
    view.lbId.text = String(guild.getID());
    view.lbCurNum.text = String(guild.getMemberCount());
    // Forms the second half of a pair with `lbCurNum`: 12 members out of 30 are shown as "12" and
    // "/30".
    view.lbTotalNum.text = `/${guild.getMemberLimitCount()}`;
    view.lbJob.text = `(${guild.getJob()})`;
    view.lbPower.text = MathUtil.brief(guild.getPower());
    view.lbLv.text = `Lv.${guild.getLevel()}`;
    view.lbAnnouncement.text = guild.getAnnouncement();
    // Gray is only a visual hint and doesn't block the tap. `openFrom` compares with the same
    // level, so keep the two conditions in step.
    view.imgTechnology.gray = guild.getLevel() < this.skillLevel;
    view.imgTrial.gray = guild.getLevel() < this.bossLevel;
    this.showIncome();
  }

  private showIncome() {
    this.view.lbMakeMoney.text = `${MathUtil.brief(GuildProxy.re.calcGuildMemberMakeMoneySpeed())}/${Lang.p159}`;
  }

  private showNight() {
    this.view.boxNoctivagantOpen.visible = GuildNoctivagantProxy.re.isOpening();
  }

  // ---- guild war

  private showWar() {
    const { imgInvestTag, imgInvestTips } = this.view;
    const info = InvestProxy.re.getInvestInfoVO();
    // The player must have unlocked the feature, and separately the war must be running. The tag
    // and the tips below combine these two conditions in different ways.
    const isOpen = OpenMgr.checkOpenId(eFnId.Invest);
    const isSettling = info?.state === InvestState.show;
    // Without war info `isActOpen` isn't called, and the tag turns gray as if the war were closed.
    imgInvestTag.gray = !isOpen || !info?.isActOpen();
    // The tips appear in just two states, `show` and `fight`, and only for players who have
    // unlocked the feature.
    imgInvestTips.visible = isOpen && (isSettling || info?.state === InvestState.fight);
    // Image 12 belongs to the state `show`. Every other state sets image 11, which matters for
    // `fight` alone, because the tips are hidden in the rest.
    imgInvestTips.skin = `ui/privilege/tq_img_${isSettling ? 12 : 11}.png`;
  }

  private openWar(event: PointerEvent) {
    // A player without access stops here and doesn't get the message about a closed war as well.
    if (!OpenMgr.checkTipsOpen(eFnId.Invest, event)) return;
    // Missing war info counts as closed and leads to the tip.
    if (InvestProxy.re.getInvestInfoVO()?.isActOpen()) ViewMgr.it.pushFrom(event.target, 'InvestMain');
    else UIHelper.showTips(Lang.m195);
  }

  // ---- sellers who offer guild discounts

  private get sellers(): { box: Node; label: Label; activity?: CmdGuildBargainActivityVO }[] {
    // Built anew on each access, so it joins the fixed nodes with the activities of the moment.
    // With a single activity in the proxy, the second entry has `activity` undefined, and callers
    // must allow for that.
    const { boxGuildBargain1, lbBargain1, boxGuildBargain2, lbBargain2 } = this.view;
    const [first, second] = GuildBargainProxy.re.activity;
    return [
      { box: boxGuildBargain1, label: lbBargain1, activity: first },
      { box: boxGuildBargain2, label: lbBargain2, activity: second },
    ];
  }

  /** Shows the sellers who are visiting the guild, with the time until they leave. */
  private showSellers() {
    const isOpen = OpenMgr.checkOpenId(eFnId.guildBargain);
    for (const { box, label, activity } of this.sellers) {
      // An end of 0 means that there is no visit to count down, either because the feature is
      // locked or because this place has no activity.
      const end = isOpen && activity ? GuildBargainProxy.re.endOf(longToNumber(activity.startTime)) : 0;
      const leave = () => Object.assign(box, { visible: false });
      // Must come before `countDown`. A seller hidden by an earlier `leave` has to appear again,
      // and if `leave` is called at once, this line mustn't undo it.
      box.visible = true;
      countDown(label, end, leave, (left) => TimerUtils.leftTime(left, 'hh:mm:ss'));
    }
  }

  private openBargain(index: number, target: PointerEvent['target']) {
    // Read at the time of the tap, so the screen gets the latest activity of this seller.
    const { activity } = this.sellers[index];
    if (!activity) return bbLog.error(`Seller ${index + 1} of the guild discount has no data`);
    ViewMgr.it.pushFrom(target, 'LocalGuildBargainView', [activity]);
  }

  // ---- buildings that open guild features

  private get skillLevel() {
    // Guild level needed for the technology building. Both the gray image and the tap handler use
    // it.
    return GuildProxy.re.guildSkillIsOpen().openLevel;
  }

  private get bossLevel() {
    // Guild level needed for the trial building, taken from the game's constants, so it can change
    // with the configuration.
    return GameUtil.getConstantRefNumber('GUILD_BOSS_OPEN_TARGET_GUILD_LEVEL');
  }

  private openFeast(event: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.guildFeast, event)) return;
    // Binds the tapped building to the feast screen before the notification goes out, so that
    // whoever opens the screen on it finds the binding.
    BeMgr.it.bindView('GuildFeastMain', BeTransVO.create(event.target));
    this.sendNotification(NotifyName.Open_GuildFeastMain);
  }

  /** Opens a screen if the guild has reached the required level. */
  private openFrom(level: number, screen: PlainScreen, event: PointerEvent) {
    // The required level itself is enough: with a requirement of 5, level 4 gets the tip with the
    // number 5, and level 5 opens the screen. Before the guild data arrives, the level comes from
    // the empty guild object.
    if (this.guild.getLevel() < level) UIHelper.showTips(StringUtil.format(Lang.p477, level));
    else ViewMgr.it.pushFrom(event.target, screen);
  }
}
