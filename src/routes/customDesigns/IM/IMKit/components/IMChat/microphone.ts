/*
 * Runs something that needs the microphone once access is granted, and otherwise leads the person
 * through asking. `withMicPermission` reads the present state first, explains before the system
 * asks, and offers the settings when access was refused. The page is remembered before the waiting
 * begins, so that an answer that comes after it was left starts nothing.
 */
import { Capacitor } from '@capacitor/core'
import { askModal } from '@/platform/modal'
import { pageInFront } from '@/platform/pages'
import { openPermissionSettings } from '@/platform/permission'
import { askForMicrophone, microphoneAccess, type MicrophoneAccess } from '@/platform/recorder'
import { toast } from '@/platform/toast'

/** Asks for the microphone before something is done with it. */

type MicPermissionStatus = 'unknown' | 'authorized' | 'not_determined' | 'denied' | 'denied_always'

/**
 * A refusal by the system counts as lasting and leads to the settings dialog. Plain `denied` is
 * not in this table: it comes only from declining the explanation on Android.
 */
const statusOf: Record<MicrophoneAccess, MicPermissionStatus> = {
  granted: 'authorized',
  denied: 'denied_always',
  undecided: 'not_determined',
}

async function getMicPermissionStatus(): Promise<MicPermissionStatus> {
  const page = pageInFront()
  try {
    const status = statusOf[await microphoneAccess()]
    if (status === 'authorized' || Capacitor.getPlatform() !== 'android' || page.isLeaving()) return status
    // Android's shops want people to know what for before the phone asks them.
    const isAllowed = await askModal({ title: '权限申请', content: '请允许使用麦克风权限用于发送语音消息' })
    return isAllowed ? statusOf[await askForMicrophone()] : 'denied'
  } catch (error) {
    // A failed query is no refusal: `unknown` ends in a toast instead of the settings dialog.
    console.info('[Audio] 获取权限状态失败:', error)
    return 'unknown'
  }
}

const waysToAllow: Record<string, string> = {
  android: '麦克风权限已被拒绝，请前往"设置 → 应用信息 → 权限"中开启麦克风权限',
  ios: '麦克风权限已被拒绝，请前往"设置 → 隐私 → 麦克风"中开启权限',
}

/** `giveUp` follows where the person would rather not. */
export async function showMicDeniedModal(giveUp: () => void) {
  // Other platforms, the web among them, have no entry and get the dialog with its title only.
  const content = waysToAllow[Capacitor.getPlatform()] ?? ''
  if (await askModal({ title: '需要麦克风权限', content, confirmText: '去设置' }))
    await openPermissionSettings()
  else giveUp()
}

export async function withMicPermission(action: () => unknown, giveUp: () => void) {
  const page = pageInFront()
  const status = await getMicPermissionStatus()
  // Checked after the wait and before the status, so that even a granted microphone isn't opened
  // for a page that is being left.
  if (page.isLeaving()) return giveUp()
  if (status === 'authorized') return action()
  if (status === 'denied_always') return showMicDeniedModal(giveUp)
  if (status !== 'not_determined') return toast('获取麦克风权限状态失败，请重试')
  const isAllowed = await askModal({
    title: '需要麦克风权限',
    content: '需要您授权麦克风权限以使用语音功能',
    confirmText: '授权',
  })
  if (!isAllowed) return giveUp()
  // Only now may the system's own question appear; a refusal there goes straight on to the
  // settings dialog.
  const access = await askForMicrophone()
  if (access === 'granted') return action()
  if (access === 'denied') return showMicDeniedModal(giveUp)
}
