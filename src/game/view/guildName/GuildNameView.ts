/** Screen of the guild prefix (商会同名): members add their guild's prefix to their names, and claim rewards. */
import { Day, Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGameServerMsgRefId } from '../../../core/defs/eGameServerMsgRefId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { Handler, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { GuildNameViewUI } from '../../../gen/ui/ui/guildName/GuildNameViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GuildNameProxy } from '../../../model/guild/GuildNameProxy';
import { eGuildNameTask } from '../../../model/guild/GuildNameTaskVO';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { RPGuildNamePath } from '../../../model/guild/RPGuildNamePath';
import { GlobalData } from '../../../model/player/GlobalData';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel, CmdEnumActivityType, CmdMemberType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { GuildNameItem } from './item/GuildNameItem';

/**
 * Takes a guild from choosing its prefix to members putting it before their names, and shows the
 * tasks of the selected tab. `onInitUI` draws from the data already present and then requests
 * fresh data, whose arrival runs the same drawing methods through `reactions`. `showProgress`
 * leaves the inputs alone, but `updateUIState` fills them again, so it must not run on every
 * broadcast. The buttons for prefix and name only send the typed text to be checked.
 */
const { Gather, SameName } = eGuildNameTask;
const { DyGuildNameInfo, DyGuildNameBc, DyGuildNameReward, DyGuildNameRewardBc, ChatRefMsg } = CmdCode;
const { DyGuildNameChangeAffix, DyGuildNameChangePlayerName, GuildExitBc, GuildMemberTypeBc, GuildInfo } = CmdCode;
/** Maximum number of characters in the player's own name, and in the whole name with the guild's prefix. */
const [OWN, WHOLE] = [4, 6];
/**
 * Counted in seconds, because `tickCooling` takes off one each second.
 */
const COOLING = 60;
/**
 * Spreading splits the text by code points, so an emoji made of a surrogate pair counts as one
 * character and isn't cut in half.
 */
const first = (text: string, count: number) => [...text].slice(0, count).join('');

export class GuildNameView extends BaseActivityMediator<GuildNameViewUI> {
  static override readonly NAME = 'GuildNameView';
  static override readonly fnId = eFnId.guildMass;
  override readonly layout = GuildNameViewUI;

  private type = Gather;
  private cooling = 0;
  /**
   * Prefix at the time of the last `updateUIState`; a different one means that the boxes and
   * inputs are out of date.
   */
  private shownPrefix = '';

  override getActivityType() {
    return CmdEnumActivityType.DyGuildName;
  }

  override getActivityId() {
    return GuildNameProxy.re.vo?.activityId ?? '';
  }

  override onInitUI() {
    const { view } = this;
    closeWithActivity(this, this.getActivityId());
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.textInput1.maxChars = GameUtil.getConstantRefNumber('GUILDMASS_LIMITCHAR1');
    view.textInput2.maxChars = GameUtil.getConstantRefNumber('GUILDMASS_LIMITCHAR2');
    view.textInput2.on(NodeEvent.Blur, this, this.completeName);
    view.btn1.on(NodeEvent.Tap, this, this.choosePrefix);
    view.btn2.on(NodeEvent.Tap, this, this.changeName);
    view.btnMsg.on(NodeEvent.Tap, this, this.callPresident);
    view.btnGo.on(NodeEvent.Tap, this, this.findGuild);
    // Tabs count from 0 and task types from 1, so a type's tab is at `type - 1`, and the handler
    // below adds the 1 again.
    for (const type of [Gather, SameName])
      RPMgr.setNode(view.listTitle.items[type - 1], RPGuildNamePath.typePath(type));
    view.listTitle.selectHandler = Handler.build(this, (index: number) => this.select(index + 1));
    view.listTitle.selectedIndex = 0;
    this.updateGuild();
    // Called directly, so that the first tab is filled whether or not setting the index has run
    // the handler.
    this.select(Gather);
    this.showDates();
    // The page is already drawn at this point; the reply draws it again through `reactions`.
    GuildNameProxy.re.sendDyGuildNameInfo();
    PlayerProxy.re.sendPlayerGetAttrs();
  }

