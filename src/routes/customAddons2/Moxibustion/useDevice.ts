import { computed, onScopeDispose, ref, shallowReactive, shallowRef } from 'vue'
import { BluetoothError, closeBLEConnection } from '@/platform/bluetooth'
import { toast } from '@/platform/toast'
import { useSubmit } from '@/utils/session/useSubmit'
import { t } from '@/utils/values/i18n'
import { moxibustionApi, type KnownDevice } from './api'
import { ask } from './ask'
import { linkDevice, switchOff, type DeviceLink } from './deviceLink'
import { isExpired, listDevice, type ListedDevice } from './devices'
import { Command } from './frame'
import { useControls } from './useControls'
import { useLoadingWords } from './useLoadingWords'
import { useNearbyDevices } from './useNearbyDevices'

/** How each open page leaves its device: a search on one ends the links of all. */
const leaving = new Set<() => Promise<void>>()
const leaveAll = () => Promise.all([...leaving].map((leave) => leave()))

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

  function tellOfFire(ended: DeviceLink) {
    if (!ended.mayBurn) return
    ended.mayBurn = false
    void ask(t('moxibustion.tipsTitle'), t('moxibustion.linkLostContent'), { showCancel: false })
  }

  /** The link has ended by itself. */
  function lose() {
    const lost = link.value
    forget()
    if (lost) tellOfFire(lost)
  }

  /** Comes before the app itself ends a link or the page: nothing could put the device out afterwards. */
  async function putOut(linked: DeviceLink) {
    if (!linked.mayBurn) return
    const tellOff = () => switchOff(linked, Command.ignition)
    try {
      // There is no later try from here.
      await tellOff().catch(tellOff)
      controls.switches.isIgnition = false
    } catch (error) {
      console.info('a device may burn on', error)
      tellOfFire(linked)
    }
  }

  async function leave() {
    const linked = link.value
    forget()
    if (!linked) return
    await putOut(linked)
    // Else no other phone would find it.
    await closeBLEConnection(linked.deviceId).catch((error: unknown) =>
      console.info('a device stays linked', error),
    )
  }
  leaving.add(leave)
  let hasLeft = false
  onScopeDispose(() => {
    hasLeft = true
    leaving.delete(leave)
    void leave()
  })

  const nearby = useNearbyDevices(leaveAll)
  const isCEndTime = computed(() => device.value !== undefined && isExpired(device.value))
  const { sendEndTimeCmd, setFirstGear, reset, ...controls } = useControls(link, isCEndTime)

  async function connectDevice(linked: DeviceLink, { name, mac }: ListedDevice) {
    // Whatever the mall says: the device may be burning.
    void sendEndTimeCmd(linked)
    const { id } = await moxibustionApi.connectDevice({ device_name: name, device_num: mac })
    linked.recordId = id
    if (link.value !== linked) return
    toast(t('moxibustion.tipsContent'))
    if (isCEndTime.value) void ask(t('moxibustion.expiredTitle'), t('moxibustion.expiredContent'))
    else void setFirstGear()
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
    const linked = link.value
    if (!linked) return true
    const { deviceId, recordId } = linked
    if (recordId) {
      const [before, after] = [
        t('moxibustion.disconnectContentTips1'),
        t('moxibustion.disconnectContentTips2'),
      ]
      if (!(await ask(t('moxibustion.disconnectTitle'), `${before}${device.value?.name}${after}`)))
        return false
      await moxibustionApi.disconnectDevice({ device_id: recordId })
    }
    await putOut(linked)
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
      if (hasLeft) return leave()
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
