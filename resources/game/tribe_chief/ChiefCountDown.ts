// The bar that counts how long the chief will stay.
import countDown from '../renyu/[name]CountDown';

export default countDown('Chief');