  protected override readonly reactions: Reactions = {
    ...onAny(
      [
        DyGuildNameInfo,
        DyGuildNameReward,
        DyGuildNameChangeAffix,
        DyGuildNameChangePlayerName,
        GuildExitBc,
        GuildMemberTypeBc,
        GuildInfo,
        CmdCode.GuildExit,
      ],
      () => {
        this.showProgress();
        this.updateUIState();
      },
    ),
    // Doesn't always call `updateUIState`, because that would overwrite a name that the player is typing.
    [DyGuildNameBc]: () => this.showProgress(),
    [DyGuildNameRewardBc]: () => {
      this.showProgress();
      // With a new prefix the player may need another box, such as the name input instead of the
      // reminder, so here the inputs are refilled even while someone is typing.
      if (GuildNameProxy.re.prefixName !== this.shownPrefix) this.updateUIState();
    },
    [ChatRefMsg]: () => this.coolDown(),
  };

  private showProgress() {
    this.updateGuild();
    this.updateTasks();
  }

  // ---- dates of the activity

  private showDates() {
    const { vo } = GuildNameProxy.re;
    const [from, to] = [vo?.startTime ?? 0, vo?.endTime ?? 0].map((time) => TimerUtils.timeFormat(time, 'MM.dd'));
    this.view.lbTopTips3.text = `${from}-${to}`;
    // When the activity ends, the screen tells the player so and closes itself.
    const ended = () => {
      UIHelper.showTips(Lang.p181);
      this.destroy();
    };
    // The days appear only while more than one is left: 30 hours show a day part, 5 hours only
    // hours, minutes and seconds.
    const textOf = (left: number) => TimerUtils.leftTime(left, left > Day ? `dd${Lang.xf08}hh:mm:ss` : 'hh:mm:ss');
    countDown(this.view.lbTopTips5, () => GuildNameProxy.re.vo?.endTime ?? 0, ended, textOf);
  }

  // ---- tasks, and the names to choose

  private select(type: eGuildNameTask) {
    // The type must be stored first, because both updates below read it.
    this.type = type;
    this.view.titleName.text = type === Gather ? Lang.gm05 : Lang.gm06;
    this.view.lbTopTips1.text = type === Gather ? Lang.gm09 : Lang.gm10;
    this.updateUIState();
    this.updateTasks();
  }

  private updateTasks() {
    const tasks = GuildNameProxy.re.getTaskInfoList().filter(({ type }) => type === this.type);
    GameUtil.setList(this.view.listTask, tasks, GuildNameItem);
  }

  private get isMember() {
    return GlobalData.player.guildId > 0;
  }

  private updateGuild() {
    const { view, isMember } = this;
    view.boxNoGuild.visible = !isMember;
    view.imgTips.visible = isMember;
    // There are three cases: the prefix, one text for a guild that has none yet, and another for a
    // player without a guild.
    view.lbGuildName.text = isMember ? GuildNameProxy.re.prefixName || Lang.zz107 : Lang.p176;
  }

  /** Shows what the player can do: choose the guild's prefix, change their own name, or remind the president. */
  private updateUIState() {
    const { view } = this;
    const { prefixName } = GuildNameProxy.re;
    this.shownPrefix = prefixName;
    // Everything is hidden first, so each branch below needs to show only its own parts.
    view.boxState1.visible = view.boxState2.visible = view.btnMsg.visible = false;
    view.lblTips.text = '';
    if (!this.isMember) return;
    // The first match wins. The `Gather` tab has only a hint; on the other tab an existing prefix
    // leads to the name input for everyone, so the president gets the prefix input only while
    // there is no prefix.
    if (this.type === Gather) view.lblTips.text = Lang.gm07;
    else if (prefixName) this.showName();
    else if (GuildProxy.re.powerType === CmdMemberType.PRESIDENT) {
      view.boxState1.visible = true;
      view.textInput1.prompt = Lang.zz102;
      // Suggests the first two characters of the guild's name, so 云上商会 gives 云上.
      view.textInput1.text = first(GuildProxy.re.guildInfoData?.baseInfo?.name ?? '', 2);
    } else {
      view.lblTips.text = Lang.gm08;
      view.btnMsg.visible = true;
    }
  }

