import { readFileSync } from 'node:fs'
import { repeatFilm } from './repeatFilm.ts'

const samplesPerSecond = 8000
const noteSeconds = 0.4
/** In half tones above the lowest note. */
const melody = [0, 4, 7, 12, 9, 7, 4, 2, 0, 7, 4, 9, 12, 7, 2, 4]

/** A few plucked notes as an 8 bit WAV file. */
function tune() {
  const length = Math.round(melody.length * noteSeconds * samplesPerSecond)
  const sound = Buffer.alloc(length)
  for (let at = 0; at < length; at += 1) {
    const seconds = at / samplesPerSecond
    const note = Math.floor(seconds / noteSeconds)
    const age = seconds - note * noteSeconds
    const pitch = 262 * 2 ** ((melody[note] ?? 0) / 12)
    sound[at] = 128 + Math.round(50 * Math.exp(-6 * age) * Math.sin(2 * Math.PI * pitch * seconds))
  }
  const head = Buffer.alloc(44)
  head.write('RIFF', 0)
  head.writeUInt32LE(36 + length, 4)
  head.write('WAVEfmt ', 8)
  head.writeUInt32LE(16, 16)
  head.writeUInt16LE(1, 20)
  head.writeUInt16LE(1, 22)
  head.writeUInt32LE(samplesPerSecond, 24)
  head.writeUInt32LE(samplesPerSecond, 28)
  head.writeUInt16LE(1, 32)
  head.writeUInt16LE(8, 34)
  head.write('data', 36)
  head.writeUInt32LE(length, 40)
  return Buffer.concat([head, sound])
}

const read = (name: string) => readFileSync(new URL(name, import.meta.url))

/** Films that people watch for a while, and how often the short one is repeated for them. */
const longer: Record<string, number> = { '/static/video/course.webm': 12, '/static/video/post.webm': 4 }

/** What the demo mall's films, sounds and fonts are; films and sounds whatever their names. */
export function playable(path: string) {
  if (path.startsWith('/static/video/')) {
    const film = read('tea.webm')
    const rounds = longer[path]
    return { type: 'video/webm', body: rounds ? repeatFilm(film, rounds) : film }
  }
  const [, font] = /^\/static\/font\/(brush|round)\.woff2$/.exec(path) ?? []
  if (font) return { type: 'font/woff2', body: read(`${font}.woff2`) }
  return path.startsWith('/static/sound/') ? { type: 'audio/wav', body: tune() } : undefined
}
