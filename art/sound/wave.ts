/** A sound as a WAV file of 16 bits, which any player opens. */
export function toWaveFile(channels: Float32Array[], sampleRate: number): Buffer {
  // One frame holds a sample of two bytes for each channel, so stereo takes 4 bytes.
  const frame = channels.length * 2;
  // The first channel sets the length, so all channels must be equally long.
  const bytes = channels[0]!.length * frame;
  const file = Buffer.alloc(44 + bytes);
  file.write('RIFF', 0);
  // The RIFF size leaves out its own first 8 bytes: 44 - 8 = 36.
  file.writeUInt32LE(36 + bytes, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(channels.length, 22);
  file.writeUInt32LE(sampleRate, 24);
  file.writeUInt32LE(sampleRate * frame, 28);
  file.writeUInt16LE(frame, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(bytes, 40);
  channels.forEach((samples, channel) => {
    samples.forEach((sample, i) => {
      // Without the clamp, a sample beyond 1 would overflow 16 bits and throw.
      file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, sample)) * 32_767), 44 + i * frame + channel * 2);
    });
  });
  return file;
}
