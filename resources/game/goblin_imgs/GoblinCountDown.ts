// The bar that counts how long the goblin will stay.
import countDown from '../renyu/[name]CountDown';

export default countDown('Goblin');
