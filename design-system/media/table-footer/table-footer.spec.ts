/*
 * Puts the table footer's example through the shared element test.
 */
import { testElement } from '../../test/element';
import example from './table-footer.example';

testElement(example);
