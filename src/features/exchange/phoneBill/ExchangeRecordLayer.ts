// The list of what the player has bought here, and what it has cost.
import { dateOf } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { getFishTickNum } from '#core/player/fishTickets';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { ExchangeRecordCell } from './ExchangeRecordCell';

/**
 * Asks the server for the purchases when the layer starts and turns each into a row of finished
 * texts. The cells then just copy these texts, so amounts, item names and dates are worded here.
 * `counted` and `received` do the wording of items for `checkConvertRecord`.
 */
type Records = Answer<ClientCmd.EXCHANGE_MALL_RECORD>['records'];

export class ExchangeRecordLayer extends MyComponent {
  readonly recordList!: ListViewCtrl<ExchangeRecordCell>;
  readonly noneRecord!: Node;

  override async start() {
    const answer = await this.ask(ClientCmd.EXCHANGE_MALL_RECORD);
    // Without an answer, neither the list nor the note for an empty one is touched.
    if (answer) this.checkConvertRecord(answer.records);
  }

  private checkConvertRecord(records: Records) {
    // What was paid gets a minus sign in front. A record that lacks either side leaves that text
    // empty instead of failing, and the records keep the order in which they came.
    const cellData = records.map(({ createTime, consumableItem: cost, getItem: got, status, phone }) => ({
      time: dateOf(createTime),
      cost: cost ? `-${counted(cost.id, getFishTickNum(cost.count))}` : '',
      get: got ? received(got.id, got.count) : '',
      status,
      phone,
    }));
    this.noneRecord.active = !cellData.length;
    this.recordList.reloadData({ totalCount: cellData.length, refreshData: { cellData } });
  }
}

/**
 * The count goes in first and the item's name second, so the words in the language tables have to
 * expect them in that order.
 */
const counted = (item: number, count: string | number) =>
  Language.lang('shop_counted', '', [count, PackManager.getItemName(item)]);

/** There is never more than one card at a time. */
const received = (item: number, count: number) =>
  item === ITEM.creditCard ? PackManager.getItemName(item) : counted(item, count);
