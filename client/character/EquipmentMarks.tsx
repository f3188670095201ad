import { equipmentAt } from '../catalogue/tables.ts';
import { textGradient, tierGradients } from '../views/colours.ts';
import { FloorLabel } from '../views/FloorLabel.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';

/** The floor that a piece belongs to. */
export const EquipmentFloorMark = ({ item, fontSize = '2.5cqh' }: { item: number; fontSize?: string }) => (
  <FloorLabel floor={equipmentAt(item).floor} fontSize={fontSize} outline={1.5} />
);

/** `level` is 0 to 4. */
export const EquipmentLevelMark = ({ level, fontSize = '2.5cqh' }: { level: number; fontSize?: string }) => (
  <OutlinedText
    outline={1.5}
    style={{ fontSize, fontWeight: 600 }}
    gradient={textGradient(tierGradients[level]!, [0.15, 0.55, 1])}
  >
    L{level + 1}
  </OutlinedText>
);
