import { testElement } from '../../test/element';
import example from './bullet-list-deprecated-item.example';

testElement(example);
