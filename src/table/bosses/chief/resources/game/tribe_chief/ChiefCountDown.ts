// The bar that counts how long the chief will stay.
import countDown from '../../../../../resources/game/bossBars/[name]CountDown';

export default countDown('Chief');
