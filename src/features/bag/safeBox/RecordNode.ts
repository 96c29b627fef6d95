// One safe box in the list: when it was filled, with what, its code, and who has fetched it.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { copyToClipBoard } from '#core/phone/clipboard';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { ListItem } from '#ui/lists/ListView';
import { fillGoods, type GoodsNode } from '../GoodsNode';
import { BoxStatus } from '../rules';
import { type BoxRecord, shortDate } from './records';

declare module '#engine/events' {
  interface Payloads {
    /** Closes the details in all rows but this one. */
    SAFEBOX_RECORD_CLOSE: [row: number];
  }
}

interface Rows {
  readonly records: readonly BoxRecord[];
  readonly takeBack: (code: string) => void;
}

/** The seconds after which the details close by themselves. */
const DETAILS = 5;
/** The grounds of the rows, in turn. */
const GROUNDS = [0xffffff, 0xcfe0f0] as const;

export class RecordNode extends MyComponent implements ListItem<Rows> {
  readonly ground!: Sprite;
  readonly timeLabel!: Label;
  readonly layout!: Node;
  readonly goodsPrefab!: Prefab<GoodsNode>;
  readonly codeLabel!: Label;
  /** What the row shows for a box that waits to be fetched, and for one that has been. */
  readonly storedNode!: Node;
  readonly fetchedNode!: Node;
  /** The details: who has fetched the box, and when. */
  readonly tokenNode!: Node;
  readonly tokenTimeLabel!: Label;
  readonly tokenIdLabel!: Label;
  itemID = 0;
  private takeBack?: Rows['takeBack'];

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.SAFEBOX_RECORD_CLOSE, (row) => row !== this.itemID && this.hideDetails());
  }

  updateItem(_slot: number, row: number, { records, takeBack }: Rows) {
    const record = records[row];
    this.takeBack = takeBack;
    this.node.active = !!record;
    this.hideDetails();
    if (!record) return;
    const { inTime, items, status, fetchCode, fetchTime, fetchUser } = record;
    this.ground.tint = GROUNDS[row % 2]!;
    this.timeLabel.text = shortDate(inTime);
    this.codeLabel.text = fetchCode;
    fillGoods(this.layout, this.goodsPrefab, items, () => {});
    this.storedNode.active = status === BoxStatus.stored;
    this.fetchedNode.active = status === BoxStatus.fetched;
    this.tokenTimeLabel.text = shortDate(fetchTime);
    this.tokenIdLabel.text = `ID:${fetchUser}`;
  }

  copyBtnClick() {
    void copyToClipBoard(this.codeLabel.text);
  }

  takeBackPropBtnClick() {
    this.takeBack?.(this.codeLabel.text);
  }

  checkBtnClick() {
    this.tokenNode.active = true;
    this.scheduleOnce(this.endDetails, DETAILS);
  }

  /** Details that were opened later close together with these. */
  private readonly endDetails = () => {
    this.hideDetails();
    bus.emit(ConstantVals.SAFEBOX_RECORD_CLOSE, this.itemID);
  };

  private hideDetails() {
    this.tokenNode.active = false;
    this.unschedule(this.endDetails);
  }
}
