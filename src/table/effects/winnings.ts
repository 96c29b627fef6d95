import { LoginManger } from '../../player/LoginManger';

/** What bursts out of a prize at this table: the energy room is played with magic stones. */
export const winnings = () => (LoginManger.checkEnergyGame() ? 'stones' : 'coins');
