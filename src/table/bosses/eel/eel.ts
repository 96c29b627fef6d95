// The electric eel: whoever catches it sends a chain of lightning through the sea.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';
import { CarrierFish, goesOnAs } from '../CarrierFish';

export default {
  type: FishConfig.fishType.electricity,
  Fish: CarrierFish,
  caught: goesOnAs('game/jdc/electricity/chain'),
} satisfies Boss;
