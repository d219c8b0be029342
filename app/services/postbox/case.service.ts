import { inject, Injectable } from '@angular/core';
import { NxService } from '../contract/nx.service';
import { demandRecords } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { demandLink, type ResourceLink } from '../general/resource-links';

const source = '[src:app:services:postbox:case.service]:';

export interface CaseComment {
  /** "2024-03-01 09:00" */
  dateSorting?: string;
  /** Both ready to be shown. */
  date?: string;
  time?: string;
  comment?: string;
  /** "nuvra" is the supplier, everybody else the customer. */
  name?: string;
}

/** The conversation of the case that was opened last. */
@Injectable({ providedIn: 'root' })
export class CaseService {
  private readonly nxService = inject(NxService);
  private readonly comments = new CachedLoad<CaseComment[]>(source, 'NX', []);
  readonly case = this.comments.state;

  /** Without a link it fails: the stream must not go on showing the case before. */
  getCaseData(caseLinks: ResourceLink[]): void {
    this.comments.load(true, caseLinks, (links) => this.nxService.getData(demandLink(links, 'self')));
  }

  /** For a comment whose answer got lost: it is there if the case holds one more of the same words than before. */
  async findSent(comment: string, caseLinks: ResourceLink[], before: CaseComment[]): Promise<CaseComment | undefined> {
    const same = (comments: CaseComment[]) =>
      comments.filter((entry) => entry.name !== 'nuvra' && entry.comment === comment);
    const now = same(demandRecords(await this.nxService.getData<CaseComment[]>(demandLink(caseLinks, 'self'))));
    return now.length > same(before).length ? now[0] : undefined;
  }

  async sendNewComment(body: { comment: string; caseId: string }, contractLinks: ResourceLink[]): Promise<object> {
    return this.nxService.putData(demandLink(contractLinks, 'comments'), body);
  }
}
