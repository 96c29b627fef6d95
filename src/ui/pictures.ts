// The pictures that many screens share. One that only a single screen shows is imported there and given to `icon`.

import slot from '@lobehub/fluent-emoji-3d/assets/1f3b0.webp';
import bomb from '@lobehub/fluent-emoji-3d/assets/1f4a3.webp';
import moneyBag from '@lobehub/fluent-emoji-3d/assets/1f4b0.webp';
import stoneHead from '@lobehub/fluent-emoji-3d/assets/1f5ff.webp';
import shoppingBags from '@lobehub/fluent-emoji-3d/assets/1f6cd-fe0f.webp';
import ice from '@lobehub/fluent-emoji-3d/assets/1f9ca.webp';
import redEnvelope from '@lobehub/fluent-emoji-3d/assets/1f9e7.webp';
import toolbox from '@lobehub/fluent-emoji-3d/assets/1f9f0.webp';
import shiningStar from '@lobehub/fluent-emoji-3d/assets/1f31f.webp';
import hibiscus from '@lobehub/fluent-emoji-3d/assets/1f33a.webp';
import whale from '@lobehub/fluent-emoji-3d/assets/1f40b.webp';
import snake from '@lobehub/fluent-emoji-3d/assets/1f40d.webp';
import bear from '@lobehub/fluent-emoji-3d/assets/1f43b.webp';
import crystalBall from '@lobehub/fluent-emoji-3d/assets/1f52e.webp';
import divingMask from '@lobehub/fluent-emoji-3d/assets/1f93f.webp';
import dragonHead from '@lobehub/fluent-emoji-3d/assets/1f432.webp';
import captain from '@lobehub/fluent-emoji-3d/assets/1f468-200d-1f680.webp';
import fire from '@lobehub/fluent-emoji-3d/assets/1f525.webp';
import rocket from '@lobehub/fluent-emoji-3d/assets/1f680.webp';
import rock from '@lobehub/fluent-emoji-3d/assets/1faa8.webp';
import star from '@lobehub/fluent-emoji-3d/assets/2b50.webp';
import mail from '@lobehub/fluent-emoji-3d/assets/2709-fe0f.webp';
import { pictureFrom } from '../engine/picture';
import { Sprite } from '../engine/sprite';
import { MODELLED } from './cast/pictures';

/** The addresses of the files, by name. */
export const PICTURES = {
  ...MODELLED,
  // sea animals
  whale,
  snake,
  dragonHead,
  bear,
  // the sea floor
  rock,
  star,
  shiningStar,
  hibiscus,
  // riches
  redEnvelope,
  moneyBag,
  shoppingBags,
  // skills and prizes
  fire,
  crystalBall,
  bomb,
  rocket,
  ice,
  slot,
  stoneHead,
  // things of the menus
  captain,
  mail,
  divingMask,
  toolbox,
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
  lockOn: MODELLED.target,
  relief: MODELLED.lifeRing,
} as const;

export type PictureName = keyof typeof PICTURES;

/** The side of the files, in pixels. */
export const PICTURE_SIZE = 256;

/** The picture itself, by its name here or by the address of an imported file. */
export const pictureOf = (name: PictureName | (string & {})) =>
  pictureFrom(PICTURES[name as PictureName] ?? name, PICTURE_SIZE, PICTURE_SIZE);

/** A square picture of that size. */
export const icon = (name: PictureName | (string & {}), size: number) => new Sprite(pictureOf(name), [size, size]);
