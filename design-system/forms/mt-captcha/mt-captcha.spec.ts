import { testElement } from '../../test/element';
import example from './mt-captcha.example';

testElement(example);
