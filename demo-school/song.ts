import { make } from './people'

const RATE = 8000
/** Each note is its distance from A in semitones, and its length in beats. */
const TUNE = [
  [-2, 0.75],
  [-2, 0.25],
  [0, 1],
  [-2, 1],
  [3, 1],
  [2, 2],
] as const

/** Makes the first line of the birthday song as a data URL, so that no sound file is needed. */
export function song() {
  const sound = TUNE.flatMap(([tone, beats]) => {
    const wave = (2 * Math.PI * 440 * 2 ** (tone / 12)) / RATE
    const length = (beats * RATE) / 2
    return make(length, (i) => 128 + 80 * Math.sin(wave * i) * (1 - i / length))
  })
  const header = Buffer.from('RIFF....WAVEfmt ....................data....', 'latin1')
  header.writeUInt32LE(36 + sound.length, 4)
  header.writeUInt32LE(16, 16)
  header.writeUInt16LE(1, 20)
  header.writeUInt16LE(1, 22)
  header.writeUInt32LE(RATE, 24)
  header.writeUInt32LE(RATE, 28)
  header.writeUInt16LE(1, 32)
  header.writeUInt16LE(8, 34)
  header.writeUInt32LE(sound.length, 40)
  return `data:audio/wav;base64,${Buffer.concat([header, Buffer.from(sound)]).toString('base64')}`
}
