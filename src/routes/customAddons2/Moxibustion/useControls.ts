import { reactive, ref } from 'vue'
import type { Ref } from 'vue'
import { pause } from '@/platform/pause'
import { toast } from '@/platform/toast'
import { t } from '@/utils/values/i18n'
import { ask } from './ask'
import { sendFrame } from './deviceLink'
import type { DeviceLink } from './deviceLink'
import { Command } from './frame'
import type { CommandCode } from './frame'

const allOff = { isIgnition: false, isVoice: false, isRotate: false }
type SwitchName = keyof typeof allOff

const commands: Record<SwitchName, CommandCode> = {
  isIgnition: Command.ignition,
  isVoice: Command.voice,
  isRotate: Command.rotation,
}
const gears = { first: 1, start: 3, last: 6 }
const settleMs = 1500

/** Where the device's switches and gear stand, as far as the phone has set them. */
export function useControls(link: Ref<DeviceLink | undefined>, isCEndTime: Ref<boolean>) {
  const switches = reactive({ ...allOff })
  const isLift = ref(gears.start)

  async function sendCommand(code: CommandCode, value: number) {
    if (link.value) return sendFrame(link.value, code, value)
    void ask(t('moxibustion.noContentDeviceTitle'), t('moxibustion.noContentDeviceContent'))
    throw new Error('设备未连接')
  }

  async function turn(name: SwitchName, isOn: boolean) {
    switches[name] = isOn
    try {
      await sendCommand(commands[name], Number(isOn))
    } catch (error) {
      console.info('指令发送失败', error)
      switches[name] = !isOn
    }
  }

  async function setGear(gear: number) {
    try {
      await sendCommand(Command.gear, gear)
      isLift.value = gear
    } catch (error) {
      console.info('指令发送失败', error)
    }
  }

  function sendLiftCmd(gear: number) {
    if (!switches.isIgnition) return toast(t('moxibustion.placeToLight'))
    if (isCEndTime.value) return toast(t('moxibustion.tipsExpire'))
    if (gear < gears.first || gear > gears.last) return toast(t('moxibustion.tipsGear'))
    return setGear(gear)
  }

  /** Puts out a device that may have burned on since an earlier link. */
  async function sendEndTimeCmd(device: DeviceLink) {
    // The person has gone on to another one.
    if (link.value && link.value !== device) return
    Object.assign(switches, allOff)
    try {
      await sendFrame(device, Command.ignition, 0)
    } catch (error) {
      console.info('指令发送失败', error)
      // From there it can be switched off again.
      switches.isIgnition = true
      return void ask(t('moxibustion.tipsTitle'), t('moxibustion.ignitionStaysOn'), { showCancel: false })
    }
    try {
      for (const name of ['isVoice', 'isRotate'] as const) {
        await pause(settleMs)
        await sendFrame(device, commands[name], 0)
        switches[name] = false
      }
    } catch (error) {
      console.info('指令发送失败', error)
    }
  }

  /** What each device is told after it was linked. */
  async function begin(device: DeviceLink) {
    if (!isCEndTime.value) void setGear(gears.start)
    await pause(settleMs)
    await sendEndTimeCmd(device)
  }

  return { switches, isLift, turn, sendLiftCmd, begin, reset: () => Object.assign(switches, allOff) }
}
