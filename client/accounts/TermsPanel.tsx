/*
 * Shows both legal texts as an accordion with one section open at a time. The panel keeps the
 * index of the open text, and a tap on a header puts that section's index there, which closes the
 * other. Closed texts stay mounted but inert, so they can't take focus. The same panel serves for
 * reading and for agreeing, depending on whether it gets a callback.
 */
import { useEffect, useRef, useState } from 'react';
import { settings } from '../platform/settings.ts';
import { DownGlyph, LinkGlyph } from '../views/glyphs.ts';
import { LabelButton } from '../views/LabelButton.tsx';
import styles from './TermsPanel.module.css';
import type { LegalText } from './terms/legalText.ts';
import { privacyPolicy } from './terms/privacyPolicy.ts';
import { termsOfUse } from './terms/termsOfUse.ts';

/**
 * The order counts: the position here is the value that the panel's state holds, and privacyFirst
 * relies on the privacy policy being at 1.
 */
const texts = [
  { title: 'Terms of Use', text: termsOfUse, url: settings.termsUrl },
  { title: 'Privacy Policy', text: privacyPolicy, url: settings.privacyUrl },
];

interface SectionProps {
  title: string;
  text: LegalText;
  url: string;
  open: boolean;
  onOpen: () => void;
}

const Section = ({ title, text, url, open, onOpen }: SectionProps) => {
  const body = useRef<HTMLDivElement>(null);
  // Runs after the render in which open changes, so a text that was scrolled down starts from its
  // top when it is opened again.
  useEffect(() => {
    // A text that closes stays as it is until it is out of sight.
    if (open) body.current!.scrollTo(0, 0);
  }, [open]);
  return (
    <section className={open ? styles.open : styles.closed}>
      <header className={styles.header}>
        <button type="button" aria-expanded={open} className={styles.title} onClick={onOpen}>
          <DownGlyph className={styles.arrow} />
          {title}
        </button>
        {url && (
          <a href={url} target="_blank" rel="noreferrer" aria-label={`${title} on our website`} className={styles.link}>
            <LinkGlyph />
          </a>
        )}
      </header>
      <div ref={body} className={styles.text} inert={!open}>
        <p>{text.opening}</p>
        {text.sections.map(({ title, paragraphs }) => (
          <div key={title}>
            <h3>{title}</h3>
            {paragraphs.map((paragraph) => (
              <p key={paragraph}>{paragraph}</p>
            ))}
          </div>
        ))}
      </div>
    </section>
  );
};

interface Props {
  privacyFirst?: boolean;
  onAgree?: () => void;
}

/** The terms of use and the privacy policy, one of them open. */
export const TermsPanel = ({ privacyFirst = false, onAgree }: Props) => {
  // privacyFirst only sets the first value. Changing it while the panel is mounted doesn't switch
  // the section.
  const [shown, setShown] = useState(privacyFirst ? 1 : 0);
  return (
    <div className={styles.panel} role="dialog" aria-label="Terms of Use and Privacy Policy">
      {texts.map((text, number) => (
        <Section key={text.title} {...text} open={number === shown} onOpen={() => setShown(number)} />
      ))}
      {onAgree && <LabelButton label="Agree" colour="#e28800" height="5.5cqh" onClick={onAgree} />}
      <p className={styles.foot}>
        <strong>Last updated: {settings.termsDate}</strong>
        {settings.oldTermsUrl && (
          <a href={settings.oldTermsUrl} target="_blank" rel="noreferrer">
            You can find a copy of the previous Terms of Use and Privacy Policy <u>on our website</u>.
          </a>
        )}
      </p>
    </div>
  );
};
