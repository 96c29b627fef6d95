// Announces the Egyptian queen like other bosses. Her sandstorm follows.
export { default } from '#scenes/table/resources/game/boss_arrival/boss_arrival';
