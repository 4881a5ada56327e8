/** Screen that shows a suit or an outfit from a chat message, and the player who sent it. */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../core/text/Lang';
import { type Node, NodeEvent, type PointerEvent, Tween } from '../../../engine';
import type { CmdChatPlayer } from '../../../gen/proto/chat_pb';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressSuitUpgradeView } from './DressSuitUpgradeView';
import { DressShareClothes } from './item/DressShareClothes';
import { DressSharePlayer } from './item/DressSharePlayer';
import { sharedBackground } from './item/sharedBackground';

/**
 * Shows the given suit or loose garments on the character of the base screen, without that
 * screen's arrows, reward and upgrade panel. begin takes the place of the base class's setup: it
 * hides those parts and then dresses the character, by way of showHeader for a suit or showLook
 * for loose garments. The sender's card and the list of garments are laid on top, and each slides
 * in and out by itself. The field shown decides which of the two cases applies.
 */
declare global {
  interface ScreenArgs {
    DressSuitPreView: readonly [
      sender: CmdChatPlayer | undefined,
      suit?: ClothingSuitRef | null,
      clothes?: readonly number[] | null,
      background?: string | null,
    ];
  }
}

const SLIDE = 250;
/**
 * Left margins of the card when shown and when tucked away, and its lower margin. Tucking it away
 * moves it 280 pixels to the left.
 */
const [CARD_IN, CARD_OUT, CARD_BOTTOM] = [-20, -300, 100];
/** Space below the character in layout pixels, for the card of the player who shared the outfit in the chat. */
const FEET = 280;
/**
 * Lower margin of the list of garments when open and when closed. Closed, its lower edge lies 830
 * pixels below that of the view.
 */
const [PANEL_IN, PANEL_OUT] = [0, -830];

export class DressSuitPreView extends DressSuitUpgradeView {
  static override readonly NAME = 'DressSuitPreView';

  /**
   * Set only if the screen was opened with a suit. It stays null for loose garments, even if they
   * turn out to form a suit.
   */
  private shown: ClothingSuitRef | null = null;
  private card: DressSharePlayer | null = null;
  private pieces: DressShareClothes | null = null;

  /**
   * The base class reads the suit through this getter, so the override replaces its list and
   * index, which this screen leaves empty.
   */
  protected override get suit() {
    return this.shown ?? undefined;
  }

  protected override begin() {
    const { view } = this;
    const [sender, suit, clothes, background] = this.getArgs<'DressSuitPreView'>();
    for (const node of [view.boxReward, view.btnPrev, view.btnNext, view.boxPanel, view.imgLoading])
      node.visible = false;
    // Must be set before showHeader runs, which dresses the character only if there is a suit
    // here.
    this.shown = suit ?? null;
    if (!suit && !clothes) {
      UIHelper.showTips(Lang.m203);
      return;
    }
    // If both are given, the garments of the suit win over the loose ones.
    const look = suit?.clothingRefIds ?? clothes ?? [];
    if (suit) this.showHeader(suit);
    else this.showLook(look, background);
    if (sender) this.placeCard(sender);
    if (look.length) this.placePieces(sender?.playerId ?? 0, look);
  }

  private showLook(look: readonly number[], background?: string | null) {
    const { boxHeader, imgBg } = this.view;
    const known = sharedBackground(background);
    // A missing or unknown background leaves the skin as it is.
    if (known) imgBg.skin = known;
    boxHeader.visible = false;
    // The header stays hidden until the garments are on. Then it appears only if toSuitRef finds a
    // suit for them.
    this.dress(look, () => {
      const made = ClothingSuitRefMgr.it.toSuitRef(look);
      boxHeader.visible = !!made;
      if (made) this.showHeader(made);
    });
  }

  protected override showHeader(suit: ClothingSuitRef) {
    super.showHeader(suit);
    // Dresses the character here because begin skips the base class's showSuit, which does it
    // otherwise. For loose garments the character is already dressed when showLook calls this, so
    // only the texts change.
    if (this.shown) this.dress(suit.clothingRefIds);
  }

  private placeCard(sender: CmdChatPlayer) {
    // begin runs again when the open screen is reopened. Without this, the old card would stay
    // under the new one.
    this.card?.destroy();
    const card = this.view.addChild(new DressSharePlayer());
    this.card = card;
    this.view.boxAvatar.bottom = FEET;
    card.setData(sender);
    Object.assign(card, { left: CARD_IN, bottom: CARD_BOTTOM });
    let isIn = true;
    card.btnArrow.on(NodeEvent.Tap, this, () => {
      isIn = !isIn;
      card.btnArrow.rotation = isIn ? 0 : 180;
      card.boxContent.visible = isIn;
      slide(card, { left: isIn ? CARD_IN : CARD_OUT });
    });
  }

  private placePieces(playerId: number, look: readonly number[]) {
    this.pieces?.destroy();
    const pieces = this.view.addChild(new DressShareClothes());
    this.pieces = pieces;
    pieces.setData(playerId, look);
    Object.assign(pieces, { centerX: 0, bottom: PANEL_OUT });
    let isOpen = false;
    // Hides the list while the panel is closed. Otherwise, its top would be visible at the lower edge of some phones.
    const showList = () => {
      pieces.list.visible = isOpen;
    };
    showList();
    pieces.boxClick.on(NodeEvent.Tap, this, () => {
      isOpen = !isOpen;
      // When opening, the list must appear before the slide. When closing, it stays until the
      // slide is complete.
      if (isOpen) showList();
      pieces.imgArrow.rotation = isOpen ? 180 : 0;
      slide(pieces, { bottom: isOpen ? PANEL_IN : PANEL_OUT }, showList);
    });
  }

  /** Empty, unlike in the base class, because this screen needn't react when the player's own clothes change. */
  protected override readonly reactions = {};

  protected override onSources(event: PointerEvent) {
    if (this.shown) super.onSources(event);
  }

  override onClose() {
    super.onClose();
    // Stops slides that are still running, so that they don't move nodes of a closed screen.
    // Either node may be null, as the card needs a sender and the list needs garments.
    for (const node of [this.card, this.pieces]) if (node) Tween.clearAll(node);
  }

  override finalClose() {
    super.finalClose();
    // Without these resets, the next begin would call destroy on nodes of the earlier view.
    this.card = null;
    this.pieces = null;
  }
}

function slide(node: Node, to: { left: number } | { bottom: number }, complete?: () => void) {
  // A second tap in the middle of a slide turns the node round from where it is, instead of
  // leaving two tweens to pull at it.
  Tween.clearAll(node);
  Tween.to(node, to, SLIDE, { complete });
}
