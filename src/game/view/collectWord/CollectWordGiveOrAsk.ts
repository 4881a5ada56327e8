/**
 * Dialog that lists friends and guild members, so that the player can give them a collected word or ask them for one.
 */
import { ECollectWordGiveOrAsk } from '../../../core/defs/ECollectWordGiveOrAsk';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { Handler, NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import type { CmdCollectWordGiveTimesInfo, CmdCollectWordOtherPlayerItemInfo } from '../../../gen/proto/collectWord_pb';
import { CollectWordGiveOrAskUI } from '../../../gen/ui/ui/collectWord/CollectWordGiveOrAskUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CollectWordProxy } from '../../../model/collectWord/CollectWordProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdCollectWordAskType, CmdCollectWordGiveType } from '../../../runtime/net/protocol/enums';
import { confirmGift, wordName } from './giveWord';
import { type WordPartner, WordPartnerItem } from './item/WordPartnerItem';

/**
 * Loads players for the selected word and lets the player give it to them or ask them for it,
 * depending on the mode in the arguments. Selecting a tab fetches its list if needed, sorts it and
 * draws it; the fetched lists are kept per tab while the dialog lives. Both kinds of players are
 * turned into the same sort of row, so one list component serves both modes. Replies and item
 * changes redraw the rows from the stored lists without fetching them again.
 */
declare global {
  interface ScreenArgs {
    CollectWordGiveOrAsk: readonly [activityId: string, mode: ECollectWordGiveOrAsk];
  }
}

/**
 * Indexes of the tabs, also used as keys of the stored lists.
 */
const [FRIENDS, GUILD] = [0, 1];
const [HAS, HAS_NOT] = ['#2f8a3a', '#b23a22'];
const { Type_Direct_Ask } = CmdCollectWordAskType;

type Owner = CmdCollectWordOtherPlayerItemInfo;

export class CollectWordGiveOrAsk extends BaseMediator<CollectWordGiveOrAskUI> {
  static override readonly NAME = 'CollectWordGiveOrAsk';
  override readonly layout = CollectWordGiveOrAskUI;

  /**
   * -1 until the first selection. Starting at 0 would make that selection look like a repeat, and
   * the friends would never load.
   */
  private tab = -1;
  /** Players who can receive the chosen word, by tab (friends, guild). Each tab loads its list once. */
  private readonly receivers = new Map<number, CmdCollectWordGiveTimesInfo[]>();
  /** Players who can be asked for the chosen word, by tab (friends, guild). Each tab loads its list once. */
  private readonly owners = new Map<number, Owner[]>();

  private get activityId() {
    return this.getArgs<'CollectWordGiveOrAsk'>()[0];
  }

  private get isGiving() {
    return this.getArgs<'CollectWordGiveOrAsk'>()[1] === ECollectWordGiveOrAsk.Give;
  }

  /**
   * Shared with the other screens through the proxy and read anew on each access. 0 means that no
   * word is selected.
   */
  private get word() {
    return CollectWordProxy.re.curSelectWordId ?? 0;
  }

  override onInitUI() {
    const { tab, btnAll, lbTitle } = this.view;
    lbTitle.text = (this.isGiving ? Lang.w237 : Lang.w238) + wordName(this.word);
    btnAll.visible = !this.isGiving;
    btnAll.on(NodeEvent.Tap, this, this.askAll);
    tab.labels = Lang.CollectWordTabName1.join(',');
    tab.selectHandler = Handler.build(this, this.select);
    this.showOwned();
    // Called directly for the first tab. The method ignores a repeat, so it doesn't matter if
    // setting the index of the tab bar calls it once more.
    void this.select(FRIENDS);
  }

  private showOwned() {
    this.view.lbWord.text = `拥有 ${ItemProxy.re.getCount(this.word)}`;
  }

  private async select(tab: number) {
    if (tab === this.tab) return;
    // A player without a guild is sent back to the friends. The current tab is still unchanged at
    // this point, so the list on display stays valid.
    if (tab === GUILD && GlobalData.player.guildId <= 0) {
      this.view.tab.selectedIndex = FRIENDS;
      return UIHelper.showTips(Lang.w76);
    }
    // Set before the request, so that the check after the wait can tell whether another tab was
    // selected meanwhile.
    this.tab = tab;
    this.view.tab.selectedIndex = tab;
    const { re } = CollectWordProxy;
    const isGuild = tab === GUILD;
    // Read before the first `await`, because the dialog may have closed afterwards.
    const { isGiving } = this;
    if (isGiving && !this.receivers.has(tab))
      this.receivers.set(tab, await re.sendCollectWordOtherPlayerGiveTimesInfo(this.activityId, isGuild));
    if (!isGiving && !this.owners.has(tab))
      this.owners.set(tab, await re.sendCollectWordOtherPlayerItemInfo(this.activityId, this.word, isGuild));
    // A reply may come late. If the player went from friends to guild while the friends were
    // loading, the friends are stored under their own tab but not drawn over the guild.
    if (this._isClose || tab !== this.tab) return;
    // Sorting happens here and not in the drawing method, so rows keep their places when a request
    // or a gift redraws the list. In giving mode there are no owners, and this does nothing.
    this.sortOwners();
    this.draw();
  }

