/**
 * Test in the test console (GM) that shows all Vietnamese texts page by page, so that testers notice missing letters.
 */
import { UnicodeUtil } from '../../../core/text/UnicodeUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { Label, loader, RichText, stage, timer } from '../../../engine';
import { SysLog } from '../../../runtime/log/loggers';

/**
 * Puts the `vn` texts of a JSON table on the stage, 30 at a time. `start` creates the lines and
 * loads the table, then `turn` swaps the page and schedules itself again after 10 frames until a
 * page comes out empty. The position is static and kept per kind, so it outlives the instance,
 * while `stop` cancels the timers and destroys the lines.
 */
interface Entry {
  dictId: number | string;
  vn: string;
}

const TABLE = 'vnLangRef.json';
const LINES = 30;
const PAUSE = 10;

export class FontTest {
  /** Number of texts shown so far in each kind of test. The next test continues there. */
  private static readonly places = { font: 0, html: 0 };
  private lines: (Label | RichText)[] = [];

  constructor(private readonly kind: keyof typeof FontTest.places) {}

  start() {
    this.lines = Array.from({ length: LINES }, (_, index) => stage.addChild(this.newLine().pos(0, LINES * index)));
    loader.load(TABLE, { type: 'json', complete: () => timer.frameOnce(1, this, this.turn) });
  }

  stop() {
    timer.clearAll(this);
    for (const line of this.lines) line.destroy();
    this.lines = [];
  }

  private newLine() {
    if (this.kind === 'font') return Object.assign(new Label(), { fontSize: 12, color: '#000000' });
    return Object.assign(new RichText(), { fontSize: 12, color: '#ffffff', width: 750, height: 50 });
  }

  private turn() {
    // Loading may finish after `stop`, which would schedule a turn that `clearAll` came too early
    // to cancel. The empty `lines` end it here.
    if (!this.lines.length) return;
    const entries = loader.get<Entry[]>(TABLE) ?? [];
    const { places } = FontTest;
    // With 70 texts, pages start at 0, 30 and 60, and the turn at 90 finds nothing and ends the
    // test.
    const page = entries.slice(places[this.kind], places[this.kind] + LINES);
    places[this.kind] += LINES;
    const now = TimerUtils.format(TimerUtils.serverTime);
    if (!page.length) {
      timer.clearAll(this);
      SysLog.info(now, '>>>done>>>');
      return;
    }
    // A short last page blanks the remaining lines, so that they don't keep texts of the page
    // before.
    for (const [index, line] of this.lines.entries()) this.show(line, page[index]?.vn ?? '');
    SysLog.info(now, 'dictId', page[0].dictId);
    timer.frameOnce(PAUSE, this, this.turn);
  }

  private show(line: Label | RichText, text: string) {
    stage.addChild(line);
    if (this.kind === 'font' && !UnicodeUtil.isVnLang(text)) SysLog.info('----noVn----', text);
    try {
      line.text = text;
    } catch (error) {
      SysLog.error('a text can not be shown', text, error);
    }
  }
}
