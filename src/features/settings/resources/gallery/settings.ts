// The older settings.
export { default } from '../common/SetUpLayer';
