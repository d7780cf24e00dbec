import { onScopeDispose, ref, shallowRef } from 'vue'
import { startLoading } from '@/platform/loading'
import { linkPurifier } from '@/platform/makersKits'
import { phoneServices } from '@/platform/phoneServices'
import type { PurifierFilter } from '@/platform/phonePlugin'
import { toast } from '@/platform/toast'

/** A page's link to its purifier, which ends with the page. */
export function usePurifierLink(deviceId: string) {
  /** Stays true when the link drops: what was read is still shown. */
  const isLink = ref(false)
  /** The person may try again. */
  const is_reconnect = ref(false)
  const filters = shallowRef<PurifierFilter[]>([])
  let unlink: (() => Promise<void>) | undefined
  let endLoading = () => {}
  /** What belongs to an earlier attempt no longer counts. */
  let attempt = 0

  function fail() {
    attempt += 1
    endLoading()
    is_reconnect.value = true
    toast('连接失败', 1500)
  }

  async function disconnect() {
    attempt += 1
    endLoading()
    const former = unlink
    unlink = undefined
    await former?.()
  }
  onScopeDispose(disconnect)

  async function readFilters() {
    const { ids } = await phoneServices.readPurifierFilterIds()
    return phoneServices.readPurifierFilters({ ids })
  }

  /** Answers whether the purifier works for its owner; nothing when it wasn't reached. */
  async function connect() {
    is_reconnect.value = false
    const ended = disconnect()
    const mine = attempt
    endLoading = startLoading('连接中', { locks: true })
    try {
      await ended
      const { devices } = await phoneServices.findPurifiers()
      if (mine !== attempt) return undefined
      const found = devices.find((device) => device.deviceId === deviceId)
      if (!found) throw new Error(`no purifier ${deviceId} nearby`)
      unlink = await linkPurifier(found, fail)
      // The page was left meanwhile.
      if (mine !== attempt) return void disconnect()
      const { status, filters: read } = await readFilters()
      if (mine !== attempt) return undefined
      endLoading()
      isLink.value = status !== 0
      if (isLink.value) filters.value = read
      return isLink.value
    } catch (error) {
      console.info('purifier not linked', error)
      if (mine === attempt) fail()
      return undefined
    }
  }
  return { isLink, is_reconnect, filters, connect }
}
