// The turtle that carries the free gun.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';
import { GatlingTortoise } from './GatlingTortoise';

export default {
  type: FishConfig.fishType.gatlingTortoise,
  Fish: GatlingTortoise,
} satisfies Boss;
