// The fish that a bounty asks for, side by side, with a picture of each and how many the player has caught.

import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { addFish } from '../payTable/fishPortrait';

export interface PreySlot {
  readonly node: Node;
  readonly fish: Node;
  readonly count: Label;
  /** Plays when another fish has been caught. */
  readonly blink: Animation;
}

type Slots = readonly PreySlot[];
type Wanted = Answer<ClientCmd.GAME_OFFER_TASK_ACCEPT>['offerTaskFishItems'];
type Caught = Answer<ClientCmd.GAME_OFFER_TASK_STATUS>['OfferTaskStatusItem'];

/** The room for the picture of a fish. */
const PICTURE = [84, 44] as const;
/** Colour of a number while fish are missing. */
const MISSING = 0xffffff;
/** Its colour once all of them are caught. */
const COMPLETE = 0x00ff00;

/** Shows the fish of a new bounty. */
export function showPrey(slots: Slots, wanted: Wanted) {
  slots.forEach((slot, i) => {
    const one = wanted[i];
    slot.node.active = !!one;
    if (!one) return;
    void addFish(slot.fish, one.fishType, PICTURE);
    write(slot, 0, one.fishCount);
  });
}

/** Shows how many have been caught. Fish that `caught` does not name keep their number. */
export function countPrey(slots: Slots, wanted: Wanted, caught: Caught) {
  slots.forEach((slot, i) => {
    const news = caught.find(({ fishType }) => fishType === wanted[i]?.fishType);
    if (news) write(slot, news.count, news.totalVal);
  });
}

/** Writes a number such as "2/3". Catches beyond the total are not shown. */
function write({ count: label, blink }: PreySlot, caught: number, total: number) {
  const count = Math.min(caught, total);
  if (count > Number.parseInt(label.text, 10)) blink.play();
  label.text = `${count}/${total}`;
  label.tint = count === total ? COMPLETE : MISSING;
}
