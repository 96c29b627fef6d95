// The layer of the four seats, with the signs of empty ones and what the players say.

import { TableConfig } from '#core/fish/TableConfig';
import { Drawing } from '#engine/drawing';
import { Node } from '#engine/node';
import { built } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { FishLayer } from '#scenes/table/sea/FishLayer';
import { awaited } from '#scenes/table/seats/awaited';
import { SeatLayer } from '#scenes/table/seats/SeatLayer';
import { SeatTalk } from '#scenes/table/seats/SeatTalk';
import { pill, text } from '#ui';
import { layer } from './layer';

/** Makes something for each of the four seats, the lower ones first. */
const atSeats = <T>(make: (x: number, y: number) => T) => TableConfig.BULLETS_POS.map(({ x, y }) => make(x, y));

/** Moves y away from the nearer edge. */
const inwards = (y: number, by: number) => (y < HEIGHT / 2 ? y + by : y - by);

/** How far into the sea words begin: beyond the badge of their seat, with room for those of the seat across. */
const WORDS = 230;
/** The width of a line: nearly all messages fit into one. */
const LINE = 400;
/** Where faces stand: at the inner side of the badge. */
const FACE = { beside: 140, up: 162 } as const;
const beside = (x: number) => (x < WIDTH / 2 ? x + FACE.beside : x - FACE.beside);

/** The ground of a speech bubble. */
const SPEECH = 'rgba(255,255,255,.95)';
/** The line around it. */
const SPEECH_LINE = '#9fdcff';

/** The tip of a speech bubble, which points at the one who speaks: up (1) or down (-1). */
const pointer = (way: number) =>
  new Drawing()
    .moveTo(-12, way * -3)
    .lineTo(0, way * 17)
    .lineTo(12, way * -3)
    .fill(SPEECH)
    .stroke({ color: SPEECH_LINE, width: 2 });

/** What the players say, in bubbles and with faces. */
function addTalk(seats: SeatLayer) {
  const { node } = seats;
  const chatNodes = atSeats((x, y) => {
    const label = text('', 18, { style: 'ink', wrap: LINE });
    const bubble = pill([250, 64], { fill: SPEECH, line: SPEECH_LINE, radius: 22 });
    // a longer text reaches further into the sea, and never covers the cannon
    label.on('sizechange', () => {
      const height = Math.max(44, label.height + 22);
      bubble.setSize(Math.max(70, label.width + 36), height);
      bubble.y = label.y = inwards(y, height / 2) - y;
    });
    const words = new Node()
      .add(bubble, pointer(inwards(y, -1) - y), label)
      .at(x, inwards(y, WORDS), { active: false, z: 5 });
    node.put(words);
    return { node: words, label };
  });
  const emojiNodes = atSeats((x, y) =>
    node.put(new Sprite(undefined, [96, 96]).at(beside(x), inwards(y, FACE.up), { active: false, z: 5 })),
  );
  node.addComponent(Object.assign(new SeatTalk(), { seats, chatNodes, emojiNodes }));
}

/** `purses` is the layer for the balances, where the signs of empty seats stand, too. */
export function seatLayer(fishLayer: FishLayer, purses: Node) {
  const seats = built(SeatLayer, () => {
    const waitLayers = atSeats((x, y) => awaited().at(x, inwards(y, -18)));
    purses.add(...waitLayers);
    return { node: layer('batteryLayer'), waitLayers, purses, fishLayer };
  });
  addTalk(seats);
  return seats;
}
