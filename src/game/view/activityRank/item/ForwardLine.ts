/** List entry with the name of a player and what they won on the token contest's prize wheel. */
import { ItemColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { escapeMarkup } from '../../../../engine';
import type { CmdForwardRankRecord } from '../../../../gen/proto/forwardRank_pb';
import { ForwardLineUI } from '../../../../gen/ui/ui/activityRank/item/ForwardLineUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { serverName } from '../../../../model/kfRankActivity/serverName';

export class ForwardLine extends ForwardLineUI {
  override $varName = 'ForwardLine';

  setData({ serverId, playerName, reward }: CmdForwardRankRecord) {
    // Only the first item is named. An empty reward leaves `prize` undefined, which gives an empty
    // text and the colour for order 0.
    const [prize] = ItemUtils.server2itemList(reward);
    // The label interprets markup, so characters of a player's name that have a meaning there must
    // be escaped to appear as typed.
    const who = escapeMarkup(`${serverName(serverId)}.${playerName}`);
    // Three pieces of an item called Gem become `GemX3`.
    const what = prize ? `${prize.itemName}X${prize.count}` : '';
    ToolHtmlText.setHtml(this.lbLine, StringUtil.format(Lang.w16, who, what, ItemColor[prize?.order ?? 0]));
  }
}
