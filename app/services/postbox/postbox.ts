import type { ResourceLink } from '../general/resource-links';

/** A document, or on the newer platform a customer's case. */
export interface PostboxDocument {
  documentId: string;
  description?: string;
  creationDate?: string;
  sentDate?: string;
  read?: boolean;
  /** The file's content type; "case" marks a case. */
  mimeType?: string;
  /** "document" is the file; "self" the file where there is no other link, or the case's conversation. */
  links?: ResourceLink[];
  /** Cases: "new", "working", "onhold" or "closed". */
  caseStatus?: string;
  /** Cases: how the customer asked, such as "Web" or "Telefon". */
  origin?: string;
}

/** What the supplier has sent to an account. The empty record stands for a postbox that is not known. */
export interface Postbox {
  documents?: PostboxDocument[];
  unread?: number;
}

export const isCase = ({ mimeType }: PostboxDocument): boolean => mimeType === 'case';
