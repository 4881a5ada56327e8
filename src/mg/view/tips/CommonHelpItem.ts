/** Section of a help text: a heading and the text below it. */
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { CommonHelpItemUI } from '../../../gen/ui/ui/common/CommonHelpItemUI';

const GAP = 11;

export class CommonHelpItem extends CommonHelpItemUI {
  override $varName = 'CommonHelpItem';

  /**
   * The first "_" separates the heading from the text. Each further "_" begins a new line, unless `keepUnderscores` is
   * true.
   */
  setData(section: string, keepUnderscores = false) {
    const { htmlTitle, htmlContent } = this;
    const [heading, ...lines] = section.split('_');
    ToolHtmlText.setHtml(htmlTitle, heading);
    // A section without "_" has no heading, so all of it looks like normal text.
    if (!lines.length) htmlTitle.style = { fontSize: htmlContent.fontSize, leading: 9, color: htmlContent.color };
    ToolHtmlText.setHtml(htmlContent, lines.join(keepUnderscores ? '_' : '<br>'));
    htmlContent.y = htmlTitle.y + htmlTitle.textHeight + GAP;
    this.height = htmlContent.y + htmlContent.textHeight;
  }
}
