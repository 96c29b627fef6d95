// The electric eel. Whoever catches it sends lightning through the sea.
import type { Boss } from '../Boss';
import { CarrierFish, goesOnAs } from '../CarrierFish';
import { species } from './species';

export default {
  type: species.type,
  Fish: CarrierFish,
  caught: goesOnAs('game/table/electricity/chain'),
} satisfies Boss;
