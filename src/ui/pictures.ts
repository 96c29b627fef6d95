// The pictures that many screens share. One that only a single screen shows is imported there and given to `icon`.

import joker from '@lobehub/fluent-emoji-3d/assets/1f0cf.webp';
import wheel from '@lobehub/fluent-emoji-3d/assets/1f3a1.webp';
import headphones from '@lobehub/fluent-emoji-3d/assets/1f3a7.webp';
import ticket from '@lobehub/fluent-emoji-3d/assets/1f3ab.webp';
import target from '@lobehub/fluent-emoji-3d/assets/1f3af.webp';
import slot from '@lobehub/fluent-emoji-3d/assets/1f3b0.webp';
import trophy from '@lobehub/fluent-emoji-3d/assets/1f3c6.webp';
import bomb from '@lobehub/fluent-emoji-3d/assets/1f4a3.webp';
import moneyBag from '@lobehub/fluent-emoji-3d/assets/1f4b0.webp';
import calendar from '@lobehub/fluent-emoji-3d/assets/1f4c5.webp';
import openBook from '@lobehub/fluent-emoji-3d/assets/1f4d6.webp';
import scroll from '@lobehub/fluent-emoji-3d/assets/1f4dc.webp';
import notepad from '@lobehub/fluent-emoji-3d/assets/1f4dd.webp';
import megaphone from '@lobehub/fluent-emoji-3d/assets/1f4e2.webp';
import parcel from '@lobehub/fluent-emoji-3d/assets/1f4e6.webp';
import phone from '@lobehub/fluent-emoji-3d/assets/1f4f1.webp';
import stoneHead from '@lobehub/fluent-emoji-3d/assets/1f5ff.webp';
import door from '@lobehub/fluent-emoji-3d/assets/1f6aa.webp';
import shoppingBags from '@lobehub/fluent-emoji-3d/assets/1f6cd-fe0f.webp';
import cart from '@lobehub/fluent-emoji-3d/assets/1f6d2.webp';
import lifeRing from '@lobehub/fluent-emoji-3d/assets/1f6df.webp';
import orangutan from '@lobehub/fluent-emoji-3d/assets/1f9a7.webp';
import seal from '@lobehub/fluent-emoji-3d/assets/1f9ad.webp';
import ice from '@lobehub/fluent-emoji-3d/assets/1f9ca.webp';
import mermaid from '@lobehub/fluent-emoji-3d/assets/1f9dc-200d-2640-fe0f.webp';
import redEnvelope from '@lobehub/fluent-emoji-3d/assets/1f9e7.webp';
import toolbox from '@lobehub/fluent-emoji-3d/assets/1f9f0.webp';
import basket from '@lobehub/fluent-emoji-3d/assets/1f9fa.webp';
import volcano from '@lobehub/fluent-emoji-3d/assets/1f30b.webp';
import shiningStar from '@lobehub/fluent-emoji-3d/assets/1f31f.webp';
import hibiscus from '@lobehub/fluent-emoji-3d/assets/1f33a.webp';
import crocodile from '@lobehub/fluent-emoji-3d/assets/1f40a.webp';
import whale from '@lobehub/fluent-emoji-3d/assets/1f40b.webp';
import snake from '@lobehub/fluent-emoji-3d/assets/1f40d.webp';
import shell from '@lobehub/fluent-emoji-3d/assets/1f41a.webp';
import fish from '@lobehub/fluent-emoji-3d/assets/1f41f.webp';
import dolphin from '@lobehub/fluent-emoji-3d/assets/1f42c.webp';
import bear from '@lobehub/fluent-emoji-3d/assets/1f43b.webp';
import goblin from '@lobehub/fluent-emoji-3d/assets/1f47a.webp';
import gem from '@lobehub/fluent-emoji-3d/assets/1f48e.webp';
import crystalBall from '@lobehub/fluent-emoji-3d/assets/1f52e.webp';
import divingMask from '@lobehub/fluent-emoji-3d/assets/1f93f.webp';
import lobster from '@lobehub/fluent-emoji-3d/assets/1f99e.webp';
import globe from '@lobehub/fluent-emoji-3d/assets/1f310.webp';
import palm from '@lobehub/fluent-emoji-3d/assets/1f334.webp';
import gift from '@lobehub/fluent-emoji-3d/assets/1f381.webp';
import popper from '@lobehub/fluent-emoji-3d/assets/1f389.webp';
import backpack from '@lobehub/fluent-emoji-3d/assets/1f392.webp';
import dragon from '@lobehub/fluent-emoji-3d/assets/1f409.webp';
import octopus from '@lobehub/fluent-emoji-3d/assets/1f419.webp';
import tropicalFish from '@lobehub/fluent-emoji-3d/assets/1f420.webp';
import blowfish from '@lobehub/fluent-emoji-3d/assets/1f421.webp';
import turtle from '@lobehub/fluent-emoji-3d/assets/1f422.webp';
import dragonHead from '@lobehub/fluent-emoji-3d/assets/1f432.webp';
import spoutingWhale from '@lobehub/fluent-emoji-3d/assets/1f433.webp';
import crown from '@lobehub/fluent-emoji-3d/assets/1f451.webp';
import captain from '@lobehub/fluent-emoji-3d/assets/1f468-200d-1f680.webp';
import key from '@lobehub/fluent-emoji-3d/assets/1f511.webp';
import fire from '@lobehub/fluent-emoji-3d/assets/1f525.webp';
import hammer from '@lobehub/fluent-emoji-3d/assets/1f528.webp';
import rocket from '@lobehub/fluent-emoji-3d/assets/1f680.webp';
import crab from '@lobehub/fluent-emoji-3d/assets/1f980.webp';
import unicorn from '@lobehub/fluent-emoji-3d/assets/1f984.webp';
import shark from '@lobehub/fluent-emoji-3d/assets/1f988.webp';
import shrimp from '@lobehub/fluent-emoji-3d/assets/1f990.webp';
import squid from '@lobehub/fluent-emoji-3d/assets/1f991.webp';
import lamp from '@lobehub/fluent-emoji-3d/assets/1fa94.webp';
import coin from '@lobehub/fluent-emoji-3d/assets/1fa99.webp';
import rock from '@lobehub/fluent-emoji-3d/assets/1faa8.webp';
import coral from '@lobehub/fluent-emoji-3d/assets/1fab8.webp';
import jellyfish from '@lobehub/fluent-emoji-3d/assets/1fabc.webp';
import star from '@lobehub/fluent-emoji-3d/assets/2b50.webp';
import snowman from '@lobehub/fluent-emoji-3d/assets/26c4.webp';
import gear from '@lobehub/fluent-emoji-3d/assets/2699-fe0f.webp';
import mail from '@lobehub/fluent-emoji-3d/assets/2709-fe0f.webp';
import snowflake from '@lobehub/fluent-emoji-3d/assets/2744-fe0f.webp';
import { pictureFrom } from '../engine/picture';
import { Sprite } from '../engine/sprite';

