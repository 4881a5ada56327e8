/** Placeholder pictures for the opening story, which new players see. Each shows a place and a few lines of text. */
import { down, fill, type Job, type Painter, type Pen } from '../brush/pen';
import { scenes } from './scenes';

interface Page {
  place: string;
  lines: readonly string[];
}

/** Backgrounds and texts of the opening story. There is no punctuation, because the brush font has none. */
const pages: Record<string, Page> = {
  '1': { place: 'harbour', lines: ['春江水暖', '四方的货船又靠了岸'] },
  '3': { place: 'night', lines: ['长街灯火如昼', '唯独你家的老铺  熄了灯'] },
  '4': { place: 'room', lines: ['一把算盘  一本旧账', '是祖辈留给你的全部'] },
  '5': { place: 'city', lines: ['你拂去匾上的灰', '重新挂起了自家的招牌'] },
  '8': { place: 'cover', lines: ['今日  商号开张', '天下的生意  从这里做起'] },
};

/** Paths of the story's pictures, in order. */
export const storyPages = Object.keys(pages).map((name) => `ui/newOpening2/${name}.jpg`);

function storyPage(pen: Pen, job: Job) {
  const { place, lines } = pages[job.look];
  scenes.scene(pen, { ...job, look: place });
  const { width, height } = job;
  pen.beginPath();
  pen.rect(0, height * 0.62, width, height * 0.38);
  fill(pen, down(pen, height * 0.62, height, ['#1a0d0800', '#1a0d08cc', '#1a0d08f0']));
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.font = '46px fz';
  lines.forEach((line, index) => {
    const y = height * 0.76 + index * 70;
    pen.lineWidth = 6;
    pen.strokeStyle = '#1a0d08';
    pen.strokeText(line, width / 2, y);
    pen.fillStyle = '#fff0cf';
    pen.fillText(line, width / 2, y);
  });
}

export const story: Record<string, Painter> = { storyPage };
