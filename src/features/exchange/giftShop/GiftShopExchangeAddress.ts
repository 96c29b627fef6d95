// The order form for goods that are sent by post: name, phone and address.
import { Language } from '#core/base/Language';
import type { EditBox } from '#engine/editbox';
import type { Node } from '#engine/node';
import type { ScrollView } from '#engine/scroll';
import { setWords, type WordButton } from '#ui';
import { GiftForm } from './GiftForm';
import { isElevenDigits } from './giftRows';
import { nameOf, type Place, PROVINCES, type Province } from './provinces';

/** The most letters that each may have on a parcel. */
export const LONGEST = { name: 20, street: 80 } as const;
const tooLong = (most: number) => Language.lang('input_tooLong', '', [most]);

export class GiftShopExchangeAddress extends GiftForm {
  readonly nameBox!: EditBox;
  readonly phoneBox!: EditBox;
  readonly streetBox!: EditBox;
  readonly provinceBtn!: WordButton;
  readonly cityBtn!: WordButton;
  /** The list of provinces and cities, which lies over the form while the player chooses. */
  readonly picker!: Node;
  readonly pickerList!: Node;
  readonly pickerPane!: ScrollView;
  readonly makePlace!: (name: string, isChosen: boolean, choose: () => void) => Node;
  /**
   * `city` is one of this province's cities or undefined, since a change of province goes through
   * `choose`, which replaces the city too.
   */
  private province?: Province;
  private city?: Place;

  /**
   * Taking the same province again changes nothing, so the city already chosen stays. Another
   * province drops the old city, or `fill` would join it to a province where it doesn't lie.
   */
  showProvince() {
    this.pick(PROVINCES, this.province, (province) => {
      if (province === this.province) return;
      this.province = province;
      this.provinceBtn.label.text = nameOf(province);
      // if a province has only one city, that one is chosen at once
      this.choose(province.cities.length === 1 ? province.cities[0] : undefined);
    });
  }

  /**
   * Without a province there are no cities to list, so the list of provinces opens first. Unless
   * the province taken there has just one city, the player then presses this button again.
   */
  showCity() {
    if (!this.province) return this.showProvince();
    this.pick(this.province.cities, this.city, (city) => this.choose(city));
  }

  private choose(city?: Place) {
    this.city = city;
    if (city) this.cityBtn.label.text = nameOf(city);
    else setWords(this.cityBtn.label, 'GiftShopExchange_des11');
  }

  /**
   * Fills the one list that provinces and cities share, so it is cleared first and scrolled back
   * to the top. `choose` runs only when a place is taken; `closePicker` alone leaves the choice as
   * it was.
   */
  private pick<P extends Place>(places: readonly P[], chosen: Place | undefined, choose: (place: P) => void) {
    this.pickerList.clear();
    for (const place of places) {
      const take = () => {
        this.closePicker();
        choose(place);
      };
      this.pickerList.put(this.makePlace(nameOf(place), place === chosen, take));
    }
    this.pickerPane.scrollTo(0);
    this.picker.active = true;
  }

  closePicker() {
    this.picker.active = false;
  }

  /**
   * Returns the first complaint that applies, which `pay` shows instead of sending the order.
   * Spaces around the entries are trimmed first, so a name of blanks counts as empty.
   */
  protected override fill() {
    const [name, phone, street] = [this.nameBox, this.phoneBox, this.streetBox].map((box) => box.text.trim());
    const { province, city } = this;
    if (!name) return Language.lang('GiftShopExchangeAdress_error1');
    if (!isElevenDigits(phone!)) return Language.lang('GiftShopExchangeAdress_error3');
    if (!province || !city || !street) return Language.lang('GiftShopExchangeAdress_error2');
    // Spreading counts code points, not UTF-16 units: a rare character stored as a surrogate pair
    // counts as one, where `length` would say two.
    if ([...name].length > LONGEST.name) return tooLong(LONGEST.name);
    if ([...street].length > LONGEST.street) return tooLong(LONGEST.street);
    // Four parts with three slashes between them: city and street are joined into the last one.
    // The places go in by their `zh` field, not by the text on the buttons.
    const address = [name, phone, province.zh, city.zh + street].join('/');
    // `num` agrees with the inherited `count()`, by which `pay` has checked the price.
    return { goodsIndex: this.gift.json.goodsIndex, num: 1, address };
  }
}
