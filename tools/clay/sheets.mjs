// Many pictures on one sheet.
import { blank, boxOf, draw } from './pixels.mjs';

/** Pixels between two of them. */
const GAP = 2;

/** Lays boxes ([width, height]) in rows, the high ones first. */
function packed(boxes) {
  const area = boxes.reduce((sum, [w, h]) => sum + (w + GAP) * (h + GAP), 0);
  const pack = (wide) => {
    const places = [];
    let [x, y, row] = [GAP, GAP, 0];
    for (const i of boxes.map((_, i) => i).sort((a, b) => boxes[b][1] - boxes[a][1])) {
      const [w, h] = boxes[i];
      if (x + w + GAP > wide) [x, y, row] = [GAP, y + row + GAP, 0];
      places[i] = [x, y, w, h];
      x += w + GAP;
      row = Math.max(row, h);
    }
    return { places, wide, high: y + row + GAP };
  };
  const least = Math.max(...boxes.map(([w]) => w)) + GAP * 2;
  const tries = Array.from({ length: 24 }, (_, i) =>
    pack(Math.round(Math.max(least, Math.sqrt(area) * (0.8 + i * 0.05)))),
  );
  return tries.sort((a, b) => a.wide * a.high - b.wide * b.high)[0];
}

/** All pictures on one sheet: `boxes` tells which part of each can be seen, `places` where that lies. */
export function sheetOf(pictures) {
  const boxes = pictures.map(boxOf);
  const { places, wide, high } = packed(boxes.map(([, , width, height]) => [width, height]));
  const sheet = blank(wide, high);
  pictures.forEach((picture, i) => {
    draw(sheet, picture, boxes[i], places[i][0], places[i][1]);
  });
  return { sheet, places, boxes };
}