/** The addresses of the files, by name. */
export const PICTURES = {
  // sea animals
  fish,
  tropicalFish,
  blowfish,
  shark,
  dolphin,
  spoutingWhale,
  whale,
  octopus,
  squid,
  jellyfish,
  turtle,
  seal,
  crab,
  lobster,
  shrimp,
  crocodile,
  snake,
  dragon,
  dragonHead,
  mermaid,
  unicorn,
  bear,
  snowman,
  orangutan,
  goblin,
  // the sea floor
  coral,
  rock,
  shell,
  star,
  shiningStar,
  palm,
  volcano,
  hibiscus,
  // riches
  coin,
  gem,
  ticket,
  crown,
  gift,
  trophy,
  redEnvelope,
  moneyBag,
  shoppingBags,
  // skills and prizes
  target,
  snowflake,
  fire,
  crystalBall,
  bomb,
  lamp,
  rocket,
  ice,
  hammer,
  wheel,
  slot,
  stoneHead,
  popper,
  // things of the menus
  captain,
  mail,
  calendar,
  megaphone,
  gear,
  cart,
  backpack,
  scroll,
  key,
  notepad,
  divingMask,
  globe,
  headphones,
  phone,
  door,
  toolbox,
  // what buttons lead to: one picture for each, wherever the button stands
  buyGold: moneyBag,
  valuePacks: basket,
  dailyPack: gift,
  freeRewards: parcel,
  envelopes: redEnvelope,
  prizeDraw: joker,
  ticketShop: ticket,
  contests: trophy,
  tasks: scroll,
  fishList: openBook,
  lockOn: target,
  relief: lifeRing,
} as const;

export type PictureName = keyof typeof PICTURES;

/** The side of the files, in pixels. */
export const PICTURE_SIZE = 256;

/** The picture itself, by its name here or by the address of an imported file. */
export const pictureOf = (name: PictureName | (string & {})) =>
  pictureFrom(PICTURES[name as PictureName] ?? name, PICTURE_SIZE, PICTURE_SIZE);

/** A square picture of that size. */
export const icon = (name: PictureName | (string & {}), size: number) => new Sprite(pictureOf(name), [size, size]);
