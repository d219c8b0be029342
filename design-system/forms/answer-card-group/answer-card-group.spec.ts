/*
 * Checks that the value, the look of the cards and the events stay in step, whether the user, the
 * page or the set of cards changes. `listen` draws a group and returns `told`, which grows with
 * each `valueChanged`, and `chosen`, which reads the selected labels anew at each call. Its
 * `cards` are those of the start; cards that come later must be looked up again.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { errorOf, testFormComponent } from '../../test/form-component';
import { draw } from '../../test/render';
import example from './answer-card-group.example';

testFormComponent(example, { filled: { value: 'gas' }, sends: 'gas' });

/** A group with its cards, and what it has told so far. */
async function listen(props: Partial<HTMLNuvraUiAnswerCardGroupElement> = {}, content = example.content) {
  const group = create({ ...example, content }, props);
  const told: string[][] = [];
  // Bound before drawing, so that an event sent while loading would be noticed too.
  group.addEventListener('valueChanged', (event) => told.push(event.detail));
  await draw(group);
  const cards = Array.from(group.querySelectorAll('nuvra-ui-answer-card'));
  await Promise.all(cards.map((card) => card.componentOnReady()));
  const chosen = () => cards.filter(({ cardState }) => cardState === 'selected').map(({ cardLabel }) => cardLabel);
  return { group, told, cards, chosen };
}

test('takes one answer: another takes its place, a second click takes it back', async () => {
  const { group, told, cards, chosen } = await listen({ required: true });
  await userEvent.click(cards[0]!);
  await userEvent.click(cards[1]!);
  expect([group.value, chosen()]).toEqual(['gas', ['Gas']]);
  await userEvent.click(cards[1]!);
  expect([group.value, chosen()]).toEqual(['', []]);
  // Polled, because `choose` starts the validation without waiting for it.
  await expect.poll(() => errorOf(group)).toBe('This field is required.');
  expect(told).toEqual([['power'], ['gas'], []]);
});

test('takes several answers, in the order of the choice', async () => {
  const { group, told, cards, chosen } = await listen({ multiSelect: true });
  // Car, then power, then car again, which takes it back: the value goes from car to car,power to
  // power.
  for (const at of [2, 0, 2]) await userEvent.click(cards[at]!);
  expect(told).toEqual([['car'], ['car', 'power'], ['power']]);
  // The change of mode empties the value, and the watcher of the value unmarks the cards.
  group.multiSelect = false;
  expect([group.value, chosen()]).toEqual(['', []]);
});

test('shows what the page chooses, and tells nothing', async () => {
  const { group, told, chosen } = await listen({ value: 'car' });
  expect(chosen()).toEqual(['Strom für das Auto']);
  // No card is called coal, so it is passed over. Two cards are marked although `multiSelect` is
  // off, as that limits only the user's choice.
  group.value = 'power,gas,coal';
  expect(chosen()).toEqual(['Strom', 'Gas']);
  for (const nothing of ['', null]) {
    Object.assign(group, { value: nothing });
    expect(chosen()).toEqual([]);
    // Chooses a card again, so that the next round has something to clear.
    group.value = 'gas';
  }
  expect(told).toEqual([]);
});

test('arrow keys go round, Enter and blank choose', async () => {
  const { group, cards } = await listen();
  const focused = () => cards.findIndex((card) => card.matches(':focus'));
  cards[0]!.focus();
  // Left from the first card wraps to the last, at 2; two steps right then lead over 0 to 1, which
  // is gas.
  await userEvent.keyboard('{ArrowLeft}');
  expect(focused()).toBe(2);
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{Enter}');
  expect([focused(), group.value]).toEqual([1, 'gas']);
  await userEvent.keyboard(' ');
  expect(group.value).toBe('');
});

test('who writes in a modal of a card chooses nothing', async () => {
  const { group, cards } = await listen();
  // From the input the nearest match is the modal and not the card, so `cardOf` finds nothing and
  // the blank stays ordinary text.
  const modal = await draw(Object.assign(document.createElement('nuvra-ui-modal'), { visible: true }), cards[0]);
  const input = await draw(document.createElement('nuvra-ui-input'), modal);
  await userEvent.type(input, 'a b');
  expect([input.value, group.value]).toEqual(['a b', '']);
});

test('nothing can be chosen while it is disabled', async () => {
  const { group, cards } = await listen({ disabled: true });
  cards[0]!.click();
  expect([group.value, cards[0]!.disabled]).toEqual(['', true]);
});

test('opens the address of a card', async () => {
  const { cards } = await listen({}, '<nuvra-ui-answer-card card-label="Gas" href="#gas"></nuvra-ui-answer-card>');
  await userEvent.click(cards[0]!);
  expect(location.hash).toBe('#gas');
});

test('follows no script address', async () => {
  const card = `<nuvra-ui-answer-card card-label="Gas" href="javascript:void document.body.append('!')"></nuvra-ui-answer-card>`;
  const { cards } = await listen({}, card);
  await userEvent.click(cards[0]!);
  await redrawn();
  // Had the address been followed, its script would have left a text node at the end of the body.
  // The card is selected all the same.
  expect([cards[0]!.cardState, document.body.lastChild instanceof Text]).toEqual(['selected', false]);
});

test('an answer goes with its card, and stays when the same cards come anew', async () => {
  const { group, cards } = await listen({ multiSelect: true, required: true, value: 'power,gas' });
  // For a moment all cards are replaced, but the same values are there afterwards, so none counts
  // as gone.
  group.innerHTML = example.content!;
  await redrawn();
  expect(group.value).toBe('power,gas');
  // Without power, gas is left and valid; without gas too, the value is empty and the required
  // group invalid, although car is still there.
  for (const [at, value] of ['gas', ''].entries()) {
    group.firstElementChild!.remove();
    await redrawn();
    expect([at, group.value, await group.validate()]).toEqual([at, value, value !== '']);
  }
  expect(cards).toHaveLength(3);
});

test('answers may come later than the value', async () => {
  // Without cards nothing can be marked, yet the value is kept until `takeCards` finds a card for
  // it.
  const { group } = await listen({ value: 'gas', horizontalView: true }, '');
  group.innerHTML = example.content!;
  const looks = () =>
    Array.from(group.querySelectorAll('nuvra-ui-answer-card'), (card) => [card.horizontalView, card.cardState]);
  await expect.poll(() => looks().filter(([wide]) => wide)).toHaveLength(looks().length);
  await expect.poll(() => looks().filter(([, state]) => state === 'selected')).toHaveLength(1);
});
