/**
 * Shapes a legal text as an opening and titled sections of paragraphs, shared by the privacy
 * policy and the terms of use.
 */
export interface LegalText {
  opening: string;
  sections: { title: string; paragraphs: string[] }[];
}
