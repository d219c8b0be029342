import { afterAll, beforeAll } from 'vitest';
import { testElement } from '../../test/element';
import example from './dropdown-option.example';

// an option always stands in a list
beforeAll(() => void (document.body.role = 'listbox'));
afterAll(() => void (document.body.role = null));

testElement(example);
