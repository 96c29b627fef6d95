// The seas of the game as a table: their water and light. What stands in them is in `landscapes.ts`.
import { LANDSCAPES } from './landscapes';
import type { Water } from './water';

export interface Mood {
  readonly water: Water;
  /** "red,green,blue" of the sun. */
  readonly light?: string;
  /** How strong it is; 1 is usual. */
  readonly sunlight?: number;
  /** How far to the right of the middle it stands. */
  readonly sun?: number;
  /** What veils things in the distance, from the surface down: the water itself, or brighter than that. */
  readonly mist?: Water;
  /** How dark it is at the sides and on the ground, from 0 to 1. */
  readonly dark?: number;
  /** Dyes all that stands there. */
  readonly dye?: string;
}

const BLUE_WATER = ['#55e2fa', '#39d2f2', '#1487d0', '#0a3a78'] as const;
const BRIGHT_MIST = ['#5accf0', '#5accf0', '#46bcec', '#2c9cd4'] as const;

export const MOODS = {
  /** Where the game begins. */
  reef: {
    water: ['#94f4ec', '#48dcdc', '#1898cc', '#0a4480'],
    light: '255,252,220',
    sunlight: 0.8,
    sun: 130,
    mist: ['#68dce4', '#68dce4', '#48c4dc', '#2c9ccc'],
    dark: 0.16,
  },
  /** Behind the menus. */
  lagoon: { water: BLUE_WATER, mist: BRIGHT_MIST, dark: 0.16 },
  /** The classic table. */
  blue: { water: BLUE_WATER, sun: -68, mist: ['#46c0ee', '#46c0ee', '#36ace4', '#2590cc'], dark: 0.22 },
  coral: {
    water: ['#98dcff', '#60bcf0', '#6470d8', '#5c2c98'],
    light: '255,244,225',
    sunlight: 0.7,
    sun: 60,
    mist: ['#84bcf0', '#84bcf0', '#7c94e4', '#7458bc'],
    dark: 0.36,
  },
  /** What is left of a fleet, in the green light of a bay. */
  wreck: {
    water: ['#ccf4b0', '#78dcac', '#1fa090', '#0c4c5c'],
    light: '255,255,215',
    sunlight: 0.65,
    sun: 150,
    mist: ['#84dcb8', '#84dcb8', '#4cb8a4', '#1f8488'],
    dark: 0.3,
  },
  /** A dark cave, so that golden fish shine in it: the sun falls in through a hole, and onto the gold on the ground. */
  grotto: {
    water: ['#8ce0d4', '#1c8494', '#123c68', '#1c1440'],
    light: '255,232,160',
    sunlight: 0.5,
    sun: 40,
    mist: ['#2c8088', '#2c8088', '#24507c', '#2c2858'],
    dark: 0.46,
  },
  /** A full moon over the garden of pearls. */
  pearl: {
    water: ['#b4ccff', '#94b0f0', '#5470c0', '#26347c'],
    light: '245,248,255',
    sunlight: 0.6,
    sun: 130,
    mist: ['#b4c4f0', '#b4c4f0', '#8ca0dc', '#5064ac'],
    dark: 0.34,
  },
  /** The first light over the palace. */
  dawn: {
    water: ['#ffd090', '#ffa48c', '#b85488', '#442868'],
    light: '255,240,205',
    sunlight: 0.6,
    sun: -130,
    mist: ['#ffb4a4', '#ffb4a4', '#dc849c', '#8c4c84'],
    dark: 0.3,
  },
  /** Black water over the fire of the earth. */
  vents: {
    water: ['#2c4c7c', '#1c2850', '#1c1434', '#54201c'],
    light: '140,180,240',
    sunlight: 0.3,
    sun: 60,
  },
  /** No sun comes down here: the forest is its own light. */
  glow: {
    water: ['#1c8494', '#145868', '#142c5c', '#2c1050'],
    light: '120,240,230',
    sunlight: 0.35,
    sun: -60,
    mist: ['#1c7488', '#1c7488', '#1c4c74', '#2c2464'],
    dark: 0.4,
  },
  /** Where the best meet: marble in clear water. */
  arena: {
    water: ['#acf4fc', '#68e4f0', '#1cb4dc', '#0c5494'],
    light: '255,255,240',
    sunlight: 0.75,
    mist: ['#90ecf0', '#90ecf0', '#5cd0e4', '#2c98c4'],
    dark: 0.2,
  },
  /** The god of the sea is angry. */
  storm: {
    water: ['#bcd0e0', '#7ca0bc', '#30507c', '#14183c'],
    light: '225,245,255',
    sunlight: 0.5,
    sun: 170,
    mist: ['#789cb4', '#789cb4', '#507494', '#2c4070'],
    dark: 0.5,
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
  /** The queen's own dunes, where the sun goes down. */
  sundown: {
    water: ['#ffdc90', '#e8906a', '#84487c', '#2c2058'],
    light: '255,236,170',
    sunlight: 0.75,
    sun: -40,
    dye: '#e0a8b4',
  },
  /** The night that the snowman brings, with its green fires in the sky. */
  aurora: {
    water: ['#a8ffc8', '#34c0a8', '#2c4c9c', '#1c1854'],
    light: '160,255,210',
    sunlight: 0.5,
    sun: -150,
    dye: '#b8b8f0',
  },
  /** The tribes have lit their fires for the chief. */
  warpath: {
    water: ['#ffe490', '#f89c44', '#b04838', '#482034'],
    light: '255,244,190',
    sunlight: 0.8,
    sun: 60,
  },
  /** A tide of violet light. */
  dusk: {
    water: ['#f4a4ec', '#d874e0', '#7a3ac8', '#2a1468'],
    light: '255,225,240',
    sunlight: 0.7,
    mist: ['#c878e0', '#c878e0', '#ac68dc', '#6a3cb0'],
    dark: 0.42,
  },
  /** Where the great beasts come up. */
  fire: { water: ['#ffb070', '#d85a4a', '#7a1f4a', '#240a2c'], light: '255,220,160', sunlight: 0.8 },
} satisfies Record<string, Mood>;

export type MoodName = keyof typeof MOODS;

/** What stands there. */
export const landOf = (name: MoodName) => LANDSCAPES[name];
