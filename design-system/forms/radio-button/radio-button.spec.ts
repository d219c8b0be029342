/*
 * Runs the shared element tests on the example, whose label holds markup.
 */
import { testElement } from '../../test/element';
import example from './radio-button.example';

testElement(example, { markup: ['label'] });
