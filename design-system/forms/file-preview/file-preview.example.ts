/*
 * Describes the file preview with starting props and other values to try for some of them.
 */
import { filePreview } from '../../foundations/schemes/file-preview';
import { example } from '../../gallery/example';

const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 4"><path fill="#1ea2b1" d="M0 0h4v4H0z"/><path fill="#e3e000" d="M2 0v4L0 2z"/></svg>';

/**
 * The spec needs fileId 7, the PDF before the picture, and 12 bytes of content: "ä" takes two in
 * UTF-8.
 */
export default example({
  tag: 'nuvra-ui-file-preview',
  family: filePreview,
  props: { file: new File(['Zählerstand'], 'Zählerstand Keller.txt', { type: 'text/plain' }), fileId: 7, progress: 40 },
  variants: {
    file: [
      new File(['%PDF'], 'Rechnung.pdf', { type: 'application/pdf' }),
      new File([drawing], `Foto vom ${'Zähler'.repeat(9)}.svg`, { type: 'image/svg+xml' }),
    ],
    uploadInProgress: [true],
    uploadComplete: [true],
    uploadError: [true],
  },
});
