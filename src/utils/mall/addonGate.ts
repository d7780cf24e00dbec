import { navBack } from '@/platform/pages'
import { askModal } from '@/platform/modal'
import type { ApiReply } from '@/utils/server/contract'

const addonOffCode = -4

interface Settings {
  is_enable?: number | string
}

/** True when a first reply says that the add-on is switched off: by its code, or by `is_enable` 0 in its data, settings or config. */
export function isAddonOff({ code, data }: ApiReply) {
  if (code === addonOffCode) return true
  const record = (data ?? {}) as Settings & { settings?: Settings; config?: Settings }
  return [record, record.settings, record.config].some((part) => Number(part?.is_enable ?? 1) === 0)
}

export const addonOffNotice = { content: '插件暂未开启', showCancel: false }

/** Tells that the add-on is off; then there is only the way back: a page gives its own, which closes no other. */
export async function AddonDisabledModal(back: () => void = navBack) {
  await askModal(addonOffNotice)
  back()
}
