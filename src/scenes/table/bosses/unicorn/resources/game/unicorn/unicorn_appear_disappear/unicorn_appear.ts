// The unicorn gallops in over a bow of light.
import { unicornPassing } from './passing';

export default unicornPassing('comes');
