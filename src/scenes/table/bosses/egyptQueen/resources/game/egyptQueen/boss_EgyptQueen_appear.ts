// Announces the desert queen like other bosses. Her sandstorm follows.
export { default } from '../../../../../resources/game/boss_arrival/boss_arrival';
