/*
 * Draws the file preview from its example and checks which icon, text and events each upload state
 * gives. The tests go through listen, which records events as "name id" and reads the shadow tree.
 * What changes after the first drawing is polled, since it shows only once the row has been drawn
 * again.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './file-preview.example';

testElement(example);

/** A row with what it has told so far. */
async function listen(props: Partial<HTMLNuvraUiFilePreviewElement> = {}) {
  const row = create(example, props);
  const told: string[] = [];
  // Listening starts before the row is drawn, so no early event is missed.
  for (const name of ['cancel', 'abortUpload', 'retryUpload'] as const)
    row.addEventListener(name, (event) => told.push(`${name} ${(event as CustomEvent<number>).detail}`));
  await draw(row);
  const find = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag) => row.shadowRoot!.querySelector(tag);
  const pressIcon = () => find('nuvra-ui-progress-circle')!.dispatchEvent(new CustomEvent('iconClick'));
  // Read anew at each call; undefined while the file waits, because a plain button then stands in
  // place of the circle.
  return { row, told, find, pressIcon, icon: () => find('nuvra-ui-progress-circle')?.iconName };
}

test('a file that waits can be taken off the list by pointer and by key', async () => {
  const { told, find, icon } = await listen();
  await userEvent.click(find('button')!);
  // The click leaves the focus on the button, so Enter and Space press it again: three events in
  // all.
  await userEvent.keyboard('{Enter} ');
  expect(told).toEqual(Array(3).fill('cancel 7'));
  expect(icon()).toBeUndefined();
});

// An error outranks completion in both icon and text; completion alone leaves the icon without an
// event.
test.each<[Partial<HTMLNuvraUiFilePreviewElement>, string, string, string[]]>([
  [{ uploadInProgress: true }, 'close', '12 Bytes', ['abortUpload 7']],
  [{ uploadError: true }, 'reload', 'An unexpected error occurred, please try again', ['retryUpload 7']],
  [{ uploadComplete: true }, 'radio_checkbox_tick', 'completed', []],
  [{ uploadComplete: true, uploadError: true }, 'reload', 'An unexpected error occurred', ['retryUpload 7']],
])('with %j it offers "%s" and says "%s"', async (props, name, text, events) => {
  const { row, told, pressIcon, icon } = await listen(props);
  expect(icon()).toBe(name);
  expect(row.shadowRoot!.textContent).toContain(text);
  pressIcon();
  expect(told).toEqual(events);
});

test('a file that fails on its way is stopped first, then can be sent again', async () => {
  const { row, told, pressIcon, icon } = await listen({ uploadInProgress: true, uploadError: true });
  pressIcon();
  // One press sends both, since the handler checks for an error after it has stopped the upload.
  expect(told).toEqual(['abortUpload 7', 'retryUpload 7']);
  expect([row.progress, row.uploadInProgress]).toEqual([0, false]);
  await expect.poll(icon).toBe('reload');
});

test('a picture shows itself, another file an icon', async () => {
  const [pdf, picture] = example.variants!.file!;
  const { row, find } = await listen({ file: picture });
  // The picture comes late: the file is read as a data URL, then loaded once as an image before it
  // is shown.
  await expect.poll(() => find('nuvra-ui-image')?.src).toMatch(/^data:image\/svg\+xml;base64,/);
  row.file = pdf!;
  await expect.poll(() => find('nuvra-ui-icon')?.name).toBe('file_pdf');
  expect(find('nuvra-ui-image')).toBeNull();
});
