const RATE = 8000;

/** A deep, short thud that begins at a time */
const thud = (time: number, start: number, pitch: number) => {
  const since = time - start;
  if (since < 0 || since > 0.15) return 0;
  return Math.sin(2 * Math.PI * pitch * since) * Math.sin((Math.PI * since) / 0.15);
};

/** A recording of a beating heart */
export const soundOf =
  ({ seconds, beatsPerMinute }: { seconds: number; beatsPerMinute: number }) =>
  () => {
    const size = seconds * RATE * 2;
    const file = Buffer.alloc(44 + size);
    file.write('RIFF');
    file.writeUInt32LE(36 + size, 4);
    file.write('WAVEfmt ', 8);
    file.writeUInt32LE(16, 16);
    file.writeUInt16LE(1, 20);
    file.writeUInt16LE(1, 22);
    file.writeUInt32LE(RATE, 24);
    file.writeUInt32LE(RATE * 2, 28);
    file.writeUInt16LE(2, 32);
    file.writeUInt16LE(16, 34);
    file.write('data', 36);
    file.writeUInt32LE(size, 40);
    for (let index = 0; index < size / 2; index += 1) {
      const time = (index / RATE) % (60 / beatsPerMinute);
      const level = thud(time, 0.05, 70) + 0.7 * thud(time, 0.38, 95);
      file.writeInt16LE(Math.round(level * 20_000), 44 + index * 2);
    }
    return file;
  };
