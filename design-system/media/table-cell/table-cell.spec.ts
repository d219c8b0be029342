/*
 * Puts the table cell's example through the shared element test.
 */
import { testElement } from '../../test/element';
import example from './table-cell.example';

testElement(example);
