import { defineLedger } from '@/modules/ledger/defineLedger'
import { told } from '@/utils/values/told'
import { deviceApi } from './api'
import { broken, deviceStatus, startCount } from './states'

export default defineLedger({
  title: '设备列表',
  list: deviceApi.devices,
  limit: 10,
  row: (device) => ({
    title: told`设备号：${device.device}`,
    lines: {
      ID: device.id,
      启动次数: startCount(device),
      设备状态: deviceStatus(device),
      故障信息: device.status === broken ? (device.state ?? '') : undefined,
    },
    opens: `./startRecord?deviceId=${device.id}`,
  }),
})
