// Announces the snake king, in the same way as other bosses.
export { default } from '#scenes/table/resources/game/boss_arrival/boss_arrival';
