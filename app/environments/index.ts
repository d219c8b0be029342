// A build for a real environment takes real.ts in the place of this file.
export { sandbox as builtIn } from './sandbox';
