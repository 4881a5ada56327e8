/** Dialog where players change how they appear in the chat: portrait, portrait frame and chat bubble. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { PlayerPersonalityViewUI } from '../../../gen/ui/ui/identity/PlayerPersonalityViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { PersonalityTab } from './item/PersonalityTab';
import { PlayerPersonalityAvatarFrameView } from './PlayerPersonalityAvatarFrameView';
import { PlayerPersonalityAvatarView } from './PlayerPersonalityAvatarView';
import { PlayerPersonalityChatBubbleView } from './PlayerPersonalityChatBubbleView';
import type { PlayerPersonalityPage } from './PlayerPersonalityPage';

/**
 * Shows one page at a time under a row of tabs. The order of `pages` sets both the tab names and
 * the page each tab index opens. `onInitUI` selects the first tab, and `open` then replaces the
 * page in `boxPages`. When the server confirms a change, the current page is told to redraw
 * itself.
 */
const pages: [name: string, page: new () => PlayerPersonalityPage][] = [
  [Lang.x193, PlayerPersonalityAvatarView],
  [Lang.x194, PlayerPersonalityAvatarFrameView],
  [Lang.x195, PlayerPersonalityChatBubbleView],
];

export class PlayerPersonalityView extends BaseMediator<PlayerPersonalityViewUI> {
  static override readonly NAME = 'PlayerPersonalityView';
  static override readonly fnId = eFnId.player;
  override readonly layout = PlayerPersonalityViewUI;

  /**
   * Null until the first tab has been opened.
   */
  private page: PlayerPersonalityPage | null = null;

  override onInitUI() {
    const { listTab } = this.view;
    GameUtil.setSelectableList(
      listTab,
      pages.map(([name]) => name),
      PersonalityTab,
      (index: number) => this.open(index),
    );
    listTab.selectedIndex = 0;
  }

  private open(index: number) {
    const { boxPages } = this.view;
    const [, Page] = pages[index];
    // Selecting the current tab again keeps its page, and with it the player's selection.
    if (this.page instanceof Page) return;
    boxPages.destroyChildren();
    this.page = boxPages.addChild(new Page());
    // The page's kind is set only once its constructor has finished, so the data is filled in
    // afterwards.
    this.page.setData();
  }

  /**
   * Uses `setData2` rather than `setData`, so the selected position isn't reset to the worn item.
   */
  protected override readonly reactions: Reactions = { [CmdCode.ChangePlayerPersonality]: () => this.page?.setData2() };
}
