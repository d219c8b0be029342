import { fileUpload } from '../../foundations/schemes/file-upload';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-file-upload',
  family: fileUpload,
  props: {
    label: 'Fotos Ihres Zählers',
    uploadUrl: '/sandbox/forms/upload',
    errorMessage: 'Bitte wählen Sie eine oder mehrere Dateien zum Hochladen aus',
  },
  variants: {
    multipleFiles: [false],
    information: ['Bilder und PDF-Dateien bis 5 MB'],
    invalid: [true],
    disabled: [true],
  },
});
