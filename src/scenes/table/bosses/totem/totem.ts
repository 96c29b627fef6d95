// The totem of the glacier: whoever catches it has it swing its hammer for him.
import type { Boss } from '../Boss';
import { CarrierFish, goesOnAs } from '../CarrierFish';
import { species } from './species';

export default {
  type: species.type,
  Fish: CarrierFish,
  caught: goesOnAs('game/ice/totemFish/hammer'),
} satisfies Boss;
