import { computed, ref, shallowReactive, shallowRef } from 'vue'
import { BluetoothError, closeBLEConnection } from '@/platform/bluetooth'
import { toast } from '@/platform/toast'
import { useSubmit } from '@/utils/server/useSubmit'
import { t } from '@/utils/values/i18n'
import { moxibustionApi } from './api'
import type { KnownDevice } from './api'
import { ask } from './ask'
import { linkDevice } from './deviceLink'
import type { DeviceLink } from './deviceLink'
import { isExpired, listDevice } from './devices'
import type { ListedDevice } from './devices'
import { useControls } from './useControls'
import { useLoadingWords } from './useLoadingWords'
import { useNearbyDevices } from './useNearbyDevices'

/** The devices around, and the one of them that the phone works. */
export function useDevice(log: () => readonly KnownDevice[]) {
  /** The chosen one, from the tap on. */
  const device = shallowRef<ListedDevice>()
  const link = shallowRef<DeviceLink>()
  const isLinking = ref(false)
  function forget() {
    device.value = undefined
    link.value = undefined
  }

  const nearby = useNearbyDevices(forget)
  const isCEndTime = computed(() => device.value !== undefined && isExpired(device.value))
  const { begin, reset, ...controls } = useControls(link, isCEndTime)

  /** The link has ended by itself: what burns can't be put out from here. */
  function lose() {
    forget()
    if (controls.switches.isIgnition)
      void ask(t('moxibustion.tipsTitle'), t('moxibustion.linkLostContent'), { showCancel: false })
  }

  async function connectDevice(linked: DeviceLink, { name, mac }: ListedDevice) {
    const { id } = await moxibustionApi.connectDevice({ device_name: name, device_num: mac })
    linked.recordId = id
    if (link.value !== linked) return
    toast(t('moxibustion.tipsContent'))
    if (isCEndTime.value) void ask(t('moxibustion.expiredTitle'), t('moxibustion.expiredContent'))
    void begin(linked)
  }

  async function getDevice(found: ListedDevice) {
    isLinking.value = true
    await nearby.stopScan()
    device.value = found
    nearby.putFirst(found)
    reset()
    try {
      link.value = shallowReactive(await linkDevice(found.deviceId, lose))
    } catch (error) {
      console.info('moxibustion device not linked', error)
      forget()
      const isOfRadio = error instanceof BluetoothError
      toast(isOfRadio ? `${t('moxibustion.tipsError')}：${error.errCode}` : (error as Error).message)
    }
    isLinking.value = false
  }

  /** Answers whether the phone is free for another device. */
  async function leaveDevice() {
    if (!link.value) return true
    const { deviceId, recordId } = link.value
    if (recordId) {
      const [before, after] = [
        t('moxibustion.disconnectContentTips1'),
        t('moxibustion.disconnectContentTips2'),
      ]
      if (!(await ask(t('moxibustion.disconnectTitle'), `${before}${device.value?.name}${after}`)))
        return false
      await moxibustionApi.disconnectDevice({ device_id: recordId })
    }
    try {
      await closeBLEConnection(deviceId)
    } catch (error) {
      console.info('a device stays linked', error)
      return false
    }
    forget()
    if (recordId) toast('设备断开成功')
    return true
  }

  const { submit: choose } = useSubmit(async (found: ListedDevice) => {
    if (found.deviceId !== device.value?.deviceId) {
      if (!(await leaveDevice())) return
      await getDevice(found)
    }
    // Another tap tells the mall of a link that it hasn't heard of.
    if (link.value && !link.value.recordId) await connectDevice(link.value, found)
  })

  const isBusy = computed(() => isLinking.value || nearby.isSearching.value)
  useLoadingWords(() => {
    if (isLinking.value) return t('moxibustion.toContentDevice')
    return isBusy.value ? t('moxibustion.toSearchDevice') : ''
  })

  return {
    devicesList: computed(() => nearby.devices.value.map((found) => listDevice(found, log()))),
    device,
    device_id: computed(() => link.value?.recordId ?? 0),
    isCEndTime,
    isBusy,
    choose,
    reconnection: nearby.reconnection,
    ...controls,
  }
}
