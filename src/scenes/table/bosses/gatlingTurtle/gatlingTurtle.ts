// The turtle that brings the free gun.
import type { Boss } from '../Boss';
import { GatlingTortoise } from './GatlingTortoise';
import { species } from './species';

export default {
  type: species.type,
  Fish: GatlingTortoise,
} satisfies Boss;
