export type CameraSide = 'front' | 'back'

/** The live picture of one of the phone's cameras; nothing where there is none, or the person doesn't allow it. */
export async function openCamera(side: CameraSide) {
  try {
    const facingMode = side === 'front' ? 'user' : 'environment'
    const video = { facingMode, width: { ideal: 1920 }, height: { ideal: 1080 } }
    return await navigator.mediaDevices.getUserMedia({ video })
  } catch (error) {
    // Also thrown by browsers that lend cameras to encrypted pages only.
    console.info('no live camera', error)
    return undefined
  }
}

export function closeCamera(stream: MediaStream | undefined) {
  stream?.getTracks().forEach((track) => track.stop())
}
