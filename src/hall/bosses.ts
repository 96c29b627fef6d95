// Portraits of the great fish, by kind; where a room has its own, the room stands behind the kind.
import pirates from '@lobehub/fluent-emoji-3d/assets/1f3f4-200d-2620-fe0f.webp';
import type { Picture } from '../engine/picture';
import { characterOf, type PictureName, pictureOf } from '../ui';
import { recoloured } from '../ui/collage';
import { chestFace } from '../ui/riches';

/**
 * Finds the portrait of a great fish in a table of functions, so a picture is made only when
 * somebody asks for it. bossOf turns kind and room into a key of this table, and portraitOf takes
 * that key. A room with a look of its own needs just one more entry, written as kind, `_r` and
 * room.
 */
const portraits: Readonly<Record<string, () => Picture>> = {
  3: () => recoloured('blowfish', -35, 1.5),
  14: () => characterOf('mermaid'),
  16: () => characterOf('octopusKing'),
  17: () => characterOf('dragonKing'),
  25: () => chestFace('violet', 'full'),
  26: () => recoloured('octopus', 200),
  29: () => pictureOf(pirates),
  30: () => characterOf('whale'),
  40: () => pictureOf('crocodile'),
  41: () => characterOf('shark'),
  42: () => pictureOf('turtle'),
  '42_r4': () => recoloured('snake', 120),
  43: () => pictureOf('lobster'),
  '43_r4': () => recoloured('dragon', 250),
  44: () => characterOf('furnace'),
  58: () => characterOf('crab'),
  65: () => characterOf('unicorn'),
  77: () => recoloured('crab', 230),
  203: () => recoloured('dragon', -70, 1.5, 1.2),
  204: () => pictureOf('ticket'),
  205: () => characterOf('totem'),
  206: () => recoloured('squid', 140),
  207: () => pictureOf('hibiscus'),
  208: () => recoloured('hibiscus', 60),
  209: () => characterOf('goblin'),
  803: () => characterOf('snakeKing'),
  804: () => characterOf('queen'),
  805: () => characterOf('thief'),
  806: () => characterOf('thunderBear'),
  807: () => characterOf('snowMan'),
  808: () => characterOf('jungleKing'),
  809: () => characterOf('chief'),
};

const UNKNOWN: PictureName = 'fish';

/** The kind as its room knows it: under this name stand its portrait and its words. */
export function bossOf(kind: string, room: string) {
  // Kind 42 in room 4 gives `42_r4`, which has an entry; in room 5 it stays `42`. A kind without
  // any entry also comes back unchanged.
  const own = `${kind}_r${room}`;
  return own in portraits ? own : kind;
}

/**
 * Takes the key from bossOf: a bare kind gives the common portrait even where the room has its
 * own. A key without an entry, such as `99`, gives the plain fish, so there is always a picture.
 */
export const portraitOf = (boss: string) => portraits[boss]?.() ?? pictureOf(UNKNOWN);
