// The small board with the news of a world boss: his face, and a few words.
import { readable } from '#core/popups/noticePieces';
import { prefab } from '#engine/prefab';
import { fishFace } from '#scenes/table/resources/game/table/fishArt';
import { row, text } from '#ui';
import * as bosses from '../../../species';
import { WBossShowUp } from '../../../WBossShowUp';

export default prefab(WBossShowUp, () => {
  const [pirateShip, seaGod] = [fishFace(bosses.pirateShip.type, 62), fishFace(bosses.seaGod.type, 62)];
  const words = text('', 28, { style: 'banner', maxWidth: 340 });
  const content = row(12, [pirateShip, seaGod, words]);
  return { node: readable(content, 72), pirateShip, seaGod, words, content };
});
