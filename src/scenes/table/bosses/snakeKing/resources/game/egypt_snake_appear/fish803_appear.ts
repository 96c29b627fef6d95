// Announces the snake king, in the same way as other bosses.
export { default } from '../../../../../resources/game/boss_arrival/boss_arrival';
