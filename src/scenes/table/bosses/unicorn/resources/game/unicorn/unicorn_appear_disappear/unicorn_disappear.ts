// Says that the unicorn has gone.
import { unicornPassing } from './passing';

export default unicornPassing('leaves');
