/*
 * Runs the shared element test on the list item's example.
 */
import { testElement } from '../../test/element';
import example from './list-item.example';

testElement(example);
