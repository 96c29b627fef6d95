// The totem of the glacier: whoever catches it has it swing its hammer for him.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';
import { CarrierFish, goesOnAs } from '../CarrierFish';

export default {
  type: FishConfig.fishType.totemFish,
  Fish: CarrierFish,
  caught: goesOnAs('game/ice/totemFish/hammer'),
} satisfies Boss;
