/*
 * Puts the expanded row's example through the shared element test.
 */
import { testElement } from '../../test/element';
import example from './table-expanded-row.example';

testElement(example);
