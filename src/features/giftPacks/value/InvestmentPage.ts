// The page of the investments: the player pays once, and gets prizes for seven days. The day that he can claim comes first.

import { ConstantVals } from '#core/base/ConstantVals';
import { Status } from '#core/base/status';
import { getJsonByFileName } from '#core/base/tables';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { ActivityInfo, Stage } from '../../activities/ActivityPage';
import { type HallMallRow, priceOf, realPay } from '../../shop/purchase';
import type { InvestmentItem } from './InvestmentItem';
import { ValuePage } from './ValuePage';

const PLANS = ['CZ_02', 'CZ_03'] as const;

/**
 * The order of the days: first the one that can be claimed, or if there is none, the one claimed last; then those still to
 * come, then the past ones, the latest first.
 */
export function planOrder<Day extends Pick<Stage, 'status'>>(days: readonly Day[]): Day[] {
  const isPast = ({ status }: Day) => status === Status.claimed;
  const latest = days[days.findIndex(({ status }) => status === Status.ahead) - 1];
  const claimedLast = latest && isPast(latest) ? latest : undefined;
  const leading = days.find(({ status }) => status === Status.ready) ?? claimedLast;
  const others = days.filter((day) => day !== leading);
  return [...(leading ? [leading] : []), ...others.filter((day) => !isPast(day)), ...others.filter(isPast).reverse()];
}

export class InvestmentPage extends ValuePage {
  readonly content1!: Node;
  readonly content2!: Node;
  readonly itemPrefab!: Prefab<InvestmentItem>;

  override start() {
    this.regEvent(ConstantVals.INVESTMENT_PAY_OK, () => void this.refresh());
  }

  protected show({ ctivityBaseInfo }: ActivityInfo) {
    if (!ctivityBaseInfo.some(({ status }) => status === Status.ready)) clearRedMark(RedPointID.RP_SP_INVEST_PLAN);
    void this.fill(ctivityBaseInfo);
  }

  private async fill(rows: readonly Stage[]) {
    const mall = await this.alive(getJsonByFileName<Record<string, HallMallRow>>('hall_mall'));
    [this.content1, this.content2].forEach((content, place) => {
      const plan = PLANS[place]!;
      content.clear();
      for (const day of planOrder(rows.filter(({ type }) => type === plan))) {
        const cell = content.put(this.itemPrefab());
        cell.setItemData(day, priceOf(mall?.[plan]));
        cell.onClaim = () => void this.claim({ stage: day.taskId });
        cell.onBuy = () => realPay(plan);
      }
    });
  }
}
