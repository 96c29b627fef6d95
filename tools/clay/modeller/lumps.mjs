// How lumps of each shape are put into the map of heights: pixel by pixel.
import { within } from './numbers.mjs';
import { bent } from './rock.mjs';
import { along, curve } from './ways.mjs';

/** A ball dragged from bead to bead: the exact hull, without ribs where the radius changes. */
export function drag(lump, scale, over, put) {
  const { way, flat = 1, soft = 0, cut, groove, facets, dig } = lump;
  const beads = along(way, 5 / scale, 0.03).map(([x, y, z, r, part]) => [
    x * scale,
    y * scale,
    z * scale,
    r * scale,
    part,
  ]);
  for (let k = 0; k < Math.max(1, beads.length - 1); k++) {
    const [x, y, z, r, part] = beads[k];
    const [endX, endY, endZ, endR, endPart] = beads[k + 1] ?? beads[k];
    const long = Math.hypot(endX - x, endY - y);
    const [ux, uy] = long ? [(endX - x) / long, (endY - y) / long] : [1, 0];
    const grow = long ? (endR - r) / long : 0;
    const rise = long ? (endZ - z) / long : 0;
    const narrow = 1 - grow * grow;
    const lean = narrow > 0.02 ? grow / Math.sqrt(narrow) : 0;
    const thickEnd = grow > 0 ? long : 0;
    const most = Math.max(r, endR) + 1 + (lump.rough?.[1] ?? 0) * scale;
    over(
      Math.min(x, endX) - most,
      Math.min(y, endY) - most,
      Math.max(x, endX) + most,
      Math.max(y, endY) + most,
      (px, py) => {
        const [bx, by] = bent(lump, px, py, scale);
        const [dx, dy] = [bx + 0.5 - x, by + 0.5 - y];
        const ahead = dx * ux + dy * uy;
        const side = dy * ux - dx * uy;
        // where the ball stands whose rim is nearest
        const near = narrow > 0.02 ? within(0, ahead + Math.abs(side) * lean, long) : thickEnd;
        let cover = Math.min(1, (r + grow * near - Math.hypot(side, ahead - near) + 0.5) / (1 + soft * scale));
        if (cut) cover = Math.min(cover, cut[2] * scale - cut[0] * (px + 0.5) - cut[1] * (py + 0.5) + 0.5);
        if (cover <= 0) return;
        // where the ball stands that is highest here
        let at = near;
        if (narrow > 0.02) {
          const middle = (ahead + r * grow) / narrow;
          const free = r * r - side * side - ahead * ahead + middle * middle * narrow;
          at = within(
            0,
            middle + (free > 0 ? rise * Math.sqrt(free / (narrow * (flat * flat * narrow + rise * rise))) : 0),
            long,
          );
        }
        const radius = r + grow * at;
        const rest = radius * radius - side * side - (ahead - at) ** 2;
        let dome = rest > 0 ? Math.sqrt(rest) : -Math.sqrt(-rest); // falls on beyond the rim: else it gets a bright hem
        const across = radius > 0 ? within(-0.999, side / radius, 0.999) : 0;
        if (facets) {
          const [turn, one] = [Math.asin(across), Math.PI / facets];
          const from = Math.floor((turn + Math.PI / 2) / one) * one - Math.PI / 2;
          const share = (across - Math.sin(from)) / (Math.sin(from + one) - Math.sin(from));
          dome *= (Math.cos(from) + (Math.cos(from + one) - Math.cos(from)) * share) / Math.cos(turn);
        }
        const here = part + (endPart - part) * (long ? at / long : 0);
        let h = dig ? Math.max(0, dome) : z + rise * at + flat * dome;
        if (groove) {
          const wave = Math.sin(Math.asin(across) * groove[0] + 1.3 * Math.sin(here * 5 + groove[0]));
          h +=
            groove[1] * scale * (wave - 1) * 0.5 * Math.min(1, dome / (3 * scale)) * Math.min(1, radius / (5 * scale));
        }
        put(px, py, cover, h, here);
      },
    );
  }
}

