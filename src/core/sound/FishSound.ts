// Which sounds belong to which fish, by kind of room. The game reads only those that have to be ready when a table opens.
import { speciesWith } from '../fish/species';

const coins = 'explosion|CoinLightMove|CoinLightMove_o';

/** By type of fish, its clips below "sound/", joined by "|". */
const clips: Record<number, string> = {
  1: 'explosion',
  2: 'deadfish_5',
  3: 'piranha_bg|piranha_bite_gold|piranha_boss_speak|piranha_call',
  4: 'deadfish_1',
  5: 'explosion|deadfish_2|CoinLightMove|CoinLightMove_o',
  6: 'explosion',
  7: 'explosion|deadfish_6|CoinLightMove|CoinLightMove_o',
  12: 'deadfish_3',
  14: 'bgm_mermaid|mermaid_appears|mermaid_hit_1|mermaid_award_comes|mermaid_chat_0|mermaid_chat_1|mermaid_chat_2|mermaid_chat_leaves|mermaid_leaves|mermaid_rolls|mermaid_award_shown',
  15: 'explosion|deadfish_5|CoinLightMove|CoinLightMove_o',
  16: 'C34|C35|explosion',
  17: 'room12_appear_17|room12_dead_17|room12_normal_17_2|room12_normal_17_3|room12_quit_17|Boss17_BGM',
  18: 'explosion|deadfish_100|CoinLightMove|CoinLightMove_o',
  19: `${coins}|deadfish_gold_8`,
  22: 'deadfish_18',
  23: `${coins}|deadfish_gold_7`,
  25: 'rb_effect_bg|rb_effect_results|rb_effect_rolling|explosion',
  26: 'Captain_awards|explosion',
  27: `${coins}|deadfish_gold_2`,
  28: 'deadfish_18',
  29: `${coins}|worldBoss_1|worldBoss_2|worldBoss_calls|worldBoss_won|worldBoss_speaks|bgm_worldBoss|bgm_worldBoss2|thunder_fish_dead`,
  30: 'C34|C35|explosion',
  31: `${coins}|deadfish_gold_3`,
  32: `${coins}|deadfish_gold_1`,
  33: 'explosion|FishDying12|CoinLightMove|CoinLightMove_o',
  39: coins,
  40: 'C34|C35|explosion',
  41: 'C34|C35|explosion',
  42: 'C34|C35|explosion',
  43: 'C34|C35|explosion',
  44: 'furnace_appear|furnace_hit_0|furnace_hit_1|furnace_dead|furnace_leaves|furnace_fish_appear|furnace_fish_drop_prop|bgm_furnace|bigwin_01|bigwin_effect_loop|bigwin_music_loop',
  51: coins,
  52: coins,
  53: 'explosion',
  56: 'deadfish_19',
  57: 'deadfish_5',
  58: 'C34|C35|explosion',
  61: 'deadfish_2',
  65: 'unicorn_dies|unicorn_taunts|unicorn_rolls|bgm_unicorn|CoinLightMove|CoinLightMove_o|explosion',
  70: 'deadfish_8',
  77: 'C34|C35|explosion',
  80: 'worldBoss_1|worldBoss_2|worldBoss_calls|worldBoss_won|worldBoss_appears|worldBoss_dies|worldBoss_speaks|bgm_worldBoss|bgm_worldBoss2|thunder_fish_dead',
  101: 'explosion',
  200: `${coins}|deadfish_gold_10`,
  201: `${coins}|deadfish_gold_4`,
  202: `${coins}|deadfish_gold_5`,
  203: `${coins}|deadfish_gold_9`,
  204: 'explosion',
  206: 'ice/drill_attack|ice/drill_Cycleboom|ice/drill_equip|ice/drill_shot|ice/drill_wait',
  210: 'FreeBullet_Shot|FreeBullet_shot_over|FreeBullet_equip',
  211: 'Electricity_boom|Electricity_KeepPower|Electricity_charge|Electricity_shoot',
  806: 'ice/LightingBear806_Appear|ice/LightingBear806_BGM|ice/LightingBear806_die|ice/LightingBear806_leave|ice/LightingBear806_roar',
  807: 'Snowman807_BGM|Snowman807_die',
  808: 'ForestMonkey808_BGM',
  809: 'ForestLeader809_BGM',
};

/** By kind of room, the types of fish in it. */
const rooms = {
  1: [
    4, 28, 12, 2, 22, 61, 56, 57, 15, 33, 5, 7, 18, 200, 201, 51, 202, 23, 27, 52, 19, 31, 32, 203, 16, 1, 70, 53, 26,
    204,
  ],
  2: [
    4, 28, 12, 2, 22, 61, 56, 57, 15, 33, 5, 7, 18, 200, 201, 51, 202, 23, 27, 52, 19, 31, 32, 203, 58, 30, 40, 1, 70,
    53, 25, 26, 14, 204, 210, 206,
  ],
  3: [
    4, 28, 12, 2, 22, 61, 56, 57, 15, 33, 5, 7, 18, 51, 23, 27, 52, 19, 31, 32, 39, 42, 43, 17, 44, 65, 29, 210, 211,
    206,
  ],
  4: [
    4, 28, 12, 2, 22, 61, 56, 57, 15, 33, 5, 7, 18, 200, 201, 51, 202, 23, 27, 52, 19, 31, 32, 203, 6, 101, 77, 41, 42,
    43, 1, 70, 53, 3, 80, 44, 65, 210, 206, 211,
  ],
  10: [4, 28, 12, 2, 22, 61, 56, 57, 15, 33, 5, 7, 18, 51, 23, 27, 52, 19, 31, 32, 41, 43, 1, 70],
  14: [206, 806, 807],
  15: [808, 809],
};

export const FishSound = {
  data: Object.entries(rooms).flatMap(([room, types]) =>
    types.map((FishType) => ({
      roomID: Number(room),
      FishType,
      // Only in the first kind of room the thunder dragon explodes.
      Sound1: room === '1' && FishType === 70 ? 'deadfish_8|explosion' : (clips[FishType] ?? ''),
    })),
  ),
};

const HEARD_AT_ONCE = speciesWith('isHeardAtOnce');

/** What has to be ready when a table opens. */
export const soundsAhead = (room: number) =>
  FishSound.data
    .filter(({ roomID, FishType }) => roomID === room && HEARD_AT_ONCE[FishType])
    .flatMap(({ Sound1 }) => Sound1.split('|'))
    .map((name) => `sound/${name}`);
