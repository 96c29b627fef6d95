// Offers at a reduced price, which only returning players get, each once.

import { ConstantVals } from '#core/base/ConstantVals';
import { Status } from '#core/base/status';
import { getJsonByFileName } from '#core/base/tables';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { type ActivityInfo, ActivityPage, type Stage } from '../activities/ActivityPage';
import { type HallMallRow, realPay } from '../shop/purchase';
import type { Act203Cell } from './Act203Cell';

type Mall = Record<string, HallMallRow>;

export interface Offer {
  readonly row: HallMallRow;
  /** The price without the reduction, in yuan. */
  readonly original: string;
  /** The number of the offer's picture, from 1 on. */
  readonly iconId: number;
  readonly isSold: boolean;
}

/**
 * The offers that the server sends, first those that are still for sale. An offer is left out if it isn't meant for this
 * player, or if its text can't be read.
 */
export function offersOf(stages: readonly Stage[], mall: Mall): Offer[] {
  const shown = stages.filter(({ status }) => status !== Status.ahead).toSorted((a, b) => b.status - a.status);
  return shown.flatMap(({ text, status }) => {
    try {
      const { original, iconId, jFDid } = JSON.parse(text);
      const row = mall[jFDid];
      return row ? { row, original: String(original), iconId: Number(iconId), isSold: status !== Status.ready } : [];
    } catch {
      return [];
    }
  });
}

export class Act203 extends ActivityPage {
  readonly layoutNode!: Node;
  readonly cellPrefab!: Prefab<Act203Cell>;
  private latest?: ActivityInfo;

  override start() {
    this.regEvent(ConstantVals.OLDPLAYERCOMEBACK_PAYOK, () => void this.refresh());
    void this.refresh();
  }

  protected show(info: ActivityInfo) {
    this.latest = info;
    void this.fill(info);
    if (!info.ctivityBaseInfo.some(({ status }) => status === Status.ready))
      clearRedMark(RedPointID.RP_OLDPLAYER_ERZHE);
  }

  private async fill(info: ActivityInfo) {
    const mall = await this.alive(getJsonByFileName<Mall>('hall_mall'));
    if (this.latest !== info) return; // the server has sent a newer list meanwhile, which is drawn instead
    this.layoutNode.clear();
    for (const offer of offersOf(info.ctivityBaseInfo, mall ?? {})) {
      this.layoutNode.put(this.cellPrefab()).show(offer, () => realPay(offer.row.id));
    }
  }
}
