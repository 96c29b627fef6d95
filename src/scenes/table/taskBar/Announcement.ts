// A short text across the sea, about a task or a bounty: it begins, is over, is won or lost.

import { isBoss, isSpecial } from '#core/fish/species';
import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import { frame, pause } from '#engine/frame';
import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { EffectLayer } from '../effects/EffectLayer';
import { CENTRE } from '../effects/heights';
import { overlaps, Standing, takenPlaces } from '../effects/places';
import { isWinningAt } from '../effects/prizeRoad';
import { FishLayer } from '../sea/FishLayer';
import { SETTLES } from '../settling';
import { BulletLayer } from '../shots/BulletLayer';

/** Height of the board with one line. */
const ONE_LINE = 70;
/** Height of the board with two. */
const TWO_LINES = 106;
/** Seconds after which an announcement is too old to be shown: a prize game or a window may come first. */
const PATIENCE = 60;
/** Seconds for which it is read, as long as its clip: so long the board keeps clear of bosses. */
const READS = 2.4;
/** How much faster the clip runs with one line only: others are waiting. */
const HURRIES = 1.5;

type Place = readonly [x: number, y: number];
/** Places for the board, counted from the middle of the sea, the best one first. The last ones reach a little behind the tray of skills. */
const PLACES: readonly [Place, ...Place[]] = [
  [0, 0],
  [0, 130],
  [0, -120],
  [-260, 100],
  [260, 100],
  [-260, -60],
  [260, -60],
  [-260, -120],
  [260, -120],
  [-330, 20],
  [330, 20],
  [0, -150],
  [-260, -140],
  [260, -140],
];
/** How much wider the board is than its text. */
const AROUND = 60;
/** How much higher the title stands if there is a second line. */
const ABOVE = 18;

export class Announcement extends Component {
  /** Everything that is visible. */
  readonly banner!: Node;
  readonly ground!: Node;
  readonly title!: Label;
  readonly subtitle!: Label;
  readonly clip!: Animation;

  private readonly settledAt = frame.time + SETTLES;
  private end = () => {};
  private endedAt = Number.NEGATIVE_INFINITY;
  private place = PLACES[0];

  override onLoad() {
    this.node.addComponent(new Standing());
  }

  /** Whether it can be read, or has just gone: its turn ends a moment later. */
  isShown() {
    return this.node.active || frame.time === this.endedAt;
  }

  /** Keeps the board at its place, even if the bar that it belongs to moves down. */
  override lateUpdate() {
    this.node.setPosition(this.place[0], this.place[1] - this.node.parent!.y);
  }

  /**
   * Resolves when the text has been shown, or has waited too long. When its turn comes, it may not be wanted any more. With
   * `begins`, it also waits for a boss that is about to come, and for prize games; in a match of eight there is no time for that.
   */
  async show(
    title: string,
    subtitle = '',
    { patience = PATIENCE, isWanted = (): boolean => true, begins = false } = {},
  ) {
    const settles = this.settledAt - frame.time;
    if (settles > 0) await pause(settles, this); // others may come meanwhile
    const say = () => this.isValid && isWanted() && this.say(title, subtitle);
    const needsCalm = begins && settles <= 0 && !room.checkEightArena();
    return turns.take(say, { patience, waitsFor: needsCalm ? 'calm' : 'gold', giveWay: () => this.end() });
  }

  private say(title: string, subtitle: string) {
    this.title.text = wordsOf(title);
    this.subtitle.text = subtitle;
    this.title.y = subtitle ? ABOVE : 0;
    this.ground.height = subtitle ? TWO_LINES : ONE_LINE;
    this.ground.width = Math.max(this.title.width, this.subtitle.width) + AROUND;
    this.place = freePlace(this.ground);
    this.node.active = true;
    this.clip.speed = subtitle ? 1 : HURRIES;
    this.clip.play();
    return new Promise<void>((over) => {
      this.end = () => {
        this.node.active = false;
        this.endedAt = frame.time;
        over();
      };
      this.clip.once('finished', this.end);
    });
  }
}

const hubOf = (sea: FishLayer | undefined) => sea?.effectLayer?.get(EffectLayer);

/** Whether neither a boss nor anything that can be read is in the middle of the sea, so many units wide and high, and nobody wins. */
export function isMiddleFree(size: number) {
  const sea = FishLayer.instance as FishLayer | undefined;
  const hub = hubOf(sea);
  const middle = { x: CENTRE.x - size / 2, y: CENTRE.y - size / 2, width: size, height: size };
  if (!hub || sea?.isBossIn(middle) || [0, 1, 2, 3].some((seat) => isWinningAt(hub, seat))) return false;
  return !takenPlaces(hub).some((box) => overlaps(box, middle));
}

/** Special fish have faces, too. If the board can't keep clear of all, it does of bosses. */
const isFigure = (type: number) => isBoss(type) || isSpecial(type);

/** Not over a boss or anything else that can be read, nor in the middle while an eel charges its lightning there. */
function freePlace({ width, height }: Node) {
  const sea = FishLayer.instance as FishLayer | undefined;
  const hub = hubOf(sea);
  const taken = hub ? takenPlaces(hub) : [];
  const isCharging = BulletLayer.instance?.isElectricityCatching;
  const boardAt = ([x, y]: Place) => ({ x: CENTRE.x + x - width / 2, y: CENTRE.y + y - height / 2, width, height });
  const fitting = PLACES.filter((place) => {
    const board = boardAt(place);
    return board.x > 0 && board.x + width < WIDTH && !(isCharging && !place[1]);
  });
  const clearFor = (seconds: number) =>
    [isFigure, isBoss].map((isMeant) => fitting.filter((place) => !sea?.isBossIn(boardAt(place), seconds, isMeant)));
  const places = [READS, READS / 2, 0].flatMap(clearFor).find(({ length }) => length) ?? [];
  return places.find((place) => !taken.some((box) => overlaps(box, boardAt(place)))) ?? places[0] ?? PLACES[0];
}
