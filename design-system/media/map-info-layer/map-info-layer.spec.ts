/*
 * Runs the shared element tests on the card's example.
 */
import { testElement } from '../../test/element';
import example from './map-info-layer.example';

testElement(example);
