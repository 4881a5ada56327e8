/** One section of a help text: its heading and the lines below. */
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { CommonHelpItemUI } from '../../../gen/ui/ui/common/CommonHelpItemUI';

const GAP = 11;

export class CommonHelpItem extends CommonHelpItemUI {
  override $varName = 'CommonHelpItem';

  /** "_" parts the heading from its lines, or from one body that keeps its own. */
  setData(section: string, keepUnderscores = false) {
    const { htmlTitle, htmlContent } = this;
    const [heading, ...lines] = section.split('_');
    ToolHtmlText.setHtml(htmlTitle, heading);
    // A text that isn't cut into sections is all body.
    if (!lines.length) htmlTitle.style = { fontSize: htmlContent.fontSize, leading: 9, color: htmlContent.color };
    ToolHtmlText.setHtml(htmlContent, lines.join(keepUnderscores ? '_' : '<br>'));
    htmlContent.y = htmlTitle.y + htmlTitle.textHeight + GAP;
    this.height = htmlContent.y + htmlContent.textHeight;
  }
}
