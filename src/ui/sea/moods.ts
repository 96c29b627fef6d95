// The seas of the game as a table: their water and light. What stands in them is in `landscapes.ts`.
import { LANDSCAPES } from './landscapes';
import type { Water } from './water';

export interface Mood {
  readonly water: Water;
  /** "red,green,blue" of the sun, how strong it is, and how far it stands from the middle. */
  readonly light?: string;
  readonly sunlight?: number;
  readonly sun?: number;
  /** What veils things in the distance, from the surface down: the water itself, or brighter than that. */
  readonly mist?: Water;
  /** How dark it is at the sides and on the ground, from 0 to 1. */
  readonly dark?: number;
  /** Where it is not the one of the same name. */
  readonly land?: keyof typeof LANDSCAPES;
  /** Dyes all that stands there. */
  readonly dye?: string;
}

const BLUE_WATER = ['#55e2fa', '#39d2f2', '#1487d0', '#0a3a78'] as const;
const BRIGHT_MIST = ['#5accf0', '#5accf0', '#46bcec', '#2c9cd4'] as const;

export const MOODS = {
  /** Where the game begins. */
  reef: { water: BLUE_WATER, mist: BRIGHT_MIST, dark: 0.16 },
  /** Behind the menus. */
  lagoon: { water: BLUE_WATER, mist: BRIGHT_MIST, dark: 0.16 },
  /** The classic table. */
  blue: { water: BLUE_WATER, sun: -68, mist: ['#46c0ee', '#46c0ee', '#36ace4', '#2590cc'], dark: 0.22 },
  coral: {
    water: ['#aef4ff', '#5ad8ee', '#3f8fd8', '#4a3a98'],
    light: '255,244,225',
    sun: 60,
    mist: ['#7ac8ee', '#7ac8ee', '#70b0e6', '#6a6ac0'],
    dark: 0.36,
  },
  abyss: {
    water: ['#2a6ab8', '#1c4a96', '#14286a', '#0a0f38'],
    light: '150,200,255',
    sunlight: 0.5,
    sun: -160,
    mist: ['#2c62b0', '#2c62b0', '#26509c', '#182a64'],
    dark: 0.48,
  },
  glacier: {
    water: ['#8fd8f0', '#4fa8dc', '#2470b8', '#123a80'],
    light: '200,240,255',
    sunlight: 0.25,
    sun: 120,
  },
  jungle: { water: ['#e4f8a0', '#8ee0a0', '#2a9a88', '#0a4a50'], light: '255,255,190', sunlight: 0.6, sun: -120 },
  desert: { water: ['#c4fbe4', '#62e0d8', '#1fa4b8', '#1a6a8a'], light: '255,250,200', sunlight: 0.7, sun: 90 },
  /** The same when its queen is there: the sun goes down over the dunes. */
  sundown: {
    water: ['#ffe9a0', '#e8906a', '#84487c', '#2c2058'],
    light: '255,236,170',
    sun: -40,
    land: 'desert',
    dye: '#e0a8b4',
  },
  /** A tide of violet light. */
  dusk: {
    water: ['#ffc4e8', '#e07ae0', '#7a3ac8', '#2a1468'],
    light: '255,225,240',
    mist: ['#c878e0', '#c878e0', '#ac68dc', '#6a3cb0'],
    dark: 0.42,
  },
  /** Where the great beasts come up. */
  fire: { water: ['#ffb070', '#d85a4a', '#7a1f4a', '#240a2c'], light: '255,220,160', sunlight: 0.8 },
} satisfies Record<string, Mood>;

export type MoodName = keyof typeof MOODS;

/** What stands there. */
export const landOf = (name: MoodName) => LANDSCAPES[(MOODS[name] as Mood).land ?? (name as keyof typeof LANDSCAPES)];
