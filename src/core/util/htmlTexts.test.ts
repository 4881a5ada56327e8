/*
 * Builds markup with the text helpers, shows it in `RichText` labels, and checks the resulting
 * texts and styles instead of the markup itself.
 */
import { expect, it, vi } from 'vitest';
import { escapeMarkup, loader, RichText } from '../../engine';
import { HtmlTextUtil } from './HtmlTextUtil';
import { HtmlUtil } from './HtmlUtil';
import { ToolHtmlText } from './ToolHtmlText';

it('builds markup that labels show with the right texts, colours, sizes and pictures', () => {
  // Keeps the label from fetching the picture, which doesn't exist here.
  vi.spyOn(loader, 'load').mockReturnValue();
  const label = new RichText();
  // Without escaping, the angle brackets in the name would be read as a tag.
  const name = HtmlTextUtil.font(escapeMarkup('<沈>'), '#a8552f', 24);
  const body =
    HtmlTextUtil.table() + HtmlTextUtil.blankFront(HtmlTextUtil.blank(HtmlTextUtil.color('铜钱', '#22a74a')));
  ToolHtmlText.setHtml(label, name + HtmlTextUtil.imageSize('ui/item/1.png', 30, 20) + body);
  // A picture is a run with empty text. Runs without a style of their own take the label's colour
  // and size.
  expect(label.runs.map(({ text, look, image }) => [text, look.color, look.fontSize, image?.width])).toEqual([
    ['<沈>', '#a8552f', 24, undefined],
    ['', label.color, label.fontSize, 30],
    ['\u00a0', label.color, label.fontSize, undefined],
    ['铜钱', '#22a74a', label.fontSize, undefined],
    ['\u00a0', label.color, label.fontSize, undefined],
  ]);
});

it("shows a text from the operator's editor, or an error text if its markup is invalid", () => {
  const notice = new RichText();
  HtmlUtil.dealEditorContent(notice, '<p><span style="color: #a8552f">今日</span>开张</p><p>欢迎</p>', 300, '解析出错');
  expect([notice.text, notice.width, notice.contextHeight]).toEqual(['今日开张\n欢迎', 300, notice.height]);
  // The tag is cut off inside its attribute. The error text then replaces everything, even the
  // valid 今日 before it.
  HtmlUtil.dealEditorContent(notice, '今日<font color="#a8', 300, '解析出错');
  expect(notice.text).toBe('解析出错');
});
