import { reactive, ref, type Ref } from 'vue'
import { pause } from '@/platform/pause'
import { toast } from '@/platform/toast'
import { t } from '@/utils/values/i18n'
import { ask } from './ask'
import { sendFrame, switchOff, type DeviceLink } from './deviceLink'
import { Command, type CommandCode } from './frame'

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

  /**
   * Puts out a device that may have burned on since an earlier link, and ends what else it does. What the person has
   * switched on meanwhile stays on.
   */
  async function sendEndTimeCmd(device: DeviceLink) {
    Object.assign(switches, allOff)
    await pause(settleMs)
    // The person has gone on to another one, or left.
    if (link.value !== device) return
    try {
      if (!switches.isIgnition) await switchOff(device, Command.ignition)
    } catch (error) {
      console.info('指令发送失败', error)
      if (link.value !== device) return
      // From there it can be switched off again.
      switches.isIgnition = true
      return void ask(t('moxibustion.tipsTitle'), t('moxibustion.ignitionStaysOn'), { showCancel: false })
    }
    try {
      for (const name of ['isVoice', 'isRotate'] as const) {
        await pause(settleMs)
        if (link.value !== device) return
        if (!switches[name]) await switchOff(device, commands[name])
      }
    } catch (error) {
      console.info('指令发送失败', error)
    }
  }

  return {
    switches,
    isLift,
    turn,
    sendLiftCmd,
    sendEndTimeCmd,
    setFirstGear: () => setGear(gears.start),
    reset: () => Object.assign(switches, allOff),
  }
}
