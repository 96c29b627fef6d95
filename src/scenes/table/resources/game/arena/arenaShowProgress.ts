import { Animation } from '../../../../../engine/clips';
import { Node } from '../../../../../engine/node';
import { prefab } from '../../../../../engine/prefab';
import { Sprite } from '../../../../../engine/sprite';
import { rankSigns } from '../../../../../features/arena/contestArt';
import { bar, clip, glow, glowing, group, icon, pill, popIn, pulse, row, text } from '../../../../../ui';
import { ArenaShowProgress } from '../../../contest/ArenaShowProgress';

/** The way of the marker. */
const TRACK = [18, 270] as const;

export default prefab(ArenaShowProgress, () => {
  const goldLabel = text('0', 24, { style: 'gold', maxWidth: 74 });
  const prize = icon('trophy', 34);
  const awardGlow = prize.addComponent(new Animation({ arenaShowProgressAwardClip: clip(pulse(1.35, 0.4)) }));
  const goldNode = group(
    [116, 46],
    pill([116, 46], { line: '#ffd764', radius: 16 }),
    prize.at(-38, 0),
    goldLabel.at(16, 0),
  );
  const bulletLabel = text('', 20, { style: 'white', maxWidth: 74 });
  const bulletProgress = bar([96, 11], 1, undefined, 'gold');
  const bulletNode = group(
    [116, 52],
    pill([116, 52], { radius: 16 }),
    icon('warheadGold', 28).at(-38, 8),
    bulletLabel.at(16, 9),
    bulletProgress.at(0, -15),
  );
  const progress = text('', 15, { style: 'white', maxWidth: 62 });
  const progressNode = group([66, 22], pill([66, 22], { fill: '#7a1fb0', line: '#ffd764', lineWidth: 2 }), progress);
  const effectNode = glow(44, '255,226,122', 0.9);
  const light = effectNode.addComponent(
    new Animation({
      arenaShowProgressClip: { ...clip(glowing(1.6)), loop: true },
      arenaShowProgressClip1: clip(popIn(0.5)),
    }),
  );
  light.autoplay = true;
  const awardLabel = text('', 17, { style: 'gold', maxWidth: 60 });
  const awardNode = group([46, 46], icon('gift', 44));
  const rankNode = new Sprite(undefined, [46, 46]);
  const target = new Node().add(
    effectNode,
    row(0, [awardNode]),
    new Node().add(rankNode),
    awardLabel.at(0, -24),
    progressNode,
  );
  const track = pill(TRACK, { fill: 'rgba(8,40,96,.6)' });
  const node = new Node().add(track, target, goldNode, bulletNode);
  return {
    node,
    goldNode,
    goldLabel,
    bulletNode,
    bulletLabel,
    bulletProgress,
    progress,
    progressNode,
    awardNode,
    awardLabel,
    rankNode,
    rankSpriteFrameList: rankSigns(),
    effectNode,
    awardGlow,
    track,
    light,
  };
});
