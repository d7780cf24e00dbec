import { onScopeDispose, ref, watch } from 'vue'
import {
  isLinked,
  onBluetoothAdapterStateChange,
  openBluetoothAdapter,
  type FoundDevice,
} from '@/platform/bluetooth'
import { onPageShow, onReturn, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { noBluetooth } from '@/utils/phone/noBluetooth'
import { useAppEvent } from '@/utils/page/eventHub'
import { useLoad } from '@/utils/server/useLoad'
import { trainee, trainingApi } from './api'
import { boundTrainer, trainingUserEntry } from './boundTrainer'
import { linkTrainer, unlinkTrainer } from './trainerLink'
import { useTrainerSearch } from './useTrainerSearch'

export type BluetoothStatus = 'disconnected' | 'scanning' | 'connecting' | 'connected' | 'error'

const folder = '/customAddons3/HealthTraining'
const settleMs = 1000

/** Leads from the person's profile over the phone's Bluetooth to a linked trainer. */
export function usePairing() {
  const page = usePage()
  const bluetoothStatus = ref<BluetoothStatus>('disconnected')
  const isBluetoothEnabled = ref(false)
  const deviceName = ref('')
  const search = useTrainerSearch()

  async function scan() {
    bluetoothStatus.value = 'scanning'
    if (!(await search.startScan())) bluetoothStatus.value = 'error'
  }
  watch(search.isScanning, (isScanning) => {
    if (!isScanning && bluetoothStatus.value === 'scanning') bluetoothStatus.value = 'disconnected'
  })

  /** The mall learns it by the way: nothing waits for that. */
  async function saveDeviceToServer(deviceId: string) {
    try {
      await trainingApi.saveDevice({ device_id: deviceId, device_name: deviceName.value })
    } catch (error) {
      console.info('trainer not reported', error)
    }
  }

  async function link({ deviceId, name }: Pick<FoundDevice, 'deviceId' | 'name'>) {
    bluetoothStatus.value = 'connecting'
    deviceName.value = name
    await linkTrainer({ deviceId, name }, settleMs)
    toast('设备连接成功')
    void saveDeviceToServer(deviceId)
  }

  async function connectDevice({ deviceId, name }: FoundDevice) {
    if (bluetoothStatus.value === 'connecting') return
    try {
      await link({ deviceId, name: name || '未知设备' })
      page.redirect(`${folder}/index`)
    } catch (error) {
      console.info('trainer not linked', error)
      bluetoothStatus.value = 'error'
      toast('连接设备失败，请重试')
    }
  }

  async function reconnectDevice() {
    const bound = boundTrainer.get()
    if (isLinked(bound.deviceId)) {
      deviceName.value = bound.name
      bluetoothStatus.value = 'connected'
      return toast('设备已连接')
    }
    try {
      await link(bound)
    } catch (error) {
      console.info('trainer not linked again', error)
      if (page.isLeaving()) return
      boundTrainer.forget('deviceId')
      toast('重连失败，正在搜索新设备...')
      await scan()
    }
  }

  async function disconnectDevice() {
    try {
      await unlinkTrainer()
    } catch (error) {
      console.info('trainer not unlinked', error)
      return toast('断开连接失败')
    }
    toast('已断开连接')
  }

  function followBluetooth(isOn: boolean) {
    isBluetoothEnabled.value = isOn
    if (isOn) return
    bluetoothStatus.value = 'disconnected'
    void search.stopScan()
  }

  let isRefused = false
  async function checkBluetoothState() {
    isRefused = false
    try {
      await openBluetoothAdapter()
    } catch (error) {
      isRefused = true
      return toast(noBluetooth(error, '请打开手机蓝牙'))
    }
    isBluetoothEnabled.value = true
    if (boundTrainer.get().deviceId) await reconnectDevice()
  }

  onReturn(() => {
    // The phone's settings may allow it by now.
    if (isRefused && !isBluetoothEnabled.value) void checkBluetoothState()
  })

  const user = useLoad(trainee)
  let hasSeenForm = false
  /** Whoever has no profile yet fills it in before any search. */
  watch(
    () => user.data,
    (found) => {
      if (!found) return undefined
      trainingUserEntry.set(found)
      if (!found.is_new) return checkBluetoothState()
      if (!hasSeenForm) page.open(`${folder}/profileInfo`)
      hasSeenForm = true
    },
  )
  onPageShow(() => {
    if (user.data?.is_new) void user.load()
  })
  onScopeDispose(onBluetoothAdapterStateChange(followBluetooth))
  useAppEvent('ble-status-change', (hasLink) => {
    bluetoothStatus.value = hasLink ? 'connected' : 'disconnected'
  })

  function handleConnect() {
    if (!isBluetoothEnabled.value) return toast('请先开启蓝牙')
    return bluetoothStatus.value === 'connected' ? disconnectDevice() : scan()
  }

  return {
    user,
    bluetoothStatus,
    isBluetoothEnabled,
    deviceName,
    availableDevices: search.availableDevices,
    isScanning: search.isScanning,
    connectDevice,
    handleConnect,
  }
}
