// The pay table of the room, with one page for ordinary fish and one for bosses and special fish.

import { MyComponent } from '#core/base/MyComponent';
import { FishConfig } from '#core/fish/FishConfig';
import { speciesWith } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import { bossOf } from '../bosses/bosses';
import { type Entry, payCell } from './cells';

export class FishListLayer extends MyComponent {
  readonly normalNode!: Node;
  readonly bossNode!: Node;
  /** Layouts with the cells of the two pages. */
  readonly normalFish!: Layout;
  readonly bossFish!: Layout;

  override onLoad() {
    super.onLoad();
    for (const entry of payTable(room.gameTypeId)) {
      (entry.isBoss ? this.bossFish : this.normalFish).put(payCell(entry));
    }
    this.normalBtnClick();
  }

  normalBtnClick() {
    this.show(false);
  }

  bossBtnClick() {
    this.show(true);
  }

  private show(bosses: boolean) {
    this.normalNode.active = !bosses;
    this.bossNode.active = bosses;
  }
}

const { boomFish, thunderDragon, fishTicket } = FishConfig.fishType;
const POWERFUL: readonly number[] = [boomFish, thunderDragon, fishTicket];

const isBoss = (type: number) => !!bossOf(type) || TableConfig.roomBosses.has(type) || POWERFUL.includes(type);

const IN_SHOTS = speciesWith('paysShots');

/** The fish of a room, the dearest first. Fish that pay no multiple (0 or 1 in the table) have an empty one. */
function payTable(roomType: number): Entry[] {
  const worth = (pays: string) => Number.parseInt(pays, 10);
  return Object.entries(TableConfig.zIndexes[roomType] ?? {})
    .map(([type, [pays]]) => ({
      type: Number(type),
      pays: worth(pays) > 1 && !IN_SHOTS[+type] ? pays : '',
      isBoss: isBoss(Number(type)),
    }))
    .sort((a, b) => (worth(b.pays) || 0) - (worth(a.pays) || 0));
}
