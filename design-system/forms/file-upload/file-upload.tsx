import { Component, Element, Event, type EventEmitter, Host, Method, Prop, State, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { fileUpload } from '../../foundations/schemes/file-upload';
import { formatPlaceholders } from '../../foundations/strings';
import { FormComponent } from '../form-component';
import type { FileEntry } from './file-entry';
import { FileUploadTexts, type Wording } from './file-upload-texts';

type Text = keyof typeof FileUploadTexts.en;

let lastId = 0;

/** For a failure that the user sees in the list. */
const shown = (): void => {};

/** Takes files and sends each of them to a server. */
@Component({ tag: 'nuvra-ui-file-upload', styleUrl: 'file-upload.css', shadow: { delegatesFocus: true } })
export class FileUpload extends FormComponent {
  @Element() host!: HTMLElement;
  /** Forms find their controls by it. */
  @Prop({ reflect: true }) isFormComponent = true;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** What `value` is called in a form. */
  @Prop() name?: string;
  /** The names of the files, with commas between them; with an upload button only when all are answered. */
  @Prop({ reflect: true, mutable: true }) value?: string;
  /** The title. */
  @Prop() label?: string;
  /** Something to know, below the files. */
  @Prop() information?: string;
  /** Where the files go, each in a request of its own. */
  @Prop() uploadUrl?: string;
  /** Takes several files; else a new one replaces the old. */
  @Prop() multipleFiles = true;
  /** False sends nothing: the page takes the files from `getFiles`. */
  @Prop() showUploadButton = true;
  /** `fileUploaded` brings what the server says to the first file. */
  @Prop() singleUpload = true;
  /** Endings and types of files that can be taken, as in ".pdf,image/*". */
  @Prop() accept?: string;
  /** The size of a file that can be taken, in megabytes. */
  @Prop() maxFileSize?: number;
  /** There must be a file. */
  @Prop() required?: boolean;
  /** Takes no files now. */
  @Prop() disabled?: boolean;
  /** Shows `errorMessage`. */
  @Prop({ reflect: true, mutable: true }) invalid?: boolean;
  /** What is wrong. */
  @Prop({ mutable: true }) errorMessage?: string;
  /** What the page has found wrong. */
  @Prop({ mutable: true }) customErrorMessage?: string;
  /** What to say when there must be a file; without it a text in the page's language. */
  @Prop() customRequiredMessage?: string;
  /** What to say of a file of another type; without it a text in the page's language. */
  @Prop() customFileError?: string;

  @State() files: FileEntry[] = [];
  /** What was wrong with a file that was not taken. */
  @State() fileErrorText?: string;
  /** Files are held over it. */
  @State() dropzoneHover = false;

  /** The user has brought files or taken one off the list. */
  @Event() valueChanged!: EventEmitter<FileEntry[]>;
  /** All files are answered. */
  @Event() fileUploaded!: EventEmitter<string | null>;

  protected override readonly localization = FileUploadTexts;
  private words: Record<Text, Wording> = FileUploadTexts.en;
  private input?: HTMLInputElement;

  componentWillLoad(): void {
    this.words = currentLocalization<Record<Text, Wording>>(this.host, FileUploadTexts);
  }

  /** The files with what has become of them. */
  @Method()
  async getFiles(): Promise<FileEntry[]> {
    return this.files;
  }

  /** Sends all files. Resolves with the first that is answered, or with all if it was the last; rejects if one fails before. */
  @Method()
  async upload(): Promise<FileEntry[] | FileEntry | undefined> {
    if (!this.files.length) return undefined;
    const sendings = this.files.map((entry) => this.send(entry));
    this.update();
    return Promise.race(sendings);
  }

  /** Unlike other controls it doesn't miss a value as soon as one is required. */
  override onRequired(_value?: unknown, _before?: unknown, property?: string): void {
    if (property !== 'required') super.onRequired();
  }

  private get isSending(): boolean {
    return this.files.some(({ uploadInProgress }) => uploadInProgress);
  }

  private get isComplete(): boolean {
    return this.files.length > 0 && this.files.every(({ uploadComplete }) => uploadComplete);
  }

  /** The list has changed, or one of its entries. */
  private update(files = this.files): void {
    for (const entry of this.files) if (entry.uploadInProgress && !files.includes(entry)) entry.request?.abort();
    this.files = [...files];
    if (!this.isComplete) return;
    if (this.showUploadButton) this.writeValue();
    this.fileUploaded.emit(this.singleUpload ? files[0]!.request!.responseText : null);
  }

  private writeValue(): void {
    this.value = this.files.map(({ file }) => file.name).join(',');
  }

  /** The other files leave the list. */
  private keep(files: FileEntry[]): void {
    this.update(files);
    if (this.value) this.writeValue();
  }

  private readonly clear = (): void => this.keep([]);

  private remove(entry: FileEntry): void {
    this.keep(this.files.filter((other) => other !== entry));
    this.valueChanged.emit(this.files);
  }

  protected override reset(): void {
    this.update([]);
    super.reset();
  }

  private send(entry: FileEntry): Promise<FileEntry[] | FileEntry> {
    const request = new XMLHttpRequest();
    Object.assign(entry, { request, progress: 0, uploadInProgress: true, uploadComplete: false, uploadError: false });
    const report = (news: Partial<FileEntry>) => {
      Object.assign(entry, news);
      if (this.files.includes(entry)) this.update();
    };
    return new Promise((resolve, reject) => {
      request.upload.onprogress = ({ loaded, total }) => report({ progress: Math.ceil((100 * loaded) / total) });
      request.onload = () => {
        const isAccepted = request.status >= 200 && request.status < 300;
        report({ uploadInProgress: false, uploadComplete: true, uploadError: !isAccepted });
        resolve(this.isComplete ? this.files : entry);
      };
      const fail = () => {
        report({ uploadError: true });
        reject(true);
      };
      request.onerror = fail;
      if (!this.uploadUrl) return fail();
      const body = new FormData();
      body.append('SelectedFile', entry.file);
      request.open('POST', this.uploadUrl);
      request.send(body);
    });
  }

  private readonly stop = (): void => this.abort(this.files.filter(({ uploadComplete }) => !uploadComplete));

  private abort(entries: FileEntry[]): void {
    for (const entry of entries) {
      entry.request?.abort();
      Object.assign(entry, { progress: 0, uploadInProgress: false, uploadError: false });
    }
    this.update();
  }

  /** A file that was stopped just before is no failed one any more. */
  private retry(entry: FileEntry): void {
    if (!entry.uploadError) return;
    this.send(entry).catch(shown);
    this.update();
  }

  private readonly openPicker = (): void => {
    if (!this.disabled) this.input!.click();
  };

  private readonly onPick = (): void => {
    this.take(this.input!.files!);
    this.input!.value = ''; // the same file can be picked again
  };

  private readonly onDrag = (event: DragEvent): void => {
    event.preventDefault(); // else the browser opens the file
    event.stopPropagation();
    this.dropzoneHover = !this.disabled && ['dragenter', 'dragover'].includes(event.type);
    if (event.type === 'drop') this.take(event.dataTransfer!.files);
  };

  private readonly dropTarget = {
    onDragEnter: this.onDrag,
    onDragOver: this.onDrag,
    onDragLeave: this.onDrag,
    onDrop: this.onDrag,
  };

  private take(picked: FileList): void {
    if (this.disabled || !picked.length) return;
    this.invalid = false;
    const { multipleFiles } = this;
    const offered = Array.from(picked).slice(0, multipleFiles ? undefined : 1);
    const faults = offered.map((file) => this.faultOf(file));
    this.fileErrorText = faults.findLast((fault) => fault);
    const entries = offered
      .filter((_, at) => !faults[at])
      .map((file) => ({
        id: ++lastId,
        file,
        progress: 0,
        uploadInProgress: false,
        uploadComplete: false,
        uploadError: false,
      }));
    if (!entries.length) return;
    this.update(multipleFiles ? [...this.files, ...entries] : entries);
    this.valueChanged.emit(this.files);
    if (!this.showUploadButton) this.writeValue();
  }

  /** Why a file can't be taken. */
  private faultOf({ name, size, type }: File): string | undefined {
    const { accept, maxFileSize } = this;
    if (maxFileSize && size > maxFileSize * 1024 ** 2) return this.text('wrongFileSize', maxFileSize);
    const isFitting = (kind: string) =>
      name.endsWith(kind) || type === kind || (kind.includes('/*') && type.startsWith(kind.split('/*')[0]!));
    return accept && !accept.split(',').some(isFitting) ? this.customFileError || this.text('fileError') : undefined;
  }

  private text(name: Text, value?: number): string {
    const wording = this.words[name];
    return formatPlaceholders(typeof wording === 'string' ? wording : wording[this.multipleFiles ? 1 : 0], value);
  }

  private selectArea() {
    const { dropTarget } = this;
    return [
      <div class={classes('prompt')}>
        <nuvra-ui-icon name="upload" aria-hidden="true" />
        {this.text('selectFileLabelMobile')}
      </div>,
      <button
        type="button"
        class={classes(
          'dropzone',
          this.multipleFiles && 'multiple',
          this.dropzoneHover && 'drag-over',
          this.invalid && 'invalid',
        )}
        aria-disabled={String(Boolean(this.disabled))}
        onClick={this.openPicker}
        {...dropTarget}
      >
        <nuvra-ui-icon name="upload" aria-hidden="true" />
        <span>
          {this.text('selectFileLabel')} {this.text('selectFileLabelSeparator')}{' '}
          <span class={classes('link')}>{this.text('browseLinkLabel')}</span>
        </span>
      </button>,
    ];
  }

  private list() {
    const { dropTarget } = this;
    return (
      <div class={classes('list', this.dropzoneHover && 'drag-over', this.invalid && 'invalid')} {...dropTarget}>
        {this.files.map((entry) => (
          <nuvra-ui-file-preview
            key={entry.id}
            fileId={entry.id}
            file={entry.file}
            request={entry.request}
            progress={entry.progress}
            uploadInProgress={entry.uploadInProgress}
            uploadComplete={entry.uploadComplete}
            uploadError={entry.uploadError}
            onCancel={() => this.remove(entry)}
            onAbortUpload={() => this.abort([entry])}
            onRetryUpload={() => this.retry(entry)}
          />
        ))}
      </div>
    );
  }

  private summary(successScheme: string | undefined) {
    const failed = this.files.filter(({ uploadError }) => uploadError).length;
    const succeeded = this.files.length - failed;
    return (
      <nuvra-ui-background color="nuvra-ultralightgrey">
        <div class={classes('summary')} role="status">
          {succeeded > 0 && (
            <p>
              <nuvra-ui-progress-circle
                scheme={successScheme}
                progress={100}
                iconName="radio_checkbox_tick"
                iconColor="turquoise"
              />
              <nuvra-ui-text color="nuvra-turquoise">{this.text('uploadSuccessfulString', succeeded)}</nuvra-ui-text>
            </p>
          )}
          {failed > 0 && (
            <p>
              <nuvra-ui-progress-circle scheme="bordeaux" progress={100} iconName="close" />
              <nuvra-ui-text color="nuvra-bordeaux">{this.text('uploadFailedString', failed)}</nuvra-ui-text>
            </p>
          )}
        </div>
      </nuvra-ui-background>
    );
  }

  /** How far all files are together. */
  private overallProgress() {
    const { files } = this;
    const answered = files.filter(({ uploadComplete }) => uploadComplete).length;
    const sum = files.reduce((total, { progress }) => total + progress, 0);
    return (
      <div class={classes('overall-progress')}>
        {answered} / {files.length} {this.text('uploadedStatus')}
        <nuvra-ui-progress-circle progress={Math.ceil(sum / files.length)} showProgressText />
      </div>
    );
  }

  /** The area to drop files on is hidden on a phone. */
  protected override answerPlace(): HTMLElement | undefined {
    return super.answerPlace(this.host.shadowRoot!.querySelector('nuvra-ui-button') ?? undefined);
  }

  private buttons(): [text: Text, rank: string, use: () => void][] {
    if (this.isComplete) return [['newUploadLabel', 'primary', this.clear]];
    if (this.isSending) return [['stopUploadLabel', 'secondary', this.stop]];
    if (!this.files.length) return [['browseFileLabel', 'primary', this.openPicker]];
    const buttons: ReturnType<typeof this.buttons> = [];
    if (this.showUploadButton) buttons.push(['uploadLabel', 'primary', () => this.upload().catch(shown)]);
    if (this.multipleFiles)
      buttons.push(['addMoreLabel', 'secondary', this.openPicker], ['cancelUploadLabel', 'secondary', this.clear]);
    return buttons;
  }

  render() {
    const { buttonScheme, uploadCompleteProgressCircleScheme } = writeScheme(this, fileUpload);
    const { errorMessage, fileErrorText, files, information, invalid, isComplete, label, multipleFiles } = this;
    return (
      <Host role="group" aria-label={label || undefined} aria-description={invalid ? errorMessage : undefined}>
        {label && <nuvra-ui-text class={classes('label')}>{label}</nuvra-ui-text>}
        <input
          type="file"
          hidden
          name={this.name}
          accept={this.accept}
          multiple={multipleFiles}
          ref={(input) => (this.input = input)}
          onChange={this.onPick}
        />
        {!files.length && this.selectArea()}
        {files.length > 0 &&
          (isComplete && multipleFiles ? this.summary(uploadCompleteProgressCircleScheme) : this.list())}
        {information && <nuvra-ui-form-message type="info" message={information} />}
        {invalid && <nuvra-ui-form-message id="error" type="error" message={errorMessage} />}
        {fileErrorText && <nuvra-ui-form-message type="error" message={fileErrorText} />}
        <div class={classes('footer')}>
          <div class={classes('buttons')}>
            {this.buttons().map(([text, rank, use]) => (
              <nuvra-ui-button
                text={this.text(text)}
                rank={rank}
                scheme={buttonScheme.slice(1, -1)}
                disabled={this.disabled && !files.length}
                fullWidthOnMobile
                onClick={use}
              />
            ))}
          </div>
          {multipleFiles && this.isSending && this.overallProgress()}
        </div>
      </Host>
    );
  }
}
