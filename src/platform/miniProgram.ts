import { phoneServices } from './phoneServices'
import type { MiniProgramTarget } from './phoneServices'
import { toast } from './toast'

/** Opens a mini program over the app; answers what it handed over once the person is back. */
export async function openMiniProgram(target: MiniProgramTarget) {
  try {
    if (target.appId) return (await phoneServices.openMiniProgram(target)).extraData ?? {}
  } catch (error) {
    console.error('the mini program failed to open', error)
  }
  toast('小程序暂时无法打开')
  return {}
}
