// A drawer of the panel: it slides out from behind the buttons at the side, and goes back after a while. Another
// feature fills it; without a filling it stays closed.

import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { mayAsk } from '#core/popups/asking';
import { turns } from '#core/popups/turns';
import { frame } from '#engine/frame';
import { call, delay, fadeTo, moveTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Size } from '#ui';
import { DRAWER } from '#ui/drawers';
import { EffectLayer } from '../effects/EffectLayer';
import { Standing } from '../effects/places';
import { inFrontOfGames, isWinningAt } from '../effects/prizeRoad';
import { isGreat } from '../rank';
import { FishLayer } from '../sea/FishLayer';
import { isCountingAtRight } from '../seats/runningSums';
import { SETTLES } from '../settling';
import { BulletLayer } from '../shots/BulletLayer';
import type { Guest } from './Guest';

/** Where the drawer is, or where it is moving. */
export enum Offset {
  in,
  leaving,
  out,
  returning,
}

/** Seconds of the slide, out and back. */
const SLIDES = 0.4;
/** Seconds for which the drawer stays open. For so long, who has opened it himself sees it whatever else is there. */
const STAYS = 5;
/** The same when it has opened by itself: it only points at its button, and fish swim behind it. */
const POINTS = 2.5;
/** Seconds in which all buttons tell their names, some of them where the drawer opens. */
const NAMED = 10;
/** Seconds after which the player has noticed the drawer. */
const SEEN = 2;
/** Seconds for which news wait for what the neighbour wins: that may take a minute. */
const PATIENCE = 4;
/** So many seconds before a boss rushes in behind it, an open drawer begins to fade. */
const SOON = 0.5;
/** Tag of the slide. */
const SLIDE = 1;
/** Tag of the fading: while a special fish swims behind an open drawer, the drawer is transparent. */
const FADE = 2;
/** The seat beside the drawer, as this screen numbers the seats. */
const SEAT = 3;

export abstract class Drawer extends MyComponent {
  /** x of the drawer inside the panel. */
  protected abstract readonly places: { readonly closed: number; readonly open: number };
  /** The step of the tour about this drawer. During that step, the drawer is always visible. */
  protected abstract readonly step: number;
  /** The part that can be touched. It is only active while the drawer is not closed. */
  readonly content!: Node;
  /** The filling. It stays active while the drawer is closed. */
  readonly guest!: Guest;
  private offset = Offset.in;
  /** Something behind the open drawer must be seen. */
  protected isTransparent = false;
  /** Until then, the player who has opened it sees it whatever else is there. */
  private askedUntil = 0;
  /** A boss has the stage, or a weapon of the player's works for him. */
  private isShowOn = false;
  /** Seconds for which the open drawer was visible. If the player could not notice it, it slides out again later. */
  private seen = SEEN;
  /** When the news came that the player has not noticed yet. */
  private toldAt = 0;
  /** From when on the drawer may open by itself. */
  private settledAt = frame.time + SETTLES;

  override onLoad() {
    super.onLoad();
    this.offsetType = Offset.in;
    inFrontOfGames.add(this.content);
    this.regEvent('SHOW_NAMES', () => void (this.settledAt = frame.time + NAMED));
    this.content.addComponent(new Standing());
    // while the drawer is transparent, or the player is firing, touches go to the fish behind it
    const isForFish = () => this.isTransparent || BulletLayer.instance.input.claimsTap();
    this.content.on('touchstart', () => (isForFish() ? false : this.touch()), this);
  }

  override onDestroy() {
    inFrontOfGames.delete(this.content);
    super.onDestroy();
  }

  override update(dt: number) {
    const isShowOn = turns.isStaged() || turns.isGunUp;
    if (isShowOn && !this.isShowOn) this.askedUntil = 0;
    this.isShowOn = isShowOn;
    const isTransparent = !this.isClosed() && !this.isAsked && (isShowOn || this.isInTheWay);
    if (isTransparent !== this.isTransparent) {
      this.isTransparent = isTransparent;
      this.fade(0.3);
    }
    if (!isTransparent && this.isOpen()) this.seen += dt;
    if (this.isOpen() && this.isPlaceTaken()) {
      this.slide();
      if (this.stays()) this.tell();
    } else if (this.isClosed() && this.seen < SEEN) this.slide();
  }

  private fade(seconds: number) {
    const opacity = this.isClosed() || this.isTransparent ? 0 : 255;
    for (const part of [this.content, this.guest.node]) {
      part.stop(FADE);
      if (seconds) part.run(fadeTo(seconds, opacity), FADE);
      else part.opacity = opacity;
    }
  }

  /** Behind the buttons at the side, only half of the drawer could be seen. */
  private fadeWhileSliding(closes: boolean) {
    if (this.isTransparent) return;
    const disappear = fadeTo(SLIDES / 2, 0);
    const appear = sequence(delay(SLIDES / 2), fadeTo(SLIDES / 2, 255));
    for (const part of [this.content, this.guest.node]) {
      part.opacity = closes ? 255 : 0;
      part.run(closes ? disappear : appear, FADE);
    }
  }

