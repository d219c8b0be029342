import { Injectable } from '@angular/core';
import { laterFirst, readDate } from '../general/dates';
import type { Postbox, PostboxDocument } from './postbox';

/** When an entry was sent; where the backend doesn't say, when it was made. */
export const sentOrCreated = ({ sentDate, creationDate }: PostboxDocument): Date | undefined =>
  readDate(sentDate) ?? readDate(creationDate);

/** The two orders of a postbox, newest first. */
@Injectable({ providedIn: 'root' })
export class PostboxFormatService {
  sortPostbox(postbox: Postbox): Postbox {
    return { ...postbox, documents: postbox.documents?.toSorted((a, b) => laterFirst(a.creationDate, b.creationDate)) };
  }

  sortPostboxBySentDate(postbox: Postbox): Postbox {
    const time = (entry: PostboxDocument) => sentOrCreated(entry)?.getTime() ?? 0;
    return { ...postbox, documents: postbox.documents?.toSorted((a, b) => time(b) - time(a)) };
  }
}
