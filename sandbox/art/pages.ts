/** Lays pictures out on pages, in rows of falling height, each with its edge drawn once more around it. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';

/** Between two pictures. */
const gap = 2;

interface Area {
  width: number;
  height: number;
}

export interface Placed<T extends Area = Canvas> {
  name: string;
  canvas: T;
  page: number;
  x: number;
  y: number;
}

export function placeAll<T extends Area>(
  pictures: readonly { name: string; canvas: T }[],
  pageSize = 2048,
): Placed<T>[] {
  const rows: { page: number; y: number; height: number; x: number }[] = [];
  const bottoms: number[] = [];
  const byHeight = [...pictures].sort((a, b) => b.canvas.height - a.canvas.height || b.canvas.width - a.canvas.width);
  return byHeight.map(({ name, canvas }) => {
    const [width, height] = [canvas.width + gap * 2, canvas.height + gap * 2];
    let row = rows.find((one) => one.x + width <= pageSize && one.height >= height);
    if (!row) {
      let page = bottoms.findIndex((bottom) => bottom + height <= pageSize);
      if (page < 0) page = bottoms.push(0) - 1;
      row = { page, y: bottoms[page], height, x: 0 };
      bottoms[page] += height;
      rows.push(row);
    }
    const placed = { name, canvas, page: row.page, x: row.x + gap, y: row.y + gap };
    row.x += width;
    return placed;
  });
}

/** One canvas for each page, no larger than what is on it. */
export function drawPages(places: readonly Placed[]): Canvas[] {
  const pages: Canvas[] = [];
  for (let page = 0; places.some((one) => one.page === page); page++) {
    const here = places.filter((one) => one.page === page);
    const canvas = createCanvas(
      Math.max(...here.map(({ x, canvas }) => x + canvas.width + gap)),
      Math.max(...here.map(({ y, canvas }) => y + canvas.height + gap)),
    );
    const pen = canvas.getContext('2d');
    for (const { canvas: image, x, y } of here) {
      const { width, height } = image;
      // Or a picture that fills its box would fade where it meets its border.
      pen.drawImage(image, 0, 0, width, 1, x, y - 1, width, 1);
      pen.drawImage(image, 0, height - 1, width, 1, x, y + height, width, 1);
      pen.drawImage(image, 0, 0, 1, height, x - 1, y, 1, height);
      pen.drawImage(image, width - 1, 0, 1, height, x + width, y, 1, height);
      pen.drawImage(image, x, y);
    }
    pages.push(canvas);
  }
  return pages;
}
