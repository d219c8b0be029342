/*
 * Hands the selection bar's example to the shared element test.
 */
import { testElement } from '../../test/element';
import example from './table-toolbar-selected.example';

testElement(example);
