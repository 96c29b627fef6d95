// The older settings page, which only the gallery shows.
export { default } from '../common/SetUpLayer';
