// Music and sounds as the player wants them: two switches, two volumes, one piece of music, one voice at a time.

import { audio } from '#engine/audio';
import { platform } from '#engine/platform';
import { clicks } from '#ui/press';
import { StorageKeys } from '../base/StorageKeys';
import { stored } from '../base/stored';
import { GameUtil } from '../player/GameUtil';
import { room } from '../player/room';
import { Sounds } from './Sounds';

/** Clicks of buttons, by their kind. */
const CLICKS = [Sounds.BUTTON_EFFECT2, Sounds.BUTTON_EFFECT6, Sounds.BUTTON_EFFECT1];
/** Quietens the loops that go on while sounds are off. */
const NEARLY_SILENT = 0.001;
/** The number of a sound that is not to be heard. */
const NONE = -1;

/** Which voices each player has heard on this device. */
type HeardVoices = Record<string, Record<string, true>>;

class SoundPlayer {
  private musicOn = true;
  private effectsOn = true;
  private musicLoudness = 1;
  private effectLoudness = 1;
  /** The music that was asked for last, heard or not. */
  private bgPath?: string;
  private effectId = NONE;
  private gatlingOverId = NONE;

  /** Takes over what the player has chosen on this device. */
  init() {
    this.bgMusicOpen = platform.storage.getItem(StorageKeys.BG_MUSIC_OPEN) !== 'false';
    this.bgMusicVolume = storedVolume(StorageKeys.BG_MUSIC_VOLUME);
    this.effectVolume = storedVolume(StorageKeys.GAME_EFFECT_VOLUME);
    this.effectOpen = (platform.storage.getItem(StorageKeys.GAME_EFFECT_STATUS) || 'on') === 'on';
    clicks.play = (kind) => this.playBtnEffect(kind);
  }

  // ── switches and volumes; who changes a volume for good also stores it ──

  get bgMusicOpen() {
    return this.musicOn;
  }
  set bgMusicOpen(open: boolean) {
    if (open === this.musicOn) return;
    this.musicOn = open;
    if (open) this.recoveryBg();
    else this.stopBg();
    platform.storage.setItem(StorageKeys.BG_MUSIC_OPEN, String(open));
  }

  get effectOpen() {
    return this.effectsOn;
  }
  set effectOpen(open: boolean) {
    if (open !== this.effectsOn) platform.storage.setItem(StorageKeys.GAME_EFFECT_STATUS, open ? 'on' : 'off');
    this.effectsOn = open;
    this.setLoudness();
  }

  get bgMusicVolume() {
    return this.musicLoudness;
  }
  set bgMusicVolume(volume: number) {
    this.musicLoudness = audio.musicVolume = volume;
  }

  get effectVolume() {
    return this.effectLoudness;
  }
  set effectVolume(volume: number) {
    this.effectLoudness = volume;
    this.setLoudness();
  }

  /** For all sounds together: also for those that are playing, and for loops that screens have begun themselves. */
  private setLoudness() {
    audio.effectsVolume = this.effectsOn ? this.effectLoudness : NEARLY_SILENT;
  }

  // ── music ──

  /** Plays round and round from the start, in place of what was heard before, also if that was the same. An unknown piece is silence. */
  playBg(path: string | undefined) {
    this.bgPath = path;
    if (path && this.musicOn) audio.playMusic(path);
    else audio.stopMusic();
  }

  playHallBg() {
    this.playBg(Sounds.HALL_BG_MUSIC);
  }

  /** The music of the room that the player is in. */
  playGameBg() {
    const own = `GameBGM${room.gameTypeId}` as keyof typeof Sounds;
    this.playBg(room.checkArena() ? Sounds.GAME_BG_MUSIC5 : Sounds[own]);
    // A boss brings its music at once, however long that takes to make.
    if (this.musicOn) void audio.prepare([Sounds.BOSS_WARNING, Sounds.BOSS_BGM]);
  }

  /** Makes sounds ahead, so that they are heard at once. */
  prepare(paths: string[]) {
    if (this.musicOn || this.effectsOn) void audio.prepare(paths);
  }

  stopBg() {
    audio.stopMusic();
  }

  /** Plays the last music again. */
  recoveryBg() {
    if (this.bgPath) this.playBg(this.bgPath);
  }

  // ── sounds ──

  /** Gives the id by which the audio device stops the sound. */
  playEffect(path: string | undefined) {
    return path && this.effectsOn ? audio.playEffect(path) : NONE;
  }

  playBtnEffect(kind: number) {
    this.playEffect(CLICKS[kind]);
  }

  /** A voice, which cuts short the one before. */
  playGuideEffect(path: string) {
    audio.stopEffect(this.effectId);
    this.effectId = this.playEffect(path);
  }

  /** A voice that each player hears once on this device, or never if it came while sounds were off. */
  playOnlyOnceAudio(path: string) {
    const { userId } = GameUtil.instance.mUserInfo;
    const heard = stored<HeardVoices>(StorageKeys.PLAY_ONLY_ONCE_AUDIO, {});
    if (heard[userId]?.[path]) return;
    this.playGuideEffect(path);
    heard[userId] = { ...heard[userId], [path]: true };
    platform.storage.setItem(StorageKeys.PLAY_ONLY_ONCE_AUDIO, JSON.stringify(heard));
  }

  /** Shots of the free gun: the long end of its last one is cut by whatever follows. */
  playGatlingFire(path: string) {
    audio.stopEffect(this.gatlingOverId);
    const id = this.playEffect(path);
    this.gatlingOverId = path === Sounds.FREE_GUN_SHOT_OVER ? id : NONE;
  }
}

/** Zero counts as full: silence is what the switches are for. */
function storedVolume(key: string) {
  const stored = platform.storage.getItem(key);
  if (!stored) platform.storage.setItem(key, '1.0');
  return Math.min(1, Math.max(0, Number(stored))) || 1;
}

const player = new SoundPlayer();

/** The player as `instance`, and every sound by its name. */
export const AudioManager = {
  ...Sounds,
  instance: player,
  stopBg: () => player.stopBg(),
  recoveryBg: () => player.recoveryBg(),
};
