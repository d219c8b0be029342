/*
 * Runs the shared element test on the item's example.
 */
import { testElement } from '../../test/element';
import example from './contact-list-item.example';

testElement(example);
