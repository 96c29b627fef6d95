// Who is baked, and how: all that a figure does not know of itself. Palettes are called after the figure, as in `sharkGold`; the first
// one has the figure's own name.

/**
 * Great ones made of layers, whose sheets the table loads. `size`: how large they are shown at most, in units of the game.
 * `beat`: seconds of a stroke. `soft`: degrees by which the far end of a layer bends. `does`: layers with a life of their own, as the
 * game knows them (`src/ui/figures/ownLives.ts`). `strikes`: who uses his weapon by himself does so every so many seconds.
 */
export const PUPPETS = {
  abyssQueen: {
    size: 330,
    beat: 3.2,
    strikes: 5.2,
    soft: { hair: 16, hood: 7, tentacles: 15, tentaclesFar: 14, armNear: 5, armFar: 5 },
    does: { halo: 'glows', head: 'calms', gasp: 'gasps', glad: 'rejoices', lid: 'blinks' },
  },
  mermaid: {
    size: 300,
    beat: 2.6,
    soft: { hairBackFar: 15, hairBack: 13, hairFront: 6, fluke: 12 },
    does: { tune: 'rises', echo: 'follows', gasp: 'gasps', lid: 'blinks' },
  },
  egyptQueen: {
    size: 300,
    beat: 2.4,
    soft: { cobra: 10, wingFar: 8, wingNear: 8 },
    does: { gasp: 'gasps', lid: 'blinks', glad: 'laughs' },
  },
  octopusCaptain: {
    size: 300,
    beat: 3,
    soft: { tentacles: 8, tentaclesFar: 9, beard: 4, arms: 3 },
    does: { wheel: 'spins', gasp: 'gasps', lid: 'blinks', glad: 'laughs' },
  },
  unicorn: {
    size: 300,
    beat: 2.2,
    soft: { mane: 9, fluke: 8, forelock: 5 },
    does: { glad: 'laughs', gasp: 'gasps', lid: 'blinks' },
  },
  seaGod: {
    size: 340,
    beat: 3.6,
    soft: { beard: 6, beardBack: 6, hair: 7, guests: 3 },
    does: { gasp: 'gasps', fury: 'puffs', lid: 'blinks' },
  },
  chief: { size: 300, beat: 2.4, soft: { feathers: 5 }, does: { gasp: 'gasps', lid: 'blinks', glad: 'laughs' } },
  orangutan: {
    size: 300,
    beat: 1.8,
    soft: { crown: 4 },
    does: { gasp: 'gasps', lid: 'blinks', glad: 'laughs', coin: 'leaps' },
  },
  thunderBear: {
    size: 310,
    beat: 2.4,
    soft: { cloud: 4 },
    does: { bolts: 'flickers', gasp: 'gasps', lid: 'blinks', glad: 'laughs' },
  },
  snowman: {
    size: 300,
    beat: 1.6,
    soft: { scarfTail: 16 },
    does: { gasp: 'gasps', lid: 'blinks', glad: 'laughs' },
  },
  thief: {
    size: 300,
    beat: 0.62,
    soft: { tail: 8 },
    does: { falling: 'drops', gasp: 'gasps', glad: 'laughs', lid: 'blinks' },
  },
  pirateShip: {
    size: 360,
    beat: 3,
    soft: { flag: 16, sail: 2, dread: 2 },
    does: { dread: 'gasps', fury: 'puffs', gasp: 'gasps', lid: 'blinks' },
  },
  octopusKing: {
    size: 290,
    beat: 2.6,
    soft: { armLeft: 7, armRight: 7, legLeft: 16, legRight: 16, footLeft: 14, footRight: 14 },
    does: { gasp: 'gasps', lid: 'blinks', laughing: 'laughs', glad: 'rejoices' },
  },
  crocodile: { size: 152, beat: 1.5, soft: { tail: 24 }, does: { gasp: 'gasps', lid: 'blinks' } },
  crocodileKing: { size: 300, beat: 2.8, soft: { tail: 10 }, does: { gasp: 'gasps', lid: 'blinks' } },
  dragon: { size: 216, beat: 3, soft: { tail: 8, tuft: 16, mane: 8 }, does: { gasp: 'gasps', lid: 'blinks' } },
  whaleFace: {
    size: 310,
    beat: 3.6,
    soft: { fountain: 3 },
    does: { fountain: 'rides', crown: 'rides', gasp: 'gasps', glad: 'laughs', lid: 'blinks' },
  },
  sharkFace: { size: 320, beat: 2.4, does: { gasp: 'gasps', lid: 'blinks', glad: 'laughs' } },
  crabFace: { size: 310, beat: 2.4, does: { gasp: 'gasps', lid: 'blinks', glad: 'laughs' } },
  abyssCrab: { size: 280, beat: 2.8, does: { gasp: 'gasps', lid: 'blinks' } },
  lordTurtle: {
    size: 270,
    beat: 3,
    soft: { flipper: 12, farFlipper: 12, rearFlipper: 10, beard: 7 },
    does: { gasp: 'startles', lid: 'blinks', squeezed: 'squeezes' },
  },
  marshalPrawn: {
    size: 280,
    beat: 2.2,
    soft: { rear: 12 },
    strikes: 3.4,
    does: { gasp: 'startles', lid: 'blinks', squeezed: 'squeezes' },
  },
  chef: { size: 140, beat: 2.2, does: { gasp: 'gasps', lid: 'blinks' } },
  totem: { size: 280, beat: 2.8, soft: { feathers: 5 }, does: { stunned: 'gasps', glad: 'laughs', lid: 'blinks' } },
  goblin: { size: 280, beat: 0.9, does: { gasp: 'gasps', lid: 'blinks' } },
  furnace: {
    size: 280,
    beat: 1.3,
    soft: { fire: 12 },
    does: { puff: 'rises', cloud: 'follows', gasp: 'gasps', lid: 'blinks', glad: 'laughs' },
  },
  treasureBowl: { size: 280, beat: 2.2, does: { gasp: 'gasps', lid: 'blinks', glad: 'rejoices' } },
  gatlingTurtle: {
    size: 260,
    beat: 2.4,
    soft: { flipper: 7, farFlipper: 7, rearFlipper: 6 },
    does: { head: 'calms', gasp: 'gasps', lid: 'blinks' },
  },
  greatPiranha: { size: 320, beat: 1.1, soft: { tail: 10, flipper: 8 }, does: { gasp: 'gasps', lid: 'blinks' } },
  drillFish: {
    size: 250,
    beat: 1.4,
    soft: { flipper: 8 },
    does: { gasp: 'gasps', lid: 'blinks', ember: 'heats', puffed: 'puffs' },
  },
  catchAll: {
    size: 220,
    beat: 1.5,
    does: { lid: 'blinks', startled: 'startles', laughing: 'laughs', squeezed: 'squeezes' },
  },
};

