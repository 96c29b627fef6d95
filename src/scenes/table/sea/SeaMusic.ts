// Chooses the music at a table: a world boss comes before a boss, and a boss before the room's own music.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { platform } from '#engine/platform';
import { bossOf } from '../bosses/bosses';
import type { Fish } from './Fish';

declare module '#engine/events' {
  interface Payloads {
    WBOSS_BGM_OFF: [];
    PLAY_GAME_BG: [];
    BOSS_BGM_OFF: [];
    NORMALBOSS_BGM_OFF: [];
    RESUME_GAME_BGM: [];
  }
}

export abstract class SeaMusic extends MyComponent {
  isPlayWorldBgm = false;
  isPlayBossBgm = false;
  isPlayNormalBossBgm = false;
  private currentGameBgm = '';

  protected listenToMusic() {
    this.regEvent(ConstantVals.BOSS_BGM_OFF, () => (this.isPlayBossBgm = false));
    this.regEvent(ConstantVals.WBOSS_BGM_OFF, () => (this.isPlayWorldBgm = false));
    // Spare: nobody asks for it
    this.regEvent(ConstantVals.NORMALBOSS_BGM_OFF, () => (this.isPlayNormalBossBgm = false));
    this.regEvent(ConstantVals.PLAY_GAME_BG, () => this.playGameBgm());
    // Spare: nobody asks for it
    this.regEvent(ConstantVals.RESUME_GAME_BGM, () => this.currentGameBgm && this.play(this.currentGameBgm));
  }

  playBossBgm(clip: string) {
    if (this.isPlayWorldBgm) return;
    this.isPlayBossBgm = true;
    this.play(clip);
  }

  /** A boss or its prize game is over. Its music ends, unless something else has changed the music since. */
  endBossBgm(clip: string) {
    if (this.currentGameBgm !== clip) return;
    this.isPlayBossBgm = false;
    this.playGameBgm();
  }

  playWBossBgm(clip: string) {
    this.isPlayWorldBgm = true;
    this.play(clip);
  }

  /** Plays the room's own music, unless a boss has music of its own. */
  playGameBgm() {
    if (this.isPlayWorldBgm || this.isPlayBossBgm) return;
    this.isPlayNormalBossBgm = false;
    AudioManager.instance.playGameBg();
    const name = `GameBGM${room.gameTypeId}` as keyof typeof AudioManager;
    this.currentGameBgm = (AudioManager[name] as string | undefined) ?? '';
  }

  playNormalBossBgm(type: number) {
    if (this.isPlayWorldBgm || this.isPlayBossBgm || this.isPlayNormalBossBgm) return;
    this.isPlayNormalBossBgm = true;
    if (TableConfig.normalBosses[room.gameTypeId]?.includes(type)) this.play(AudioManager.BOSS_BGM);
  }

  private play(clip: string) {
    this.currentGameBgm = clip;
    AudioManager.instance.playBg(clip);
  }

  protected speak(fish?: Fish) {
    const { sayings = [] } = bossOf(fish?.fishData.iFishType ?? 0) ?? {};
    const saying = sayings[Math.floor(platform.now()) % sayings.length];
    if (saying) AudioManager.instance.playEffect(saying);
  }
}