/** A flat thing with a round edge. */
export function fill({ area, z = 0, round = 6, sharp, flat = 1, soft = 0, dig }, scale, over, put) {
  const at = (i) => area[(i + area.length) % area.length];
  const corners = area.flatMap((b, i) => {
    const [a, c, d] = [at(i - 1), at(i + 1), at(i + 2)];
    const straight = sharp || (b[0] === c[0] && b[1] === c[1]);
    return (straight ? [0] : [0, 0.2, 0.4, 0.6, 0.8]).map((t) =>
      [0, 1].map((k) => curve(a[k], b[k], c[k], d[k], t) * scale),
    );
  });
  const [root] = corners;
  const far = Math.max(...corners.map(([x, y]) => Math.hypot(x - root[0], y - root[1])));
  const [xs, ys] = [0, 1].map((k) => corners.map((corner) => corner[k]));
  const edge = round * scale;
  over(Math.min(...xs) - 1, Math.min(...ys) - 1, Math.max(...xs) + 1, Math.max(...ys) + 1, (px, py) => {
    let [inside, least] = [false, Infinity];
    for (let k = 0, j = corners.length - 1; k < corners.length; j = k++) {
      const [[ax, ay], [bx, by]] = [corners[j], corners[k]];
      const [ex, ey, qx, qy] = [bx - ax, by - ay, px + 0.5 - ax, py + 0.5 - ay];
      const part = within(0, (qx * ex + qy * ey) / (ex * ex + ey * ey || 1), 1);
      least = Math.min(least, (qx - ex * part) ** 2 + (qy - ey * part) ** 2);
      if (ay > py + 0.5 !== by > py + 0.5 && px + 0.5 < ax + (ex * (py + 0.5 - ay)) / ey) inside = !inside;
    }
    const deep = Math.sqrt(least) * (inside ? 1 : -1);
    if (deep <= -0.5) return;
    const dome = flat * Math.sqrt(edge * edge - (edge - within(0, deep, edge)) ** 2);
    put(
      px,
      py,
      Math.min(1, (deep + 0.5) / (1 + soft * scale)),
      dig ? dome : z * scale + Math.min(0, 3 * deep) + dome,
      Math.hypot(px - root[0], py - root[1]) / far,
    );
  });
}

/** What comes off a lathe. */
export function spin({ spun: { from, to, wide }, sharp, flat = 1 }, scale, over, put) {
  const [[ax, ay, az], [bx, by, bz]] = [from, to].map((end) => end.map((v) => v * scale));
  const [ex, ey] = [bx - ax, by - ay];
  const far = Math.hypot(ex, ey);
  const last = wide.length - 1;
  const most = Math.max(...wide.map(([, radius]) => radius)) * 1.1 * scale + 1;
  over(Math.min(ax, bx) - most, Math.min(ay, by) - most, Math.max(ax, bx) + most, Math.max(ay, by) + most, (px, py) => {
    const [dx, dy] = [px + 0.5 - ax, py + 0.5 - ay];
    const part = (dx * ex + dy * ey) / (far * far);
    const end = Math.min(part - wide[0][0], wide[last][0] - part) * far;
    if (end <= -0.5) return;
    let i = 0;
    while (i < last - 1 && wide[i + 1][0] < part) i++;
    const [b, c] = [wide[i], wide[i + 1]];
    const [a, d] = sharp ? [b, c] : [wide[Math.max(0, i - 1)], wide[Math.min(last, i + 2)]];
    const t = within(0, (part - b[0]) / (c[0] - b[0] || 1), 1);
    const radius = (sharp ? b[1] + (c[1] - b[1]) * t : curve(a[1], b[1], c[1], d[1], t)) * scale;
    const across = Math.abs(dx * ey - dy * ex) / far;
    const rim = Math.min(end, radius - across);
    if (rim <= -0.5) return;
    const dome = across < radius ? flat * Math.sqrt(radius * radius - across * across) : 3 * (radius - across);
    put(px, py, Math.min(1, rim + 0.5), az + (bz - az) * part + dome, within(0, part, 1));
  });
}
