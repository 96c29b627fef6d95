// Prints how gold comes and goes: in the first ten minutes, and in an hour of every room.
import { inNode } from './node.mjs';
import { times } from './short.mjs';

const ROOMS = (process.env.ROOMS ?? '1,2,3,4,12,13,14,15').split(',').map(Number);
const percent = (part) => `${Math.round(part * 100)} %`;
const clock = (seconds) => `${Math.floor(seconds / 60)}:${String(Math.round(seconds % 60)).padStart(2, '0')}`;

export const measureEconomy = () =>
  inNode(async (load) => {
    const { measureFavour, measureNewcomers, measureRoom } = await load('/tools/bench/economy.ts');
    const { cannons, reached, boss, gold, gained, given, poorest } = measureNewcomers(times(40));
    console.log(
      `A newcomer has ${gold} gold after ten minutes: ${gained} from shooting, ${given} from gifts (less); the poorest has ${poorest}`,
    );
    console.log(`  new cannons after ${cannons.map(clock).join(', ')}, up to ${reached} (one each minute or two)`);
    console.log(`  first boss after ${clock(boss)} (a minute)`);
    const favours = Object.entries({
      everybody: measureFavour(3),
      'who locks': measureFavour(3, 'lock'),
      'crazy fire': measureFavour(3, 'crazy'),
      'VIP 7': measureFavour(7),
      'VIP 9 with crazy fire': measureFavour(9, 'crazy'),
    });
    console.log(`Shots return by the tables: ${favours.map(([who, part]) => `${who} ${percent(part)}`).join(', ')}`);
    for (const room of ROOMS) {
      for (const temper of ['usual', 'bold']) {
        const { left, gained, lost, returned, given } = measureRoom(room, temper, times(24));
        console.log(
          `Room ${room}, an hour of ${temper} play: ${percent(left)} left, ${percent(gained)} of the players gained, ${percent(lost)} lost nine tenths; shots returned ${percent(returned)}, gifts ${percent(given)}`,
        );
      }
    }
  });
