import { createRoot } from 'react-dom/client';
import { loadCatalogues } from '../catalogue/loading.ts';
import { loadRemainingPictures } from '../pictures/loading.ts';
import { withQuietMotion } from '../platform/quietMotion.ts';
import { Fights } from './fight/Fights.tsx';
import styles from './gallery.module.css';
import { PictureFolders } from './PictureFolders.tsx';
import { RowFinder } from './RowFinder.tsx';
import { SkillEffects } from './SkillEffects.tsx';
import { SoundBoard } from './SoundBoard.tsx';
import { ViewKit } from './ViewKit.tsx';

/**
 * For developers only: what the game is made of, on one page. Add a section here to show more. An address that ends in
 * "#Fights" shows that section alone.
 */
const sections = [
  { title: 'View kit', View: ViewKit },
  { title: 'Fights', View: Fights },
  { title: 'Rows', View: RowFinder },
  { title: 'Pictures', View: PictureFolders },
  { title: 'Skill effects', View: SkillEffects },
  { title: 'Sounds', View: SoundBoard },
];

loadCatalogues();
loadRemainingPictures();

const alone = sections.filter(({ title }) => title === decodeURIComponent(location.hash.slice(1)));

createRoot(withQuietMotion(document.getElementById('gallery')!)).render(
  <main className={styles.gallery}>
    {(alone.length > 0 ? alone : sections).map(({ title, View }) => (
      <section key={title}>
        <h1>{title}</h1>
        <View />
      </section>
    ))}
  </main>,
);
