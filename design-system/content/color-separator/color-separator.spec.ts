/*
 * Hands the separator's example to the shared element test.
 */
import { testElement } from '../../test/element';
import example from './color-separator.example';

testElement(example);
