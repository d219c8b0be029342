/*
 * Runs the shared element test on the circle preloader's example.
 */
import { testElement } from '../../test/element';
import example from './preloader-circle.example';

testElement(example);
