import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Control } from '../../../sandbox/control';
import { create } from '../../gallery/example';
import { testFormComponent } from '../../test/form-component';
import { draw } from '../../test/render';
import example from './file-upload.example';
import type { FileEntry } from './file-entry';

testFormComponent(example, {
  filled: { value: 'a.pdf' },
  sends: 'a.pdf',
  misses: {
    de: 'Bitte wählen Sie eine oder mehrere Dateien zum Hochladen aus',
    en: 'Please select one or more files to upload',
  },
  missesWhenAsked: true,
  errorWhileDisabled: true,
});

const server = new Control(location.origin);

const pdf = new File(['%PDF'], 'a.pdf', { type: 'application/pdf' });
const png = new File(['PNG'], 'b.png', { type: 'image/png' });
const text = new File(['Zählerstand'], 'c.txt', { type: 'text/plain' });

const namesOf = (entries: FileEntry[]) => entries.map(({ file }) => file.name).join(' ');

/** An upload with an address of its own, and what it has told so far. */
async function listen(props: Partial<HTMLNuvraUiFileUploadElement> = {}, files: File[] = []) {
  const path = `/${crypto.randomUUID()}`;
  const upload = create(example, { uploadUrl: `/sandbox/forms${path}`, ...props });
  const told: (string | null)[] = [];
  upload.addEventListener('valueChanged', (event) => told.push(namesOf(event.detail)));
  upload.addEventListener('fileUploaded', (event) => told.push(event.detail));
  await draw(upload);

  const all = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag) =>
    Array.from(upload.shadowRoot!.querySelectorAll(tag));
  const drop = async (...dropped: File[]) => {
    const dataTransfer = new DataTransfer();
    for (const file of dropped) dataTransfer.items.add(file);
    const zone = upload.shadowRoot!.querySelector('.nuvraui-dropzone, .nuvraui-list')!;
    zone.dispatchEvent(new DragEvent('drop', { dataTransfer, cancelable: true }));
    await new Promise(requestAnimationFrame);
  };
  if (files.length) await drop(...files);
  const press = (name: string) => userEvent.click(all('nuvra-ui-button').find((button) => button.text === name)!);
  const says = () => upload.shadowRoot!.textContent;
  const buttons = () => all('nuvra-ui-button').map((button) => button.text);
  const messages = () => all('nuvra-ui-form-message').map(({ message }) => message);
  const answer = (how: object) => server.answer({ method: 'POST', path, ...how });
  return { upload, path, told, all, drop, press, says, buttons, messages, answer };
}

test.each<[string, Partial<HTMLNuvraUiFileUploadElement>, File[], string, string[]]>([
  ['everything', {}, [pdf, png, text], 'a.pdf b.png c.txt', []],
  ['one file only', { multipleFiles: false }, [pdf, png], 'a.pdf', []],
  ['endings and kinds', { accept: '.pdf,image/*' }, [pdf, png, text], 'a.pdf b.png', ['Wrong file format']],
  ['a type', { accept: 'application/pdf', customFileError: 'Nur PDF' }, [png, pdf], 'a.pdf', ['Nur PDF']],
  [
    'small files',
    { maxFileSize: 0.000004, accept: '.pdf' },
    [pdf, text],
    'a.pdf',
    ['File size limit is 0.000004 MB. Please upload smaller files'],
  ],
  ['nothing while it is disabled', { disabled: true }, [pdf], '', []],
])('takes %s', async (_, props, files, taken, faults) => {
  const { upload, told, messages } = await listen(props, files);
  expect(namesOf(await upload.getFiles())).toBe(taken);
  expect(told).toEqual(taken ? [taken] : []);
  await expect.poll(messages).toEqual(faults);
});

