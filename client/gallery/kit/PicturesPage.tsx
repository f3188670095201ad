/*
 * Shows pictures and decorated text under many settings, row by row, so that the effect of each
 * setting can be compared. The icons repeat a few sources with different recolouring, outlines and
 * tints; the texts run through sample floors and levels, whose gradients come from the shared
 * colour helpers. Only the path selector has state, and nothing else on the page depends on it.
 */
import { useState } from 'react';
import { floorGradient, levelColours, textGradient } from '../../views/colours.ts';
import { FittingLine } from '../../views/FittingLine.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import { PathSkinSelector } from '../../views/PathSkinSelector.tsx';
import { RandomDecoration } from '../../views/RandomDecoration.tsx';
import styles from '../ViewKit.module.css';

/**
 * Spread into every icon of the first row, so differences between them come from the other props
 * and not from the size.
 */
const size = { width: '64px', height: '64px' };

/**
 * The icon row ends with a high skin number, a path that climbs out of its folder with `..`, and a
 * name that is no number, to show what becomes of unusual sources. The two fitting lines share one
 * font and width, so the long name shows what happens when the text needs more room than the short
 * one.
 */
export const PicturesPage = () => {
  // Starts at -1, which matches no path numbered from 0. Asking for another colour sets it back to
  // -1, so the earlier choice doesn't stay.
  const [path, setPath] = useState(-1);
  return (
    <div className={styles.column}>
      <div className={styles.row}>
        <GameIcon {...size} source="skins/12.png" />
        <GameIcon {...size} source="skins/12.png" mirrored recolour={0xff2db7f7} />
        <GameIcon {...size} source="skins/12.png" recolour={0xff32fa39} outlineColour="var(--white)" />
        <GameIcon {...size} source="skins/12.png" greyscale outlineColour="var(--red)" outlineWidth={6} />
        <GameIcon {...size} source="monsters/5.png" tint="var(--grey)" />
        <GameIcon {...size} source="monsters/5.png" tint="#f56060" tintMode="multiply" />
        <GameIcon {...size} source="monsters/5.png" tint="rgb(var(--blue-rgb) / 50%)" tintMode="cover" />
        <GameIcon {...size} source="skins/999.png" />
        <GameIcon {...size} source="monsters/../icons/1.png" />
        <GameIcon {...size} source="icons/missing.png" />
      </div>
      <div className={styles.row} style={{ font: '600 30px Grenze' }}>
        {[1, 3, 5, 7, 9, 11].map((floor) => (
          <OutlinedText
            key={floor}
            outline={2}
            gradient={textGradient(floorGradient(floor), [0.15, 0.55, 1.2])}
          >{`F${floor}`}</OutlinedText>
        ))}
        {[1, 25, 45, 65, 85, 100].map((level) => (
          <OutlinedText key={level} outline={2.5} gradient={textGradient(levelColours(level), [0.6, 1.2])}>
            {`Gylfi${level}`}
          </OutlinedText>
        ))}
        <OutlinedText>Plain white, Ольга, 勇者</OutlinedText>
      </div>
      <div style={{ width: '50cqw', font: '600 30px Grenze' }}>
        <FittingLine>Oruun</FittingLine>
        <FittingLine>Oruun, Who Was the Mountain</FittingLine>
      </div>
      <PathSkinSelector selected={path} colour={0xffae69c7} onSelect={setPath} onChangeColour={() => setPath(-1)} />
      <RandomDecoration folder="monsters" numbers={[1, 2, 3, 4, 5, 6, 7, 8]} width="100cqw" height="40cqh" />
    </div>
  );
};
