// A new level that comes while somebody leads the eye: a small board at the rim of the sea says so, and the cannon fires on.
import { PackManager } from '#core/items/PackManager';
import { bring } from '#engine/bring';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { readAside } from '../effects/boardPlaces';
import { zIndexLevel2 } from '../effects/heights';
import { FishLayer } from '../sea/FishLayer';
import { inOrder, isPack, type LevelUpData } from './awards';

/** Seconds for which it is read. */
const READS = 2.6;

export class LevelNote extends Component {
  readonly levelLabel!: Label;
  /** Creates a reward on the board, and gives its picture. */
  readonly addReward!: (count: string | number) => Sprite;

  /** Fills it in, and gives the pictures of the rewards. */
  fill({ item, level }: LevelUpData) {
    this.levelLabel.text = level;
    return inOrder(item).map((award) => {
      const thing = this.addReward(isPack(award) ? '' : award.count); // the name of a pack would be too long here
      thing.picture = PackManager.loadPropSpriteFrame(award.itemId);
      return thing;
    });
  }
}

/** Shows the board until it has been read. Gives the pictures of the rewards, which still stand at their places. */
export async function showLevelNote(reached: LevelUpData): Promise<readonly Node[]> {
  const sea = FishLayer.instance as FishLayer | undefined;
  if (!sea) return [];
  const look = { name: 'levelNote', z: zIndexLevel2 };
  const note = await bring<LevelNote>('game/levelExp/levelNote', sea.effectLayer, look);
  if (!note) return [];
  const things = note.fill(reached);
  await readAside(note.node, READS);
  return note.isValid ? things : []; // the table may have gone
}
