/*
 * Hands the table head's example to the shared element test.
 */
import { testElement } from '../../test/element';
import example from './table-head.example';

testElement(example);