  /**
   * Time from which this player can be asked again for the word; 0 if there is no record of it.
   */
  private nextAskTime({ targetId }: Owner) {
    return CollectWordProxy.re.getCollectWordVO(this.activityId)?.nextAskTime(targetId, this.word) ?? 0;
  }

  /**
   * Sorts the other players: first those who can be asked for the chosen word, then those who were asked recently, then
   * those who don't have the word. In each group, players who are online come first.
   */
  private sortOwners() {
    // Gives 0, 1 or 2, and lower comes first. At server time 400, a player with the word and a
    // next time of 300 gets 0, and one with 500 gets 1. A player without the word gets 2, whatever
    // the time.
    const order = (one: Owner) => (one.haveCount <= 0 ? 2 : Number(this.nextAskTime(one) >= TimerUtils.serverTime));
    this.owners
      .get(this.tab)
      ?.sort((a, b) => order(a) - order(b) || Number(b.online) - Number(a.online) || a.targetId - b.targetId);
  }

  /**
   * Builds all rows anew from the stored list of the current tab, so counts and waiting times are
   * up to date after each call. A missing list counts as empty.
   */
  private draw() {
    const { list, btnAll } = this.view;
    const rows = this.isGiving
      ? (this.receivers.get(this.tab) ?? []).map((one) => this.receiverRow(one))
      : (this.owners.get(this.tab) ?? []).map((one) => this.ownerRow(one));
    GameUtil.setList(list, rows, WordPartnerItem);
    // The hint about an empty list is meant for the friends only, while the button below is
    // disabled for any empty list.
    EmptyTip.checkTip(!rows.length && this.tab === FRIENDS, Lang.w75, list);
    btnAll.disabled = btnAll.gray = !rows.length;
  }

  private receiverRow(one: CmdCollectWordGiveTimesInfo): WordPartner {
    // Taken when the row is drawn, so the gift sent after the confirmation is the word that the
    // row was made for.
    const { word, activityId } = this;
    const { targetId, targetName, giveTimes, fromPlayerPersonality, vipLevel } = one;
    const give = () => {
      // Checked again at the tap, because the count may have changed since the row was drawn.
      if (!ItemProxy.re.getCount(word)) return UIHelper.showTips(Lang.p852);
      confirmGift(word, targetName, async () => {
        const { Type_Direct_Give } = CmdCollectWordGiveType;
        await CollectWordProxy.re.sendCollectWordGive(activityId, targetId, word, Type_Direct_Give);
        // This is the object in the stored list, so the next drawing shows the new count without
        // another request. It is raised only after the server call has finished: 2 gifts become 3.
        // The dialog may have closed during the wait, hence the check before drawing.
        one.giveTimes++;
        if (!this._isClose) this.draw();
      });
    };
    return {
      playerId: targetId,
      name: targetName,
      personality: fromPlayerPersonality,
      vipLevel,
      aside: `已赠送${StringUtil.format(Lang.l80, giveTimes)}`,
      yes: { label: Lang.w237, gray: !ItemProxy.re.getCount(word), act: give },
    };
  }

  /**
   * Whether the player has the word decides the text, its colour and the grey button. A next time
   * of 0 is passed on as 1, which is long past but, unlike 0, not falsy.
   */
  private ownerRow(one: Owner): WordPartner {
    const { targetId, targetName, haveCount, playerPersonality, vipLevel } = one;
    const has = haveCount > 0;
    return {
      playerId: targetId,
      name: targetName,
      personality: playerPersonality,
      vipLevel,
      aside: StringUtil.format(has ? Lang.m260 : Lang.m261, wordName(this.word)),
      color: has ? HAS : HAS_NOT,
      waitsUntil: this.nextAskTime(one) || 1,
      yes: {
        label: Lang.w238,
        gray: !has,
        act: () => CollectWordProxy.re.sendCollectWordAsk(this.activityId, targetId, this.word, Type_Direct_Ask),
      },
    };
  }

  private askAll() {
    const now = TimerUtils.serverTime;
    // One player who has the word and whose waiting time is over is enough. The comparison is the
    // exact opposite of the one used for sorting, so a time equal to now still counts as waiting.
    // A list that hasn't loaded gives a tip as well.
    const canAsk = this.owners.get(this.tab)?.some((one) => one.haveCount > 0 && this.nextAskTime(one) < now);
    if (!canAsk) return UIHelper.showTips(Lang.m270);
    const isGuild = this.tab === GUILD;
    // Sends a single request with target id 0 instead of one per player; the last argument tells
    // whether it is for the guild or the friends.
    CollectWordProxy.re.sendCollectWordAsk(this.activityId, 0, this.word, Type_Direct_Ask, undefined, isGuild);
  }

  protected override readonly reactions = onAny(
    [CmdCode.CollectWordGive, CmdCode.CollectWordAsk, CmdCode.ItemBc],
    () => {
      this.showOwned();
      // Before the first selection there is no tab to draw. Afterwards the rows are redrawn in
      // their present order, with new counts and waiting times.
      if (this.tab >= 0) this.draw();
    },
  );
}
