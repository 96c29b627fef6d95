// The bar that counts how long the goblin will stay.
import countDown from '../../../../../resources/game/bossBars/[name]CountDown';

export default countDown('Goblin');
