// Long phones have notches and round corners: buttons keep away from both ends of their windows.
import { stage } from '../../engine/stage';

const LONG = 2;
const NOTCH = 40;

export const notch = () => (stage.visibleWidth > stage.visibleHeight * LONG ? NOTCH : 0);
