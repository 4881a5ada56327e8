/** Tab page of the player profile where the player chooses a portrait, a portrait frame or a chat bubble. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { IdentityPersonalityScriptUI } from '../../../gen/ui/ui/identity/IdentityPersonalityScriptUI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';
import { type Decoration, decorationsOf, isOwned, previewDecoration, validityText } from './decorations';
import { IdentityUseAvatar } from './item/IdentityUseAvatar';
import { IdentityUseAvatarFrame } from './item/IdentityUseAvatarFrame';
import { IdentityUseChatBubble } from './item/IdentityUseChatBubble';

/**
 * Lets one page serve three kinds of decoration, with a matching cell class for each. The caller
 * passes the kind to flush, which loads and sorts the rows, and then calls resetPoint to select
 * the first one. The selection drives the preview, the texts and the state of the button. The use
 * method repeats the same ownership checks on a tap, so the button's look and its effect follow
 * one rule.
 */
const { avatar, avatarFrame, chatBubble } = CmdPlayerPersonalityType;
const cells = {
  [avatar]: IdentityUseAvatar,
  [avatarFrame]: IdentityUseAvatarFrame,
  [chatBubble]: IdentityUseChatBubble,
};

export class IdentityPersonalityScript extends IdentityPersonalityScriptUI {
  static readonly NAME = 'IdentityPersonalityScript';
  override $varName = IdentityPersonalityScript.NAME;

  /**
   * 0 means that no supported kind has been set; refresh, showSelected and use then do nothing.
   */
  private kind: keyof typeof cells | 0 = 0;
  private rows: Decoration[] = [];

  constructor() {
    super();
    this.btnUse.on(NodeEvent.Tap, this, this.use);
  }

  flush(kind: CmdPlayerPersonalityType) {
    // The keys of cells decide which kinds are supported. A title kind is not among them, so it
    // becomes 0 and the list is emptied.
    this.kind = kind in cells ? (kind as keyof typeof cells) : 0;
    this.rows = this.kind ? decorationsOf(this.kind).sort(byUse(this.kind)) : [];
    const cell = this.kind ? cells[this.kind] : undefined;
    GameUtil.setSelectableList(this.list, this.rows, cell, () => this.showSelected());
  }

  resetPoint() {
    this.list.scrollTo(0);
    this.list.selectedIndex = 0;
  }

  refresh() {
    if (!this.kind) return;
    // Redraws the cells without sorting again. The rows keep their places after an item is put on,
    // so the selected index still means the same decoration until the next flush.
    this.list.refresh();
    this.showSelected();
  }

  private get selected() {
    // Undefined when nothing is selected or the list is empty, which both callers check.
    return this.rows[this.list.selectedIndex];
  }

  private showSelected() {
    const { kind, selected } = this;
    if (!kind || !selected) return;
    previewDecoration(this, kind, selected.id);
    this.lblCondition.text = selected.desc || Lang.p623;
    this.lblDays.text = validityText(selected);
    this.lblLimit.text = '';
    // Ownership is tested first, then use: a missing item offers the way to get it, the worn one
    // is marked as on, and another owned one can be put on.
    if (!isOwned(selected.id)) dressButton(this.btnUse, 'way', Lang.p773);
    else if (PlayerProxy.re.isWearPersonality(kind, selected.id)) dressButton(this.btnUse, 'on', Lang.p312);
    else dressButton(this.btnUse, 'main', Lang.p627);
  }

  private use() {
    const { kind, selected } = this;
    if (!kind || !selected) return;
    // An item that the player lacks opens its details instead of sending a request.
    if (!isOwned(selected.id)) return ItemUtils.showCommonItemDetail(new ItemVO(selected.id, 1));
    if (PlayerProxy.re.isWearPersonality(kind, selected.id)) return UIHelper.showTips(Lang.p312);
    PlayerProxy.re.requestChangePlayerPersonality(kind, selected.id);
  }
}

/** Sorts the item in use first, then the other items that the player owns. */
function byUse(kind: CmdPlayerPersonalityType) {
  // Gives 0 to the item in use, 1 to an owned one and 2 to the rest. The test for use comes first,
  // so a worn item gets 0 whatever isOwned says.
  const rankOf = ({ id }: Decoration) => (PlayerProxy.re.isWearPersonality(kind, id) ? 0 : isOwned(id) ? 1 : 2);
  // The sort value decides only between equal ranks. Two owned items with sort values 5 and 3 give
  // 0 || 2, so the one with 3 comes first.
  return (a: Decoration, b: Decoration) => rankOf(a) - rankOf(b) || a.sort - b.sort;
}
