// The usual window for a new level: a star with the level's number falls in, and the rewards pop up below.

import { EVERYWHERE, tapHint } from '#core/popups/noticePieces';
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { NewLevelAward } from '#scenes/table/levels/NewLevelAward';
import { clip, dropIn, group, later, popIn, pressable, text } from '#ui';
import { shower } from '#ui/table';
import { star as goldenStar, rewardCard, starlight } from '../levelPieces';

/** The most rewards that this window can show. */
const SLOTS = 5;
/** Seconds until the star has landed. */
const LANDED = 0.45;
/** Seconds between two rewards. */
const FOLLOWS = 0.12;

export default prefab(NewLevelAward, (it) => {
  const slots = Array.from({ length: SLOTS }, (_, i) => {
    const card = rewardCard();
    card.node.at(0, -84, { name: `slot${i}` });
    return card;
  });
  const levelLabel = text('', 56, { style: 'bigWin', maxWidth: 110 }).at(0, -8);
  const star = group([220, 220], goldenStar(), levelLabel).at(0, 158, { name: 'star' });
  const title = text('levelExp_title', 54, { style: 'bigWin', maxWidth: 560 }).at(0, 24, { name: 'title' });
  const light = starlight().at(0, 150, { name: 'light' });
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
    nameList: slots.map(({ count }) => count),
    spList: slots.map(({ propSprite }) => propSprite),
    desNode,
    timeLabel,
    anywhere: pressable(node, () => it.listener()),
  };
});
