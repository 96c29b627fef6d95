import { Congratulations } from '#core/popups/Congratulations';
import { EVERYWHERE, tapHint } from '#core/popups/noticePieces';
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { HEIGHT, WIDTH } from '#engine/stage';
import { clip, face, glow, group, icon, moving, pictureOf, popIn, rays, row, sparkle, spin, text, veil } from '#ui';
import { redTagFace } from '#ui/surfaces';
import propPrefab from '../propPrefab';

export default prefab(Congratulations, (rewards) => {
  const titleNode = text('reward_title', 58, { style: 'bigWin' }).at(0, 190);
  const exchangedNode = text('reward_title2', 58, { style: 'bigWin' }).at(0, 190);
  const doubleNode = group(
    [86, 44],
    face(redTagFace(44), [86, 44]),
    text('reward_double', 24, { style: 'white', maxWidth: 70 }),
  ).at(250, 210, { angle: -8 });
  const shine = group(
    [600, 600],
    moving(rays(420), spin(24)),
    glow(330, '255,214,110', 0.7),
    icon('popper', 92).at(-330, 150),
    icon('popper', 92).at(330, 150, { scale: [-1, 1] }),
    moving(sparkle(26), {
      scale: [
        [0, 0],
        [0.6, 1],
        [1.2, 0],
      ],
    }).at(-210, 216),
    moving(sparkle(20), {
      scale: [
        [0, 1],
        [0.7, 0],
        [1.4, 1],
      ],
    }).at(196, 170),
  );
  const actNode = shine.addComponent(new Animation({ congratulations: clip(popIn(0.4)) }));
  const awardsNode = row(14).at(0, 6);
  const { node: hint, label: hintLabel, timeLabel: countDownLabel } = tapHint('achieve_tips');
  const node = group(
    [WIDTH, HEIGHT],
    veil(110),
    shine,
    titleNode,
    exchangedNode,
    doubleNode,
    awardsNode,
    hint.at(0, -160),
  );
  node.setSize(...EVERYWHERE);
  node.on('touchend', () => rewards.sureBtnEvent());
  return {
    node,
    titleNode,
    exchangedNode,
    doubleNode,
    actNode,
    awardsNode,
    hintLabel,
    countDownLabel,
    itemPrefab: propPrefab,
    activitySprite: pictureOf('star'),
  };
});
