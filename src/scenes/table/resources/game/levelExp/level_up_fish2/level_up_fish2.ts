// The usual window for a new level: a star with the level's number falls in, and the rewards pop up below.

import { EVERYWHERE, tapHint } from '#core/popups/noticePieces';
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { NewLevelAward } from '#scenes/table/levels/NewLevelAward';
import {
  amount,
  clip,
  dropIn,
  glow,
  group,
  icon,
  later,
  moving,
  popIn,
  pressable,
  rays,
  rowGround,
  sparkle,
  spin,
  text,
} from '#ui';
import { shower } from '#ui/table';

/** Size of the card with a reward. */
const SLOT = [108, 122] as const;
/** The most rewards that this window can show. */
const SLOTS = 5;
/** Seconds until the star has landed. */
const LANDED = 0.45;
/** Seconds between two rewards. */
const FOLLOWS = 0.12;

function slot(i: number) {
  const sprite = new Sprite(undefined, [76, 76]).at(0, 14);
  const label = amount('', 22, { maxWidth: 96 }).at(0, -42);
  return { node: group(SLOT, rowGround(SLOT, 'ready'), sprite, label).at(0, -84, { name: `slot${i}` }), sprite, label };
}

export default prefab(NewLevelAward, (it) => {
  const slots = Array.from({ length: SLOTS }, (_, i) => slot(i));
  const levelLabel = text('', 56, { style: 'bigWin', maxWidth: 110 }).at(0, -8);
  const star = group([220, 220], icon('luckyStarClose', 216), levelLabel).at(0, 158, { name: 'star' });
  const title = text('levelExp_title', 54, { style: 'bigWin', maxWidth: 560 }).at(0, 24, { name: 'title' });
  const light = group(
    [0, 0],
    moving(rays(430), spin(26)),
    glow(300, '255,214,110', 0.7),
    moving(sparkle(30), spin(5)).at(-128, 226),
    moving(sparkle(22), spin(4)).at(136, 112),
  ).at(0, 150, { name: 'light' });
  const actNode = group([0, 0], light, star, title, ...slots.map(({ node }) => node)).addComponent(
    new Animation({
      levelUp: clip({
        light: later(LANDED, popIn(0.4)),
        star: dropIn(260, LANDED),
        title: popIn(), // a star with a number alone would say nothing
        ...Object.fromEntries(slots.map((_, i) => [`slot${i}`, later(LANDED + 0.2 + i * FOLLOWS, popIn(0.3))])),
      }),
    }),
  );
  actNode.autoplay = true;
  const { node: desNode, timeLabel } = tapHint('levelExp_des');
  const node = group(EVERYWHERE, shower({ what: 'confetti', rate: 16 }), actNode, desNode.at(0, -184));
  return {
    node,
    actNode,
    levelLabel,
    nodeList: slots.map((one) => one.node),
    nameList: slots.map(({ label }) => label),
    spList: slots.map(({ sprite }) => sprite),
    desNode,
    timeLabel,
    anywhere: pressable(node, () => it.listener()),
  };
});
