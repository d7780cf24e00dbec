import { openBrowser } from './browser'
import { choose } from './choice'
import { loadDialog } from './dialogs'
import { askModal } from './modal'
import { parseAddress } from './pages'
import type { MiniProgramTarget, PayOutcome, Place, ShareParameters } from './phonePlugin'
import { storedText } from './storage'
import { toast } from './toast'

/** The demo mall's phone in a browser: a person says what the phone would have answered. */

export * from './demoDevices/makersKits'
export * from './demoDevices/watches'

const shareTargets = { WXSceneSession: '微信好友', WXSceneTimeline: '朋友圈', WXSceneFavorite: '收藏' }

export async function share({ scene = 'WXSceneSession', title, summary }: ShareParameters) {
  const sent = await choose([{ text: '发送', value: true }], {
    title: `发送到${shareTargets[scene]}`,
    description: title || summary || '图片',
  })
  if (sent) toast('已发送')
  return { shared: Boolean(sent) }
}

export async function openMiniProgram({ path = '', extraData: given }: MiniProgramTarget) {
  const payStatus = await choose(
    [
      { text: '在小程序中完成', value: 'success' },
      { text: '在小程序中失败', value: 'fail' },
    ],
    { title: '小程序', description: path, cancelText: '返回商城' },
  )
  if (payStatus === 'success') await reportPayment(given)
  return payStatus ? { extraData: { payStatus } } : {}
}

/** Of a plugin's reports there is only the number that one was asked for by. */
export async function openPluginPage({ url }: { url: string }) {
  const { query } = parseAddress(url)
  await askModal({
    title: '体测报告',
    content: `报告编号：${query.id}`,
    confirmText: '知道了',
    showCancel: false,
  })
}

/** Whoever plays the phone stays here and reads what the opener would have got. */
const leaveFor = (opener: string, answer?: unknown) =>
  askModal({
    title: `回到${opener}`,
    content: answer ? JSON.stringify(answer) : '小程序已关闭',
    confirmText: '知道了',
    showCancel: false,
  })

export async function returnToMiniProgram({ extraData }: { extraData: object }) {
  await leaveFor('来源小程序', extraData)
}

export async function leaveMiniProgram({ extraData }: { extraData?: object }) {
  await leaveFor('微信', extraData)
}

export async function returnToApp({ parameter }: { parameter: string }) {
  await leaveFor('来源应用', parameter)
}

const accountEntry = storedText('browserWeChatAccount')

export async function weChatAccount() {
  const agreed = await choose([{ text: '允许', value: true }], {
    title: '微信登录',
    description: '申请使用你的微信昵称和头像',
  })
  if (!agreed) return {}
  // An account of this browser's own, the same each time.
  if (!accountEntry.get()) accountEntry.set(`browser-${Date.now().toString(36)}`)
  return { account: { openId: accountEntry.get(), nickName: '微信用户', avatarUrl: '' } }
}

/** The payment app's own server tells the mall; a mall that is tried in a browser names the address with the payment. */
async function reportPayment(parameters: unknown) {
  const address: unknown =
    typeof parameters === 'object' && parameters && Reflect.get(parameters, 'notify_url')
  if (typeof address === 'string' && address.startsWith('/api/')) await fetch(address, { method: 'POST' })
}

export async function pay({ parameters }: { parameters: unknown }) {
  const outcome = await choose<PayOutcome>(
    [
      { text: '支付成功', value: 'paid' },
      { text: '没有回应', value: 'unknown' },
    ],
    { title: '支付', description: '浏览器中没有支付应用，请选择支付结果' },
  )
  if (outcome === 'paid') await reportPayment(parameters)
  return { outcome: outcome ?? ('cancelled' as const) }
}

/** Without a screen of its own the check is a web page like any other. */
export async function startH5FaceVerify({ h5faceurl }: { h5faceurl: string }) {
  openBrowser(h5faceurl)
}

export async function destroyH5Activity() {}

export async function choosePlace() {
  return { place: await loadDialog<Place>(() => import('./PlaceChooser.vue')) }
}

export async function findAddress({ address }: { address: string }) {
  const { knownPlaces } = await import('./standInPlaces')
  const [position] = [
    ...knownPlaces.filter(({ street }) => address.includes(street)),
    ...knownPlaces.filter(({ district }) => address.includes(district)),
  ]
  return { position }
}

export async function showRewardedVideo() {
  const isEnded = await choose([{ text: '看完视频', value: true }], {
    title: '广告视频',
    cancelText: '提前关闭',
  })
  return { isEnded: Boolean(isEnded) }
}