/** Those with long bodies, which the game winds along their ways; and their layers that it has no use for. */
export const SERPENTS = { dragonKing: [], snakeKing: ['comb', 'paw', 'whisker'], eel: ['coil'] };
/** The body of these bears the heads of others. */
export const HEADLESS = ['dragonKingDusk'];

/**
 * The weapons: how high their mouths lie in the figure; the colour of the net that their shots open ("red,green,blue"); and
 * layers with a life of their own.
 */
export const CANNONS = {
  Starter: { mouth: 36, net: '255,246,222', does: { spark: 'burns' } },
  Wave: { mouth: 32, net: '100,206,255' },
  Blossom: { mouth: 72, net: '255,120,200' },
  Jade: { mouth: 58, net: '110,240,160' },
  Phantom: { mouth: 42, net: '190,120,255' },
  Blaze: { mouth: 38, net: '255,112,60' },
  Ice: { mouth: 46, net: '150,225,255', does: { flake: 'turnsSlowly' } },
  Sea: { mouth: 66, net: '70,230,215' },
  Thunder: { mouth: 50, net: '180,140,255', does: { spark: 'flashes' } },
  Emperor: { mouth: 80, net: '255,116,108' },
  Crystal: { mouth: 14, net: '255,140,235', does: { arc: 'flashes' } },
  Gatling: {
    mouth: 44,
    net: '206,228,255',
    does: { barrels0: 'barrel0', barrels1: 'barrel1', barrels2: 'barrel2' },
  },
};

/** Ordinary fish, whose bodies are one picture: the largest size in which each is shown, and those palettes that are larger. */
export const SWIMMERS = {
  angelfish: 80,
  blowfish: 80,
  blowfishRage: 126,
  blowfishGold: 144,
  blueTang: 80,
  butterflyfish: 80,
  clownfish: 80,
  crab: 100,
  crabGold: 190,
  dolphin: 138,
  dolphinGold: 170,
  fish: 64,
  fishGold: 118,
  goldenFlower: 190,
  jellyfish: 80,
  jellyfishGold: 152,
  lanternfish: 92,
  lionfish: 92,
  lobster: 96,
  lobsterGold: 140,
  octopus: 108,
  octopusGold: 184,
  piranha: 120,
  seal: 124,
  sealGold: 184,
  shark: 190,
  shell: 150,
  shrimp: 80,
  spoutingWhale: 160,
  spoutingWhaleGold: 238,
  squid: 86,
  squidGold: 182,
  thunderDragon: 236,
  tropicalFish: 80,
  tropicalFishGold: 124,
  turtle: 118,
  turtleGold: 164,
};
export const swimmerSize = ({ name, figure }) => SWIMMERS[name] ?? SWIMMERS[figure];

/** All others: the size in which they are shown, if it is not that of their kind. A few windows show them a little larger, and softer. */
export const SIZES = {
  thing: 72,
  portrait: 96,
  great: 130,
  cannon: 96,
  crown: 64,
  guide: 130,
  anvil: 200,
  surf: 190,
  chest: 100,
  chestClosed: 150,
  chestViolet: 90,
  coinsMany: 110,
  envelope: 90,
  hammer: 80,
  horn: 90,
  letter: 90,
  luckyStar: 84,
  nobleCard: 84,
  nuclear: 90,
  vine: 150,
};

/** What is small in the hall, but fills the screen in its great moment: it has a second picture of that size, as `letterClose`. */
export const CLOSE_UPS = {
  envelope: 210,
  hammer: 190,
  horn: 230,
  letter: 300,
  luckyStar: 216,
  snakeKing: 290,
  star: 170,
};

/** The largest size in which the face of a great one stands for the whole figure. */
export const FACE = 80;
