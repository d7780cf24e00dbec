import { loadDialog } from '@/platform/dialogs'
import { openMiniProgram as openOnPhone } from '@/platform/miniProgram'
import type { MiniProgramTarget } from '@/platform/phonePlugin'
import { isInMiniProgram, isRealWeChat } from '@/platform/weChatBrowser'
import { initUnionPayOpenTag } from './wechatJsSdk'

/**
 * Opens a mini program; answers what it handed over once the person is back. In WeChat's browser they open it by a button
 * of WeChat's own, which hands nothing over.
 */
export async function openMiniProgram(target: MiniProgramTarget) {
  if (!target.appId || !isRealWeChat() || isInMiniProgram()) return openOnPhone(target)
  if ((await initUnionPayOpenTag()) === 'ready')
    await loadDialog(() => import('@/platform/MiniProgramDialog.vue'), { target })
  return {}
}
