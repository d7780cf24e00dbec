import { CapacitorAudioRecorder } from '@capgo/capacitor-audio-recorder'
import { Capacitor } from '@capacitor/core'
import { pickedFile } from './fileInput'
import { pause } from './pause'

/** The phone's recorder for sound; in a browser the browser's own. One recording at a time. */

const sampleRate = 44_100
const bitRate = 192

/** "undecided": the phone will ask. */
export type MicrophoneAccess = 'granted' | 'denied' | 'undecided'

/** Safari never tells beforehand that it was allowed. */
let wasGranted = false

const accessOf = (state: string): MicrophoneAccess =>
  state === 'granted' || state === 'denied' ? state : 'undecided'

export async function microphoneAccess() {
  const access = accessOf((await CapacitorAudioRecorder.checkPermissions()).recordAudio)
  return access === 'undecided' && wasGranted ? 'granted' : access
}

export async function askForMicrophone() {
  const access = accessOf((await CapacitorAudioRecorder.requestPermissions()).recordAudio)
  wasGranted = access === 'granted' && !Capacitor.isNativePlatform()
  return access
}

let last: Promise<unknown> = Promise.resolve()
/** The recorder takes one order at a time. */
function inTurn<Answer>(order: () => Promise<Answer>) {
  const answer = last.then(order)
  last = answer.catch(() => {})
  return answer
}

/** Answers whether it records. It may start late, behind the phone's question, when nobody wants that any more. */
export const startRecorder = (isWanted: () => boolean) =>
  inTurn(async () => {
    if (!isWanted()) return false
    await CapacitorAudioRecorder.startRecording({ sampleRate, bitRate: bitRate * 1000 })
    if (isWanted()) return true
    await CapacitorAudioRecorder.cancelRecording()
    return false
  })

export const dropRecording = () => inTurn(() => CapacitorAudioRecorder.cancelRecording())

/** Phones and browsers record in forms of their own, which others can't play. */
async function asMp3(sound: AudioBuffer) {
  const { createMp3Encoder } = await import('wasm-media-encoders')
  const encoder = await createMp3Encoder()
  encoder.configure({ channels: 1, sampleRate, bitrate: bitRate })
  const samples = sound.getChannelData(0)
  const parts: Uint8Array<ArrayBuffer>[] = []
  for (let start = 0; start < samples.length; start += sampleRate) {
    // The encoder writes its next part over this one.
    parts.push(new Uint8Array(encoder.encode([samples.subarray(start, start + sampleRate)])))
    // A minute takes a while: the app goes on meanwhile.
    await pause(0)
  }
  parts.push(new Uint8Array(encoder.finalize()))
  return new Blob(parts, { type: 'audio/mpeg' })
}

/** Ends the recording and answers it as an MP3, with its length in ms. */
export async function stopRecorder() {
  const { blob, uri = '' } = await inTurn(() => CapacitorAudioRecorder.stopRecording())
  const recorded = blob ?? (await (await fetch(Capacitor.convertFileSrc(uri))).blob())
  const sound = await new OfflineAudioContext(1, 1, sampleRate).decodeAudioData(await recorded.arrayBuffer())
  const file = pickedFile(await asMp3(sound), 'voice.mp3')
  return { file, duration: Math.round(sound.duration * 1000) }
}