  private showName() {
    const { boxState2, textInput2, btn2 } = this.view;
    const { isNamed } = GuildNameProxy.re;
    const { nickname } = GlobalData.player;
    boxState2.visible = true;
    // Once the name has been changed, the input shows the real name and is locked together with
    // its button; before that it holds a suggestion that can be edited.
    textInput2.text = isNamed ? first(nickname, WHOLE) : this.proposal;
    textInput2.editable = !isNamed;
    btn2.disabled = btn2.gray = isNamed;
    btn2.label = isNamed ? Lang.zz106 : Lang.zz105;
  }

  private get proposal() {
    // A prefix of two characters and four of the player's own make the full six: 云上 and 清风明月夜 give
    // 云上清风明月.
    return GuildNameProxy.re.prefixName + first(GlobalData.player.nickname, OWN);
  }

  // ---- buttons and input

  /** Adds the guild's prefix to the typed name if it is missing. */
  private completeName() {
    const { textInput2 } = this.view;
    const { prefixName } = GuildNameProxy.re;
    // A locked input holds the player's final name, which must not be altered.
    if (!textInput2.editable || textInput2.text.startsWith(prefixName)) return;
    // The cut comes after joining, so the prefix survives and the end of the typed name is lost if
    // the whole is too long. An emptied input gets the suggestion back.
    textInput2.text = textInput2.text ? first(prefixName + textInput2.text, textInput2.maxChars) : this.proposal;
  }

  private choosePrefix() {
    const text = this.view.textInput1.text.trim();
    if (!text) return UIHelper.showTips(Lang.c89);
    GuildNameProxy.re.sendDyGuildNameCheckAffix(text);
  }

  private changeName() {
    // The prefix alone doesn't count as a name, so it is refused like an empty input.
    const text = this.view.textInput2.text.trim();
    if (!text || text === GuildNameProxy.re.prefixName) return UIHelper.showTips(Lang.c90);
    GuildNameProxy.re.sendDyGuildNameCheckPlayerName(text);
  }

  private findGuild({ target }: PointerEvent) {
    // If the guild function isn't open to the player yet, this screen stays; otherwise the list of
    // guilds takes its place.
    if (!OpenMgr.checkOpenId(eFnId.guild)) return UIHelper.showTips(Lang.p171);
    ViewMgr.it.pushFrom(target, 'GuildListDialog');
    this.destroy();
  }

  // ---- reminder for the president

  private callPresident() {
    ChatProxy.re.sendChatRefMsgReqMsg(eGameServerMsgRefId.guildName, ChatChannel.Guild);
  }

  /**
   * Starts when the chat message is reported, not at the tap, so a reminder that never went
   * through doesn't block the button.
   */
  private coolDown() {
    UIHelper.showTips(Lang.zz108);
    this.cooling = COOLING;
    timer.loop(Second, this, this.tickCooling);
    // Shows the full 60 at once; the first tick comes only a second later.
    this.showCooling();
  }

  private tickCooling() {
    this.cooling--;
    // The loop is found by its caller and method, so both must be the same as in `coolDown`.
    if (this.cooling <= 0) timer.clear(this, this.tickCooling);
    // This also runs at 0, which enables the button again and restores its normal label.
    this.showCooling();
  }

  private showCooling() {
    const { btnMsg } = this.view;
    btnMsg.disabled = btnMsg.gray = this.cooling > 0;
    btnMsg.label = this.cooling > 0 ? StringUtil.format(Lang.zz109, this.cooling) : '提醒会长';
  }
}
