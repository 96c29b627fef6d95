// What makes rock rough and corals wind: soft fields of chance.

const grain = (x, y) => {
  const at = Math.sin(x * 127.1 + y * 311.7) * 43758.5453;
  return at - Math.floor(at);
};
/** A soft field of chance, from 0 to 1. */
function cloud(x, y) {
  const [i, j] = [Math.floor(x), Math.floor(y)];
  const [u, v] = [x - i, y - j].map((t) => t * t * (3 - 2 * t));
  const row = (k) => grain(i, k) + (grain(i + 1, k) - grain(i, k)) * u;
  return row(j) + (row(j + 1) - row(j)) * v;
}
const clouds = (x, y) =>
  cloud(x, y) * 0.6 + cloud(x * 2.1 + 9, y * 2.1 + 4) * 0.27 + cloud(x * 4.3 + 3, y * 4.3 + 7) * 0.13;
/** The place from which a place of rock is taken: so its outline bends. */
export const bent = ({ rough }, x, y, scale) => {
  if (!rough) return [x, y];
  const [u, v, by] = [x / rough[0] / scale, y / rough[0] / scale, rough[1] * 2 * scale];
  return [x + (clouds(u, v) - 0.5) * by, y + (clouds(u + 41, v + 17) - 0.5) * by];
};
/** How deep the furrows of a coral are at a place. */
export const maze = ([size, depth], x, y) =>
  -depth *
  (1 -
    Math.min(
      1,
      1.5 * Math.abs(Math.sin(((y * 0.8 + x * 0.5 + (cloud(x / size, y / size) - 0.5) * size * 2.6) / size) * 8)),
    ));
/** How high the skin of rock stands at a place: dents, and layers if it has some. */
export const skin = ([size, , depth, layer], x, y) => {
  const dents = Math.abs(clouds(x / size / 1.3 + 7, y / size / 0.8 + 3) - 0.5) * 2.4;
  if (!layer) return -depth * (1 - Math.min(1, dents * 2.2));
  const up = y / layer + (clouds(x / size / 2.2, y / size / 2.2 + 5) - 0.5) * 2.2;
  const part = up - Math.floor(up);
  const out = grain(Math.floor(up), 3) * 0.5 + 0.5;
  return depth * (out * Math.min(1, part * 5, (1 - part) * 2.2) - 1) - depth * 0.5 * (1 - Math.min(1, dents * 2.5));
};