  /** No great fish is covered: it swims on before the news are old. */
  private get isInTheWay() {
    const sea = FishLayer.instance as FishLayer | undefined;
    return !this.isWanted() && !!sea?.isBehind(this.content, isGreat, SOON);
  }

  /** Whether a boss is where the closed drawer would open, or comes there before anybody has noticed it; who rushes in may come anywhere. */
  private get isBossAhead() {
    const sea = FishLayer.instance as FishLayer | undefined;
    if (!sea || this.isOpen()) return false;
    if (turns.isLeaderExpected) return true;
    const { x, y, width, height } = this.content.worldBox;
    const place = { ...sea.node.toLocal({ x: x + this.places.open - this.node.x, y }), width, height };
    return sea.isBossIn(place, SEEN);
  }

  /** The player has just opened it himself. */
  private get isAsked() {
    return frame.time < this.askedUntil;
  }

  /** News have waited long enough: they come beside most announcements, and a neighbour's sums and games hide behind the drawer. */
  private get isPressing() {
    return this.seen < SEEN && frame.time >= this.toldAt + PATIENCE;
  }

  /**
   * Whether something else is shown where the drawer opens, or over the whole sea. Then the drawer closes, unless the
   * player has just opened it himself.
   */
  private isPlaceTaken() {
    if (this.isWanted()) return false;
    if (frame.time < this.settledAt || !turns.isIdle || turns.isCounting) return true;
    if (this.isBossAhead || turns.isReadAside || turns.isWatched(this.toldAt)) return true;
    if (!this.isSmall && !mayAsk(this)) return true;
    if (this.isPressing) return false;
    if (turns.isTaken || !turns.isCalm) return true;
    const hub = FishLayer.instance?.effectLayer.get(EffectLayer);
    return isCountingAtRight() || (!!hub && isWinningAt(hub, SEAT));
  }

  isAsking() {
    return this.content.live && !this.isSmall && !this.isTransparent;
  }

  /** Whether it has folded to a tag, which is there beside everything else. */
  protected get isSmall() {
    return false;
  }

  /** Whether the drawer is visible whatever else is there. */
  protected isWanted() {
    return this.isAsked || PlayerData.getGuideId() === this.step;
  }

  get offsetType() {
    return this.offset;
  }
  set offsetType(offset: Offset) {
    this.offset = offset;
    this.refresh();
  }

  protected refresh() {
    this.content.active = !this.isClosed();
    if (!this.isTransparent) this.fade(0); // otherwise it would flash up before who rushes past
  }

  /** How much of it can be touched: its right edge stays where it is. */
  protected resize([width, height]: Size) {
    const { content, guest } = this;
    content.setSize(width, height);
    content.x = guest.node.x + (DRAWER[0] - width) / 2;
  }

  private touch() {
    this.seen = SEEN;
    this.touchStart();
  }

  protected abstract touchStart(): void;

  /** Whether the drawer stays open after its usual time. */
  protected abstract stays(): boolean;

  /** Whether no part of the drawer is outside. */
  isClosed() {
    return this.offset === Offset.in;
  }

  /** Whether the drawer is open or opening. */
  isOpen() {
    return this.offset === Offset.leaving || this.offset === Offset.out;
  }

  /** For the drawer's button: opens or closes it, and keeps it visible for a while, whatever else is there. */
  toggle() {
    if (this.isShowOn && BulletLayer.instance.input.claimsTap()) return; // he meant the fish that has just been caught
    this.keepOpen();
    if (!this.isTransparent || !this.isOpen()) this.slide();
  }

  protected keepOpen() {
    this.askedUntil = frame.time + STAYS;
  }

  /** There are news in the drawer: it opens again and again until the player has seen it for a while. */
  protected tell() {
    if (this.seen >= SEEN) this.toldAt = frame.time;
    this.seen = 0;
  }

  /** Closes the drawer, or opens it: as soon as it can be seen. */
  slide() {
    if (!this.guest.isMade) return;
    const { node, places } = this;
    const closes = this.isOpen();
    if (!closes) this.tell();
    if (!closes && this.isPlaceTaken()) return; // also on its way back
    this.offsetType = closes ? Offset.returning : Offset.leaving;
    this.fadeWhileSliding(closes);
    const arrive = call(() => {
      this.offsetType = closes ? Offset.in : Offset.out;
    });
    const goBack = closes ? [] : [delay(this.isAsked ? STAYS : POINTS), call(() => this.stays() || this.slide())];
    node.stop(SLIDE);
    node.run(sequence(moveTo(SLIDES, closes ? places.closed : places.open, node.y), arrive, ...goBack), SLIDE);
  }
}
