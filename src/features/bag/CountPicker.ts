// The base of the pop-ups that ask how many of an item go from the bag into a store, or back.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { dataOf } from '#core/popups/PopDataLayer';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, type WordButton } from '#ui';
import type { Transfer } from './rules';
import type { Stepper } from './Stepper';

export type Direction = typeof Transfer.putIn | typeof Transfer.takeOut;

/** The item, the direction, and how many of it there are. */
export type Picked = readonly [id: number, direction: Direction, total: number];

export abstract class CountPicker extends MyComponent {
  readonly propName!: Label;
  readonly propIcon!: Sprite;
  readonly propCount!: Label;
  readonly stepper!: Stepper;
  readonly sureBtn!: WordButton;

  protected get picked() {
    return dataOf<Picked>(this);
  }

  override onLoad() {
    super.onLoad();
    const [id, direction, total] = this.picked;
    this.propName.text = PackManager.getItemName(id);
    this.propIcon.picture = PackManager.loadPropSpriteFrame(id);
    this.propCount.text = Language.lang(direction > 0 ? 'WareHouseAccessCount1' : 'WareHouseAccessCount2') + total;
    setWords(this.sureBtn.label, direction > 0 ? 'warehouse_save' : 'warehouse_take');
    this.stepper.begin(total);
  }

  /** Moves the chosen number; the pop-up closes at once. */
  protected abstract move(id: number, direction: Direction, count: number): void;

  sureBtnClick() {
    this.sureBtn.interactable = false;
    const [id, direction] = this.picked;
    this.move(id, direction, this.stepper.count);
    this.closeBtnClick();
  }
}
