// The fish that a bounty asks for, side by side: each with its picture and how many of it the player has.

import type { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import type { Animation } from '../../../engine/clips';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';
import { addFish } from '../payTable/fishPortrait';

export interface PreySlot {
  readonly node: Node;
  readonly fish: Node;
  readonly count: Label;
  /** Plays when another one has been caught. */
  readonly blink: Animation;
}

type Slots = readonly PreySlot[];
type Wanted = Answer<ClientCmd.GAME_OFFER_TASK_ACCEPT>['offerTaskFishItems'];
type Caught = Answer<ClientCmd.GAME_OFFER_TASK_STATUS>['OfferTaskStatusItem'];

const PICTURE = [84, 44] as const;
const [WHITE, GREEN] = [0xffffff, 0x7dff6a];

/** A bounty begins. */
export function showPrey(slots: Slots, wanted: Wanted) {
  slots.forEach((slot, i) => {
    const one = wanted[i];
    slot.node.active = !!one;
    if (!one) return;
    void addFish(slot.fish, one.fishType, PICTURE);
    write(slot, 0, one.fishCount);
  });
}

/** What has been caught by now. Fish that are not named stay as they are; those that are not wanted don't count. */
export function countPrey(slots: Slots, wanted: Wanted, caught: Caught) {
  slots.forEach((slot, i) => {
    const news = caught.find(({ fishType }) => fishType === wanted[i]?.fishType);
    if (news) write(slot, news.count, news.totalVal);
  });
}

/** None above the number count. */
function write({ count: label, blink }: PreySlot, caught: number, total: number) {
  const count = Math.min(caught, total);
  if (count > Number.parseInt(label.text, 10)) blink.play();
  label.text = `${count}/${total}`;
  label.tint = count === total ? GREEN : WHITE;
}
