// The window of a rank list.
export { default } from '../hall/rankListLayer';
