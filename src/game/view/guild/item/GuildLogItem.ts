/** List entry with an event in the guild, such as a new member, and its time. */
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { GuildLogItemUI } from '../../../../gen/ui/ui/guild/item/GuildLogItemUI';
import type { GuildLogShowVO } from '../../../../model/guild/GuildLogShowVO';

export class GuildLogItem extends GuildLogItemUI {
  override $varName = 'GuildLogItem';

  setData(log: GuildLogShowVO) {
    this.lbTime.text = log.getTimeText();
    ToolHtmlText.setHtml(this.lbText, log.getText());
  }
}
