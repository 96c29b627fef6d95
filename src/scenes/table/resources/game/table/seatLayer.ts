// The layer of the four seats, with the signs of empty ones and what the players say.

import { TableConfig } from '#core/fish/TableConfig';
import type { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { HEIGHT } from '#engine/stage';
import { SOLID, Standing } from '#scenes/table/effects/places';
import { onRim } from '#scenes/table/rim';
import type { FishLayer } from '#scenes/table/sea/FishLayer';
import { awaited } from '#scenes/table/seats/awaited';
import { SeatLayer } from '#scenes/table/seats/SeatLayer';
import { SeatTalk } from '#scenes/table/seats/SeatTalk';
import { layer } from './layer';
import { speech } from './speech';

/** Makes something for each of the four seats, the lower ones first. */
const atSeats = <T>(make: (x: number, y: number, seat: number) => T) =>
  TableConfig.BULLETS_POS.map(({ x, y }, seat) => make(x, y, seat));

/** Moves y away from the nearer edge. */
const inwards = (y: number, by: number) => (y < HEIGHT / 2 ? y + by : y - by);

/** Size of a face that somebody shows, and how far from his seat it stands. */
const FACE = { size: 60, away: 132 };

/** What the players say, in bubbles and with faces. No sum lies on it. */
function addTalk(seats: SeatLayer) {
  const { node } = seats;
  const chatNodes = atSeats((x, y) => {
    const words = speech(inwards(y, 1) - y);
    node.put(words.node.at(x, inwards(y, 128), { active: false, z: 5 })).addComponent(new Standing());
    return words;
  });
  const emojiNodes = atSeats((x, y) => {
    const face = new Sprite(undefined, [FACE.size, FACE.size]);
    node.put(face.at(x, inwards(y, FACE.away), { name: SOLID, active: false, z: 5 })).addComponent(new Standing());
    return face;
  });
  node.addComponent(Object.assign(new SeatTalk(), { seats, chatNodes, emojiNodes }));
}

/** `purses` is the layer for the balances, where the signs of empty seats stand, too. */
export function seatLayer(fishLayer: FishLayer, purses: Node) {
  const seats = prefab(SeatLayer, () => {
    const waitLayers = atSeats((x, y, seat) =>
      onRim(awaited().at(x, inwards(y, -18)), TableConfig.PLAYERS_POS[seat]!.x),
    );
    purses.add(...waitLayers);
    return { node: layer('batteryLayer'), waitLayers, purses, fishLayer };
  })();
  addTalk(seats);
  return seats;
}
