// Many pieces on one sheet.

/** Pixels between two pieces. */
const GAP = 2;

/** Lays boxes ([width, height]) in rows, the high ones first. */
export function packed(boxes) {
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
