// The pictures that many screens share. One that only a single screen shows is imported there and given to `icon`.

import { pictureFrom } from '#engine/picture';
import { Sprite } from '#engine/sprite';
import type { Modelled } from './cast/pictures';
import { byName } from './figures/sheets';

const MODELLED = byName(
  import.meta.glob<string>('./cast/pictures/*.webp', { eager: true, import: 'default' }),
) as Readonly<Record<Modelled, string>>;

/** The addresses of the files, by name. */
export const PICTURES = {
  ...MODELLED,
  // what buttons lead to: one picture for each, wherever the button stands
  buyGold: MODELLED.bag,
  valuePacks: MODELLED.basket,
  dailyPack: MODELLED.gift,
  freeRewards: MODELLED.parcel,
  envelopes: MODELLED.envelope,
  prizeDraw: MODELLED.joker,
  ticketShop: MODELLED.ticket,
  contests: MODELLED.trophy,
  tasks: MODELLED.scroll,
  fishList: MODELLED.fishBook,
  relief: MODELLED.lifeRing,
} as const;

export type PictureName = keyof typeof PICTURES;

/** The side of the files, in pixels. */
const PICTURE_SIZE = 256;

/** The picture itself, by its name here or by the address of an imported file. */
export const pictureOf = (name: PictureName | (string & {})) =>
  pictureFrom(PICTURES[name as PictureName] ?? name, PICTURE_SIZE, PICTURE_SIZE);

/** A square picture of that size. */
export const icon = (name: PictureName | (string & {}), size: number) => new Sprite(pictureOf(name), [size, size]);

/** So many faces were modelled for those who have no picture of their own. */
const PORTRAITS = 12;

/** The face of a player without a picture: always the same one, which is easier to tell apart than his number. */
export const portraitOf = (userId: number) => pictureOf(`portrait${1 + (Math.abs(userId) % PORTRAITS)}`);
