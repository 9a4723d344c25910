/*
 * Supplies the media that people of this program send: mediaBodies builds message bodies with
 * links, and soundOrFilm returns the bytes for a voice or film name. Voices are computed on each
 * request, while the film is read once when the module loads.
 */
import { readFileSync } from "node:fs";

const film = readFileSync(new URL("film.mp4", import.meta.url));

const RATE = 8000;

/** Somebody humming: a few notes that rise and fall, as a WAV file. */
function voice(seconds: number): Buffer {
  const notes = [262, 330, 294, 392, 330, 349];
  const samples = RATE * seconds;
  // A 44-byte header and two bytes per sample: two seconds make 16000 samples and 32044 bytes.
  const file = Buffer.alloc(44 + 2 * samples);
  file.write("RIFF", 0, "latin1");
  // The RIFF size leaves out the first eight bytes, hence 36 and not 44.
  file.writeUInt32LE(36 + 2 * samples, 4);
  file.write("WAVEfmt ", 8, "latin1");
  for (const [at, value] of [
    [20, 1],
    [22, 1],
    [32, 2],
    [34, 16],
  ] as const) {
    file.writeUInt16LE(value, at);
  }
  file.writeUInt32LE(16, 16);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(2 * RATE, 28);
  file.write("data", 36, "latin1");
  file.writeUInt32LE(2 * samples, 40);
  for (let sample = 0; sample < samples; sample += 1) {
    const time = sample / RATE;
    // Each note lasts half a second, and its loudness starts and ends at zero, which avoids
    // clicks. At 0.75 seconds, within is 0.5 and the second note is at its loudest.
    const within = (time * 2) % 1;
    const note = notes[Math.floor(time * 2) % notes.length]!;
    const loudness = Math.sin(Math.PI * within) * 6000;
    const sound = Math.sin(2 * Math.PI * note * time) + 0.3 * Math.sin(4 * Math.PI * note * time);
    file.writeInt16LE(Math.round(loudness * sound), 44 + 2 * sample);
  }
  return file;
}

/** What people of this program have filmed and said. */
export function soundOrFilm(name: string): { type: string; data: Buffer } | undefined {
  if (name === "film.mp4") return { type: "video/mp4", data: film };
  // Lengths from 1 to 20 match; "voice-21.wav" gives undefined.
  const [, seconds] = /^voice-([1-9]|1\d|20)\.wav$/.exec(name) ?? [];
  return seconds ? { type: "audio/wav", data: voice(Number(seconds)) } : undefined;
}

const photos = ["cookware", "sneakers-2", "bicycle", "lamp-1", "watch-3", "handbag-2", "stroller"];

/** Message bodies with a picture, a voice or a film, a different one for each number. */
export const mediaBodies = (shopUrl: string) => ({
  picture(number: number) {
    // Numbers wrap around the seven photos: 9 picks index 2, the bicycle.
    const P = `${shopUrl}/pictures/${photos[number % photos.length]}.png`;
    return { C: "P", P, TN: P };
  },
  voice(number: number) {
    // Gives 2 to 6 seconds, which soundOrFilm accepts; 7 gives 4.
    const L = 2 + (number % 5);
    return { C: "A", A: `${shopUrl}/said/voice-${L}.wav`, L };
  },
  film: () => ({
    C: "V",
    V: `${shopUrl}/said/film.mp4`,
    TN: `${shopUrl}/pictures/drama-3.png`,
    BH: "L15q*6s:0Ms:%Lj@R*j@4pay%1ay",
  }),
});