test('more files join the others, or one takes the place of another', async () => {
  const several = await listen({}, [pdf]);
  await several.drop(text);
  const single = await listen({ multipleFiles: false }, [pdf]);
  await single.drop(text);
  expect([several.told, single.told]).toEqual([
    ['a.pdf', 'a.pdf c.txt'],
    ['a.pdf', 'c.txt'],
  ]);
});

test('sends each file by itself and tells when all are there', async () => {
  const { upload, path, told, press, says, buttons } = await listen({}, [pdf, png]);
  expect(upload.value).toBeFalsy();
  await press('Upload files');
  await expect.poll(says).toContain('2 files uploaded successfully');
  const sent = (await server.requests(path)).map(({ body }) => body);
  expect(sent).toHaveLength(2);
  expect(sent).toContainEqual({ SelectedFile: { name: 'a.pdf', type: 'application/pdf', size: 4 } });
  expect(told).toEqual(['a.pdf b.png', 'Vielen Dank für Ihre Nachricht.']);
  expect(upload.value).toBe('a.pdf,b.png');
  await press('New upload');
  await expect.poll(buttons).toEqual(['Browse files']);
  expect([upload.value, told.length]).toEqual(['', 2]);
});

test('a refused file counts as failed, and can be sent again', async () => {
  const several = await listen({}, [pdf, png]);
  await several.answer({ status: 500 });
  await several.press('Upload files');
  await expect.poll(several.says).toMatch(/1 files uploaded successfully.*1 files failed to upload/);

  const { answer, press, all, told } = await listen({ multipleFiles: false, singleUpload: false }, [pdf]);
  await answer({ status: 413 });
  await press('Upload file');
  const row = () => all('nuvra-ui-file-preview')[0]!;
  await expect.poll(() => row().shadowRoot!.textContent).toContain('An unexpected error occurred');
  row().dispatchEvent(new CustomEvent('retryUpload'));
  await expect.poll(() => row().shadowRoot!.textContent).toContain('completed');
  expect(told).toEqual(['a.pdf', null, null]);
});

test('a broken connection is told, and the file can be stopped, taken off the list or sent again', async () => {
  const { upload, all, answer, press, buttons } = await listen({}, [pdf]);
  await answer({ drop: true, times: 9 });
  await expect(upload.upload()).rejects.toBe(true);
  expect(await upload.getFiles()).toMatchObject([{ uploadError: true, uploadComplete: false }]);
  await expect.poll(buttons).toEqual(['Stop upload']);
  await press('Stop upload');
  await expect.poll(buttons).toEqual(['Upload files', 'Add more', 'Cancel upload']);
  all('nuvra-ui-file-preview')[0]!.dispatchEvent(new CustomEvent('cancel'));
  await expect.poll(buttons).toEqual(['Browse files']);
});

test('resolves with the file that is answered first; the others end the upload when the last one leaves', async () => {
  const { upload, all, answer, told, says } = await listen({}, [pdf, png]);
  await answer({ delay: 5000 });
  const first = (await upload.upload()) as FileEntry;
  await expect.poll(says).toContain('1 / 2 uploaded');
  const other = all('nuvra-ui-file-preview').find(({ fileId }) => fileId !== first.id)!;
  other.dispatchEvent(new CustomEvent('abortUpload'));
  await expect.poll(() => other.uploadInProgress).toBe(false);
  expect(told).toHaveLength(1);
  other.dispatchEvent(new CustomEvent('cancel'));
  expect(told).toContain('Vielen Dank für Ihre Nachricht.');
  expect(await (await listen()).upload.upload()).toBeUndefined();
});

test('without an upload button the value follows the list', async () => {
  const { upload, all, press } = await listen({ showUploadButton: false, required: true }, [pdf, png]);
  expect(upload.value).toBe('a.pdf,b.png');
  all('nuvra-ui-file-preview')[0]!.dispatchEvent(new CustomEvent('cancel'));
  expect(upload.value).toBe('b.png');
  await press('Cancel upload');
  expect(await upload.validate()).toBe(false);
});
