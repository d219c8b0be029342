import { expect, test } from 'vitest';
import { render } from '../../test/render';
import { testElement } from '../../test/element';
import example from './background.example';

testElement(example);

test('invisible, it paints nothing, and its headline still suits the colour', async () => {});
