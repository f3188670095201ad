/** Opens the device's own menu for sharing. False when it has none for this. */
const share = async (content: ShareData): Promise<boolean> => {
  if (!navigator.canShare?.(content)) return false;
  // A player who closes the menu has seen it.
  await navigator.share(content).catch(() => undefined);
  return true;
};

export const shareText = (text: string): Promise<boolean> => share({ text });

/** Shares a picture, or saves it where the device can't share one. */
export const sharePicture = async (picture: Blob, name: string): Promise<void> => {
  if (await share({ files: [new File([picture], name, { type: picture.type })] })) return;
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  link.download = name;
  link.click();
  setTimeout(URL.revokeObjectURL, 60_000, link.href);
};
