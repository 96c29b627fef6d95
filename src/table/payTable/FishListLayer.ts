// The pay table of the room: what its fish are worth, ordinary ones on one page, bosses and those with a power on another.

import { MyCommonpent } from '../../base/MyCommonpent';
import type { Layout } from '../../engine/layout';
import type { Node } from '../../engine/node';
import { FishConfig } from '../../fish/FishConfig';
import { JDCConfig } from '../../fish/JDCConfig';
import { speciesWith } from '../../fish/species';
import { LoginManger } from '../../player/LoginManger';
import { PopLayerManger } from '../../popups/PopLayerManger';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { bossOf } from '../bosses/bosses';
import { type Entry, payCell } from './cells';

export class FishListLayer extends MyCommonpent {
  readonly normalNode!: Node;
  readonly bossNode!: Node;
  /** Hold the cells of both pages. */
  readonly normalFish!: Layout;
  readonly bossFish!: Layout;

  override onLoad() {
    super.onLoad();
    for (const entry of payTable(LoginManger.gameTypeId)) {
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

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.FishListLayer);
  }
}

const { boomFish, leiYinLong, fishTicket } = FishConfig.fishType;
const POWERFUL: readonly number[] = [boomFish, leiYinLong, fishTicket];

const isBoss = (type: number) =>
  !!bossOf(type) || JDCConfig.allBossFish.has(type) || JDCConfig.roomBosses.has(type) || POWERFUL.includes(type);

const IN_SHOTS = speciesWith('isPaidInShots');

/** What the room's board says, the dearest first. Fish that pay in cards or tickets stand there with 0 or 1. */
function payTable(room: number): Entry[] {
  const worth = (pays: string) => Number.parseInt(pays, 10);
  return Object.entries(JDCConfig.zIndexs[room] ?? {})
    .map(([type, [pays]]) => ({
      type: Number(type),
      pays: worth(pays) > 1 && !IN_SHOTS[+type] ? pays : '',
      isBoss: isBoss(Number(type)),
    }))
    .sort((a, b) => (worth(b.pays) || 0) - (worth(a.pays) || 0));
}
