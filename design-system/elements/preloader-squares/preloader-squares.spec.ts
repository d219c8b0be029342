/*
 * Runs the shared element test on the squares preloader's example.
 */
import { testElement } from '../../test/element';
import example from './preloader-squares.example';

testElement(example);
