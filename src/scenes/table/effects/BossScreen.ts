// Announces a boss or a special fish: its name, what it pays, and its figure, if that is not beside them in the sea.

import { MyComponent } from '#core/base/MyComponent';
import { room } from '#core/player/room';
import { Animation } from '#engine/clips';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { fishName, fishWins } from '../sea/fishName';
import { boxOf, overlaps } from './places';

/** Seconds in which it goes when it has to make room. */
const GOES = 0.12;

export class BossScreen extends MyComponent {
  /** The place of the figure. */
  bossImg?: Node;
  /** The figure of a fish, as it looks in that room. */
  figure?: (fishType: number, roomType: number) => Node | undefined;
  readonly wordLabel!: Label;
  /** What the fish pays, or what it does for whoever catches it. */
  readonly rewardLabel!: Label;
  /** The fish is in the sea already, and need not be announced. */
  isHere = false;
  /** Who is announced: once he has been caught, that is no news any more, and would cover him. */
  private fish?: { readonly isDie: boolean };

  override onLoad() {
    super.onLoad();
    this.regEvent('titleComes', (title) => title !== this.node && this.leaveTo(title));
  }

  override onEnable() {
    bus.emit('titleComes', this.node);
  }

  override update() {
    if (this.fish?.isDie) this.leave();
  }

  /** What the player has just done to a boss is news; his name is not. */
  private leaveTo(title: Node) {
    const [own, its] = [boxOf(this.node), boxOf(title)];
    if (own && its && overlaps(own, its)) this.leave();
  }

  /** Makes room, unless it goes already. */
  leave() {
    const clip = this.node.get(Animation);
    const end = clip?.clips[clip.current]?.length ?? 0;
    if (clip && clip.time < end - GOES) clip.play(undefined, end - GOES);
  }

  announce(fishType: number, promise = fishWins(fishType), fish?: { readonly isDie: boolean }) {
    this.fish = fish;
    const figure = this.figure?.(fishType, room.gameTypeId);
    this.bossImg?.clear();
    if (figure) this.bossImg?.put(figure);
    const name = fishName(fishType);
    this.wordLabel.text = this.isHere ? name : wordsOf('boss_coming', [name]);
    this.rewardLabel.text = promise;
  }
}
