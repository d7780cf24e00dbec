import { Capacitor } from '@capacitor/core'

export type CameraSide = 'front' | 'back'

/**
 * The live picture of one of the phone's cameras; nothing where there is none. "denied": only the phone's settings can
 * allow the app to see one.
 */
export async function openCamera(side: CameraSide) {
  try {
    const facingMode = side === 'front' ? 'user' : 'environment'
    const video = { facingMode, width: { ideal: 1920 }, height: { ideal: 1080 } }
    return await navigator.mediaDevices.getUserMedia({ video })
  } catch (error) {
    // Also thrown by browsers that lend cameras to encrypted pages only.
    console.info('no live camera', error)
    const isDenied = error instanceof DOMException && error.name === 'NotAllowedError'
    return isDenied && Capacitor.isNativePlatform() ? 'denied' : undefined
  }
}

export function closeCamera(stream: Awaited<ReturnType<typeof openCamera>>) {
  if (typeof stream === 'object') stream.getTracks().forEach((track) => track.stop())
}
