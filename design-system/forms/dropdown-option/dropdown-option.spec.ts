/*
 * Runs the shared element tests on the option's example.
 */
import { testElement } from '../../test/element';
import example from './dropdown-option.example';

testElement(example);
