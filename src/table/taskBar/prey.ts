// The fish that a bounty asks for, side by side: each with its picture and how many of it the player has.
import type { Animation } from '../../engine/clips';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/text/label';
import type { ClientCmd } from '../../proto/ClientCmd';
import type { Answer } from '../../proto/messages';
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
  slots.forEach(({ node, fish }, i) => {
    const one = wanted[i];
    node.active = !!one;
    if (one) void addFish(fish, one.fishType, PICTURE);
  });
  countPrey(slots, wanted, []);
}

/** What has been caught of them. Fish that are not wanted don't count, nor do those above the number. */
export function countPrey(slots: Slots, wanted: Wanted, caught: Caught) {
  wanted.slice(0, slots.length).forEach(({ fishType, fishCount }, i) => {
    const { count = 0, totalVal = fishCount } = caught.find((item) => item.fishType === fishType) ?? {};
    const { count: label, blink } = slots[i]!;
    const words = `${Math.min(count, totalVal)}/${totalVal}`;
    if (count && label.text !== words) blink.play();
    label.text = words;
    label.tint = count >= totalVal ? GREEN : WHITE;
  });
}
