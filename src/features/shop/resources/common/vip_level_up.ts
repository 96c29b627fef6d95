/*
 * Builds the congratulations for a new VIP level as one body whose named parts a single animation
 * moves. The medal's place, the cannon and the level's words start without content or hidden, and
 * are returned with the animation, so that the component can fill them.
 */
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { clip, dropIn, glow, group, icon, later, moving, onField, popIn, rays, sparkle, spin, text } from '#ui';
import { cannon as cannonOf } from '#ui/table';
import { VipLevelLayer } from '../../vip/VipLevelLayer';

/** How long the congratulations are shown, in seconds. */
const LASTS = 3.6;

export default prefab(VipLevelLayer, () => {
  const medalNode = new Node().at(-92, 62);
  // Put into a group of its own below, which is the node that carries the name 'prize'. What the
  // track changes there leaves the cannon's own scale of 1.5 and its place alone.
  const cannon = cannonOf('starter', 1.5).at(96, 16, { active: false });
  const levelLabel = text('', 50, { style: 'bigWin', maxWidth: 860 }).at(0, -110);
  const body = group(
    [900, 520],
    moving(rays(430), spin(20)),
    glow(320, '190,120,255', 0.8),
    icon('popper', 92).at(-350, 120),
    icon('popper', 92).at(350, 120, { scale: [-1, 1] }),
    medalNode.place({ name: 'medal' }),
    group([10, 10], cannon).place({ name: 'prize' }),
    sparkle(28).at(-176, 156),
    sparkle(20).at(176, 150),
    levelLabel.place({ name: 'words' }),
    onField(text('vip_unlocked', 24, { style: 'white' }), 40, { fill: 'rgba(8,30,74,.92)' }).at(0, -176, {
      name: 'more',
    }),
  );
  // The keys are the names given by `place` above, so a part renamed there must be renamed here
  // too.
  const tracks = {
    '': {
      opacity: [
        [0, 0],
        [0.2, 1],
      ],
    },
    medal: later(0.15, dropIn(260)),
    prize: later(0.4, popIn()),
    words: later(0.6, popIn(0.4)),
    more: later(0.9, popIn(0.3)),
  } as const;
  const animNode = body.addComponent(new Animation({ vip_level_up: clip(tracks, { length: LASTS }) }));
  return { node: group([900, 520], body), levelLabel, medalNode, cannon, animNode };
});
