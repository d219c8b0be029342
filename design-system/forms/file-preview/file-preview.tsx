import { Component, Element, Event, type EventEmitter, Prop, State, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { filePreview } from '../../foundations/schemes/file-preview';
import { shortName, sizeText } from './describe-file';
import { FilePreviewTexts } from './file-preview-texts';

/** A file on its way to a server, as a row. It only shows how far it is and tells what the user wants. */
@Component({ tag: 'nuvra-ui-file-preview', styleUrl: 'file-preview.css', shadow: true })
export class FilePreview {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The file. */
  @Prop() file!: File;
  /** What the events call it. */
  @Prop() fileId?: number;
  /** How much of it is sent, in percent. */
  @Prop({ reflect: true, mutable: true }) progress = 0;
  /** Is being sent. */
  @Prop({ reflect: true, mutable: true }) uploadInProgress?: boolean;
  /** Could not be sent, or was refused. */
  @Prop() uploadError?: boolean;
  /** Has been answered. */
  @Prop() uploadComplete?: boolean;
  /** Has no effect. */
  @Prop() request?: XMLHttpRequest;
  /** Has no effect. */
  @Prop() hideProgress?: boolean;

  /** The file itself, if it is a picture. */
  @State() picture?: string;

  /** Take it off the list. */
  @Event() cancel!: EventEmitter<number>;
  /** Stop sending it. */
  @Event() abortUpload!: EventEmitter<number>;
  /** Send it again. */
  @Event() retryUpload!: EventEmitter<number>;

  private texts = FilePreviewTexts.en;

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, FilePreviewTexts);
    this.readPicture();
  }

  @Watch('file')
  readPicture(): void {
    const { file } = this;
    this.picture = undefined;
    if (!file?.type.includes('image')) return;
    const reader = new FileReader();
    reader.onload = () => {
      const image = new Image(); // not every browser can draw every format
      image.onload = () => {
        if (file === this.file) this.picture = image.src;
      };
      image.src = reader.result as string;
    };
    reader.readAsDataURL(file);
  }

  private readonly onIconClick = (): void => {
    if (this.uploadInProgress) {
      this.abortUpload.emit(this.fileId);
      this.progress = 0;
      this.uploadInProgress = false;
    }
    if (this.uploadError) this.retryUpload.emit(this.fileId);
  };

  private status() {
    if (this.uploadError) return <span class={classes('failed')}>{this.texts.errorMessageString}</span>;
    if (this.uploadComplete) return <span class={classes('completed')}>{this.texts.completedString}</span>;
    return <span class={classes('size')}>{sizeText(this.file.size)}</span>;
  }

  private action(scheme: string) {
    const { file, uploadComplete, uploadError, uploadInProgress } = this;
    if (!uploadInProgress && !uploadError && !uploadComplete)
      return (
        <button
          type="button"
          aria-label={`${this.texts.remove}: ${file.name}`}
          onClick={() => this.cancel.emit(this.fileId)}
        >
          <nuvra-ui-icon name="close" aria-hidden="true" />
        </button>
      );
    return (
      <nuvra-ui-progress-circle
        scheme={scheme}
        progress={this.progress}
        error={uploadError}
        iconName={uploadInProgress ? 'close' : uploadError ? 'reload' : 'radio_checkbox_tick'}
        iconColor={uploadComplete && !uploadError ? 'turquoise' : undefined}
        onIconClick={this.onIconClick}
      />
    );
  }

  render() {
    const { progressCircleScheme } = writeScheme(this, filePreview);
    if (!this.file) return undefined;
    const { type, name } = this.file;
    return (
      <div class={classes('file-preview')}>
        <span class={classes('picture')}>
          {type.includes('image') ? (
            this.picture && <nuvra-ui-image src={this.picture} useAsBackground />
          ) : (
            <nuvra-ui-icon name={type.includes('pdf') ? 'file_pdf' : 'file'} aria-hidden="true" />
          )}
        </span>
        <span class={classes('description')}>
          <span class={classes('name')}>{shortName(name)}</span>
          {this.status()}
        </span>
        {this.action(progressCircleScheme)}
      </div>
    );
  }
}
