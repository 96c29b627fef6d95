// The layer of the four seats, with the signs of empty ones and what the players say.

import { TableConfig } from '#core/fish/TableConfig';
import { getRelativeChairId } from '#core/player/chairs';
import { GameUtil } from '#core/player/GameUtil';
import type { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { HEIGHT, WIDTH } from '#engine/stage';
import { AtEdge } from '#scenes/table/AtEdge';
import { Standing, said } from '#scenes/table/effects/places';
import { onRim } from '#scenes/table/rim';
import type { FishLayer } from '#scenes/table/sea/FishLayer';
import { awaited } from '#scenes/table/seats/awaited';
import { SeatLayer } from '#scenes/table/seats/SeatLayer';
import { SeatTalk } from '#scenes/table/seats/SeatTalk';
import { group } from '#ui';
import { layer } from './layer';
import { DOWN, speech, UP } from './speech';

/** Makes something for each of the four seats, the lower ones first. */
const atSeats = <T>(make: (x: number, y: number, seat: number) => T) =>
  TableConfig.BULLETS_POS.map(({ x, y }, seat) => make(x, y, seat));

/** Moves y away from the nearer edge. */
const inwards = (y: number, by: number) => (y < HEIGHT / 2 ? y + by : y - by);

/** Size of a purse. */
const [WIDE, HIGH] = [156, 56] as const;
/** Width of what somebody says, and how far from the middle of his purse it stands: between the buttons at the side and his cannon. */
const WORDS = { width: 170, aside: 68 };
/** Between a purse and the words. */
const GAP = 12;
/** Size of a face that somebody shows, and how far from the middle of his purse it stands: between that and his cannon. */
const FACE = { size: 60, aside: 116 };

/**
 * What the players say stands beside their purses, towards the sea: there it covers nobody's money, cannon or badge. Faces lie at the
 * rim, where they cover no fish; only the player's own stands above the buttons beside his purse.
 */
function addTalk(seats: SeatLayer) {
  const own = getRelativeChairId(GameUtil.instance.myChairId);
  const talks = TableConfig.PLAYERS_POS.map(({ x, y }, seat) => {
    const inwardsX = x < WIDTH / 2 ? 1 : -1;
    const isLow = y < HEIGHT / 2;
    const words = speech(isLow ? DOWN : UP, { wrap: WORDS.width - 36, least: [WORDS.width, HIGH] });
    words.node.addComponent(new Standing(said));
    const face = new Sprite(undefined, [FACE.size, FACE.size]);
    const talk = group(
      [WIDE, HIGH],
      words.node.at(inwardsX * WORDS.aside, (isLow ? 1 : -1) * (HIGH / 2 + GAP), { active: false }),
      face.at(inwardsX * FACE.aside, seat === own ? HIGH + GAP : 0, { active: false }),
    );
    talk.addComponent(new AtEdge()); // as the purses
    seats.purses.put(onRim(group([WIDE, HIGH], talk).at(x, y, { z: 5 })));
    return { words, face };
  });
  const chatNodes = talks.map(({ words }) => words);
  const emojiNodes = talks.map(({ face }) => face);
  seats.node.addComponent(Object.assign(new SeatTalk(), { seats, chatNodes, emojiNodes }));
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
