/*
 * Runs the shared element checks on the footnote's example alone.
 */
import { testElement } from '../../test/element';
import example from './table-footnote.example';

testElement(example);
