// Which music plays over the sea: that of a world boss before that of a boss, that of a boss before the room's own.

import { ConstantVals } from '../../base/ConstantVals';
import { MyCommonpent } from '../../base/MyCommonpent';
import { platform } from '../../engine/platform';
import { FishConfig } from '../../fish/FishConfig';
import { JDCConfig } from '../../fish/JDCConfig';
import { LoginManger } from '../../session/LoginManger';
import { AudioManager } from '../../sound/AudioManager';
import type { Fish } from './Fish';

/**
 * Ranks the music by three flags, and starts a clip only when no flag of higher rank is up.
 * Lowering a flag starts nothing by itself: playGameBgm has to be called afterwards to bring the
 * room's music back. The name of the latest clip is kept as well, so that it can be resumed.
 */
const { meiRenYu, longWang, duJiaoShou } = FishConfig.fishType;

/** Bosses that speak now and then, and how many sayings they have. */
const VOICES: Readonly<Record<number, readonly [name: string, sayings: number]>> = {
  [meiRenYu]: ['mer_chat_', 3],
  [longWang]: ['room12_noraml_17_', 4],
  [duJiaoShou]: ['crit_prov', 0],
};

export abstract class SeaMusic extends MyCommonpent {
  isPlayWorldBgm = false;
  isPlayBossBgm = false;
  isPlayNormalBossBgm = false;
  private currentGameBgm = '';

  protected listenToMusic() {
    this.regEvent(ConstantVals.BOSS_BGM_OFF, () => (this.isPlayBossBgm = false));
    this.regEvent(ConstantVals.WBOSS_BGM_OFF, () => (this.isPlayWorldBgm = false));
    this.regEvent(ConstantVals.NORMALBOSS_BGM_OFF, () => (this.isPlayNormalBossBgm = false));
    this.regEvent(ConstantVals.PLAY_GAME_BG, () => this.playGameBgm());
    this.regEvent(ConstantVals.RESUME_GAME_BGM, () => this.currentGameBgm && this.play(this.currentGameBgm));
  }

  playBossBgm(clip: string) {
    // Refused without raising its own flag, so the clip is not made up for once the world boss has
    // gone.
    if (this.isPlayWorldBgm) return;
    this.isPlayBossBgm = true;
    this.play(clip);
  }

  playWBossBgm(clip: string) {
    this.isPlayWorldBgm = true;
    this.play(clip);
  }

  /** The room's own music, as soon as no boss has its own. */
  playGameBgm() {
    if (this.isPlayWorldBgm || this.isPlayBossBgm) return;
    this.isPlayNormalBossBgm = false;
    AudioManager.instance.playGameBg();
    // In room 3 this reads the static field GameBGM3. Where there is no such field the name
    // becomes empty, and resuming does nothing.
    const name = `GameBGM${LoginManger.gameTypeId}` as keyof typeof AudioManager;
    this.currentGameBgm = (AudioManager[name] as string | undefined) ?? '';
  }

  playNormalBossBgm(type: number) {
    // Its own flag blocks it too, so a second boss of the room does not start the clip afresh.
    if (this.isPlayWorldBgm || this.isPlayBossBgm || this.isPlayNormalBossBgm) return;
    this.isPlayNormalBossBgm = true;
    if (JDCConfig.normalBosses[LoginManger.gameTypeId]?.includes(type)) this.play(AudioManager.BOSS_BGM);
  }

  private play(clip: string) {
    this.currentGameBgm = clip;
    AudioManager.instance.playBg(clip);
  }

  protected speak(fish?: Fish) {
    const [name, sayings] = VOICES[fish?.fishData.iFishType ?? 0] ?? [];
    if (!name) return;
    // The clock picks the saying: at 10 with 3 sayings, 10 % 3 = 1 gives `mer_chat_1`, so the
    // numbers run from 0 to 2. With 0 sayings the name is used as it stands.
    const saying = sayings ? `${name}${Math.floor(platform.now()) % sayings}` : name;
    AudioManager.instance.playEffect(AudioManager[saying as keyof typeof AudioManager] as string);
  }
}
