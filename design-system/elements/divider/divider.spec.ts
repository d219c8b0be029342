/*
 * Runs the shared element tests on the divider example.
 */
import { testElement } from '../../test/element';
import example from './divider.example';

testElement(example);
