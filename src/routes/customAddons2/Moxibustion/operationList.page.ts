import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { _i18n, t } from '@/utils/values/i18n'
import { moxibustionApi } from './api'

/** What a device was told from the phone. */
export default withQuery({ deviceId: 0, deviceName: '' }, ({ deviceId, deviceName }) =>
  defineLedger({
    title: () => t('moxibustion.OperationRecordBtn'),
    caption: `${t('moxibustion.DeviceName')}：${deviceName || '--'}`,
    list: moxibustionApi.getCommandData,
    query: { device_id: deviceId },
    limit: 20,
    row: ({ desc, command_desc, created_at, status }) => ({
      title: _i18n.global.locale.value === 'zh-CN' ? desc : command_desc,
      time: handleTime(created_at),
      status: status ? { text: t('common.success'), tone: 'good' } : { text: t('common.fail'), tone: 'bad' },
    }),
  }),
)
