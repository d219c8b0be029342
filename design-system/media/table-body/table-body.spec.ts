/*
 * Puts the table body's example through the shared element test.
 */
import { testElement } from '../../test/element';
import example from './table-body.example';

testElement(example);
