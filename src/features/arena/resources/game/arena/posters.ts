// The grounds of the poster that shows a rank: the better the rank, the more of a feast it is.
import { Node } from '#engine/node';
import { bounce, face, group, moving, rays, type Size, spin } from '#ui';
import { fillBox, once, painted, radialGradient, strokeBox } from '#ui/paint';
import { character, shower } from '#ui/table';

export const POSTER: Size = [440, 440];
/** Height of the rank on it, where its light comes from. */
export const RANK_Y = 66;
/** Rays end before the corners. */
const RAYS = 262;

/** The border, the ground from the light outwards, and the rays. */
const LOOKS = {
  first: ['#ffe27a', ['#ffe27a', '#ff9a3a', '#d0309a', '#6a1fb8', '#3a1080'], '#fffbe0 #ffe27a #ffb92e #ff8a3a'],
  medal: ['#ffe27a', ['#c8f2ff', '#4ab8fa', '#1f74e4', '#1b3fa8'], '#ffffff #d8f6ff #8fdcff'],
  plain: ['#4aa6ee', ['#3f9be8', '#2a80d4', '#1a5cae', '#0e3f82'], ''],
} as const;
type Look = keyof typeof LOOKS;

const ground = once((look: Look) => {
  const [line, colours] = LOOKS[look];
  const [width, height] = POSTER;
  return painted(width, height, 2, (ctx) => {
    const light = radialGradient(ctx, width / 2, height / 2 - RANK_Y, 10, 330, ...colours);
    fillBox(ctx, [0, 0, width, height], 22, light);
    strokeBox(ctx, [2, 2, width - 4, height - 4], 20, line, 4);
  });
});

export function poster(look: Look) {
  const node = group(POSTER, face(ground(look), POSTER)).place({ active: false });
  const colours = LOOKS[look][2];
  if (!colours) return node;
  const beams = rays(RAYS, 22, colours, 1);
  beams.glowing = false; // added to the ground, their light would turn grey
  const inside = group([POSTER[0] - 8, POSTER[1] - 8], moving(beams.at(0, RANK_Y), spin(40)));
  inside.clips = true;
  node.put(inside);
  return node;
}

/** The paper for the first three, before the window; with the first, two friends of his cheer there, too. */
export function rejoicing() {
  const paper = shower({ what: 'confetti', rate: 22 });
  paper.burst(30);
  const friends = new Node().add(
    moving(character('sealGold', 130).place({ scale: [-1, 1] }), bounce(18, 0.9)).at(-438, -236),
    moving(character('octopus', 124), bounce(22, 0.8)).at(438, -232),
  );
  return { friends, cheers: new Node().add(friends, paper).place({ z: 1, active: false }) };
}
