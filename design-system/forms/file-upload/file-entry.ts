/** A file in the list of an upload. */
export interface FileEntry {
  readonly id: number;
  readonly file: File;
  /** Its latest sending. */
  request?: XMLHttpRequest;
  /** How much of it is sent, in percent. */
  progress: number;
  /** Is on its way, or was when the connection broke. */
  uploadInProgress: boolean;
  /** Has been answered. */
  uploadComplete: boolean;
  /** Could not be sent, or was refused. */
  uploadError: boolean;
}
