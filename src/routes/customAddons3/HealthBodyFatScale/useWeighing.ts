import { openBluetoothAdapter } from '@/platform/bluetooth'
import { startLoading } from '@/platform/loading'
import { openScale } from '@/platform/makersKits'
import { askModal } from '@/platform/modal'
import { onPageHide, usePage } from '@/platform/pages'
import type { WeighedPerson, WeighStatus } from '@/platform/phonePlugin'
import { toast } from '@/platform/toast'
import { noBluetooth } from '@/utils/phone/noBluetooth'
import { listed, orLost } from '@/utils/server/failure'
import { sendOnce } from '@/utils/server/sendOnce'
import { useSubmit } from '@/utils/session/useSubmit'
import { healthBodyFatScaleApi } from './api'

const ScaleStatus = { measuring: 204, measured: 205, abnormal: 505, timedOut: 10012 }
const codeStatusInfo: Record<number, string> = {
  [ScaleStatus.measuring]: '正在测量，请站稳...',
  [ScaleStatus.measured]: '测量完成',
}
const stepOn = '请上秤...'
const bluetoothOff = '您的蓝牙未开启,请先开启蓝牙后,点击确定重新连接设备'
const timedOut = '连接超时，请点击确认，重新上称'

/** The loading indicator with what the scale does; only the newest text counts. */
function useIndicator() {
  let stop = () => {}
  let timer: ReturnType<typeof setTimeout> | undefined
  function show(text = '', afterMs = 0) {
    clearTimeout(timer)
    stop()
    stop = () => {}
    if (text) timer = setTimeout(() => (stop = startLoading(text)), afterMs)
  }
  onPageHide(() => show())
  return show
}

/** Of all measurements; 0 where there is none, nothing where the mall doesn't tell. */
const newestId = () =>
  listed(healthBodyFatScaleApi.getLogList({ page: 1, limit: 10 })).then(
    ([newest]) => newest?.id ?? 0,
    () => undefined,
  )

/** Weighs somebody through the kit of the scale's maker and sends the measurement; link and page end together. */
export function useWeighing() {
  const page = usePage()
  const indicate = useIndicator()
  let title = stepOn
  let scale: ReturnType<typeof openScale> | undefined
  let closed: Promise<void> | undefined
  /** Changes with each attempt, so that none goes on after its page or a newer one. */
  let attempt = 0
  let idBefore: ReturnType<typeof newestId> | undefined
  const keep = (baseData?: object) => healthBodyFatScaleApi.toSaveLog({ baseData })
  // The kit tells a measurement twice now and then: it would be kept twice where the first reply got lost.
  const save = sendOnce(
    keep,
    async () => {
      const [before, now] = [await idBefore, await newestId()]
      return before !== undefined && now !== undefined && now !== before
    },
    keep,
  )

  function end() {
    attempt += 1
    if (scale) closed = scale.close().catch((error: unknown) => console.info('the scale stays linked', error))
    scale = undefined
  }
  onPageHide(end)

  /** While it is on its way, and once it has arrived, nothing else that the kit tells matters. */
  const { submit: toSaveLog, busy: isSaved } = useSubmit(async (baseData?: object) => {
    indicate()
    await orLost(save(baseData), '提交失败，请重试')
    // Whoever comes back is weighed anew: this one is then from before.
    idBefore = undefined
    toast('数据提交成功')
    page.backLater()
  })

  async function weigh(person: WeighedPerson) {
    end()
    const mine = attempt
    // A measurement that has arrived without a reply must not count as one from before.
    idBefore = idBefore?.then((id) => id ?? newestId()) ?? newestId()
    // Else the end of the former link would end the new one.
    const failure = openBluetoothAdapter().then(
      () => undefined,
      (error: unknown) => noBluetooth(error, bluetoothOff) ?? timedOut,
    )
    const [why] = await Promise.all([failure, closed])
    if (mine !== attempt) return
    if (why) return page.later(1000, () => void weighAgain(why, person))
    indicate((title = stepOn))
    scale = openScale(person, (status) => hear(status, person))
    scale.opened.catch((error: unknown) => {
      console.info('scale not linked', error)
      if (mine === attempt) void weighAgain(timedOut, person)
    })
  }

  async function weighAgain(why: string, person: WeighedPerson) {
    end()
    indicate()
    if (await askModal({ title: '', content: why, confirmText: '确认' })) await weigh(person)
    else page.back()
  }

  function hear({ baseData, res: { errCode: code } }: WeighStatus, person: WeighedPerson) {
    if (!code || isSaved.value) return
    if (code === ScaleStatus.timedOut) return void weighAgain(timedOut, person)
    if (code === ScaleStatus.abnormal) {
      indicate()
      return toast('本次测量异常，请检查录入信息是否正常')
    }
    const words = codeStatusInfo[code]
    toast(words)
    if (code === ScaleStatus.measured) return void toSaveLog(baseData)
    if (words) title = words
    // The notice is read first.
    indicate(title, words ? 1000 : 0)
  }

  return weigh
}
