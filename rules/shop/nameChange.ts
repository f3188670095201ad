import { NameChangeStatus } from '../../protocol/messages/shop.ts';
import { isCharacterName } from '../characterName.ts';
import type { PlayerValues } from '../values.ts';

type Values = Pick<PlayerValues, 'basicData' | 'purchaseData'>;

/** Takes another name, as it was typed. Whether somebody else has it, only the server knows. */
export const rename = ({ basicData, purchaseData }: Values, name: string): Values | NameChangeStatus => {
  const { nameChanges } = purchaseData;
  if (nameChanges < 1) return NameChangeStatus.noneHeld;
  if (!isCharacterName(name) || name === basicData.name) return NameChangeStatus.refused;
  return { basicData: { ...basicData, name }, purchaseData: { ...purchaseData, nameChanges: nameChanges - 1 } };
};
