import { Capacitor, ExceptionCode } from '@capacitor/core'
import { phoneServices } from './phoneServices'
import { toast } from './toast'

/** On Android a page within the app gets no camera: a screen of the phone's own shows the check there. */
export const hasFaceScreen = () => Capacitor.getPlatform() === 'android'

const isMissing = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === ExceptionCode.Unimplemented

/**
 * Compares the person's face at the service's address. Whether it fits, only the mall's server learns; false where the
 * check couldn't begin, which the person has been told.
 */
export async function checkFace(address: string, returnAddress: string) {
  try {
    await phoneServices.startH5FaceVerify({ h5faceurl: address, h5thirdurl: returnAddress })
  } catch (error) {
    const words = error instanceof Error ? error.message : String(error)
    toast(isMissing(error) ? '当前版本不支持人脸识别，请更新 App' : `人脸识别启动失败: ${words}`)
    return false
  }
  await phoneServices
    .destroyH5Activity()
    .catch((error: unknown) => console.info('the face check closed itself', error))
  return true
}
