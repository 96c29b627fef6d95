// The totem of the glacier room. After its catch, it swings its hammer for the winner.
import type { Boss } from '../Boss';
import { CarrierFish, goesOnAs } from '../CarrierFish';
import { species } from './species';

export default {
  type: species.type,
  Fish: CarrierFish,
  caught: goesOnAs('game/ice/totemFish/hammer'),
} satisfies Boss;
