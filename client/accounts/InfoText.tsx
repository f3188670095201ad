/*
 * Renders paragraphs with optional headings, keyed by their text, so texts within one list must
 * differ.
 */
import type { InfoParagraph } from './loginInfoTexts.ts';

export const InfoText = ({ paragraphs }: { paragraphs: readonly InfoParagraph[] }) =>
  paragraphs.map(({ heading, text }) => (
    <div key={text}>
      {heading && <h3>{heading}</h3>}
      <p>{text}</p>
    </div>
  ));
