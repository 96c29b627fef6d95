// What runs out in a contest: the player's bullets, and the time until it closes. The last of both are red, and beat with every count.
import { timeToClock } from '#core/base/amounts';
import { countDownTo } from '#core/player/countDown';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import { delay, fadeOut, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { closingTime } from '#features/arena/bandAbove';
import { type ProgressBar, swell } from '#ui';

const RED = 0xff7a66;
/** How much a number swells then. */
const BEAT = 1.2;

function hurry(label: Label, beating: Node = label) {
  label.tint = RED;
  beating.run(swell(BEAT));
}

// ── bullets ──

/** An alarm sounds from here down to the last bullet. */
const FEW_BULLETS = 30;
/** Stands for the alarm's number while it does not sound. */
const SILENT = -1;

interface BulletParts {
  readonly bulletLabel: Label;
  readonly bulletProgress: ProgressBar;
}

/** Tells how many bullets the player has left, and sounds the alarm for the last ones. */
export class BulletsLeft {
  /** The alarm for few bullets, as the sound system numbers it. */
  private loadedMusic = SILENT;

  constructor(private readonly parts: BulletParts) {}

  show(count: number) {
    const { bulletLabel, bulletProgress } = this.parts;
    const maxBullet = PlayerData.getDataByCmd(ClientCmd.QUERY_MATCH_INFO)?.bulletCount || 1;
    bulletLabel.text = count;
    bulletProgress.progress = count / maxBullet;
    if (count <= FEW_BULLETS) hurry(bulletLabel);
    if (count <= 0) this.stopAlarm();
    else if (count <= FEW_BULLETS) this.soundAlarm();
  }

  private soundAlarm() {
    if (this.loadedMusic !== SILENT || !AudioManager.instance.effectOpen) return;
    this.loadedMusic = audio.playEffect(AudioManager.ARENA_BULLET_WARM, { loop: true });
  }

  stopAlarm() {
    if (this.loadedMusic === SILENT) return;
    audio.stopEffect(this.loadedMusic);
    this.loadedMusic = SILENT;
  }
}

// ── time ──

/** Seconds before the contest closes from which on the panel says so. */
const CLOSES_SOON = 600;
/** The clock is red from here on. */
const LAST_SECONDS = 10;
/** The last ones are counted in the middle of the sea. */
const COUNTED_OUT = 3;
/** Height of their digits: clear of who fights in the middle. */
const COUNTED_AT = 130;

interface ClosingParts {
  readonly node: Node;
  readonly closing: Node;
  readonly timeLabel: Label;
  readonly digit: (seconds: number) => Node;
}

/** Tells when the contest closes. Call the result to stop that. */
export function countToClosing({ node, closing, timeLabel, digit }: ClosingParts) {
  const countOut = (seconds: number) => {
    const number = node.parent!.put(digit(seconds).at(0, COUNTED_AT, { name: 'lastSecond' }));
    number.run(sequence(swell(BEAT), delay(0.2), fadeOut(0.3), leave()));
  };
  return countDownTo(timeLabel, closingTime(), undefined, (seconds) => {
    closing.active = seconds < CLOSES_SOON;
    if (seconds <= LAST_SECONDS) hurry(timeLabel, closing);
    if (seconds && seconds <= COUNTED_OUT) countOut(seconds);
    return timeToClock(seconds);
  });
}
