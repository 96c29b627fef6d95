// Names a fish that is in sight: who it is, and what whoever catches it gets.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import { NAME_SIZE, NAMED } from '#scenes/table/effects/FishNames';
import { passing } from '#scenes/table/effects/passing';
import { group, pill, text } from '#ui';
import { fishPortrait } from '../table/fishArt';

const SIZE = [NAME_SIZE.width, NAME_SIZE.height] as const;
const WORDS = { at: 56, maxWidth: 290 } as const;

export default prefab(BossScreen, () => {
  const bossImg = new Node().at(-158, 12);
  const wordLabel = text('', 34, { style: 'banner', maxWidth: WORDS.maxWidth }).at(WORDS.at, 15);
  const rewardLabel = text('', 21, { style: 'gold', maxWidth: WORDS.maxWidth }).at(WORDS.at, -21);
  const ground = pill(SIZE, { fill: 'rgba(12,40,110,.85)', line: '#ffd764', radius: 36 });
  const node = passing(new Node().add(group(SIZE, ground, bossImg, wordLabel, rewardLabel)), NAMED);
  return { node, bossImg, wordLabel, rewardLabel, isHere: true, figure: (type) => fishPortrait(type, [116, 100]) };
});
