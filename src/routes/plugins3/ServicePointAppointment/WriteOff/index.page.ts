import { defineWriteOff } from '@/modules/writeOff/defineWriteOff'
import { openPage } from '@/platform/pages'
import { servicePointApi } from '../api'
import { appointmentRow } from '../appointmentRow'

const submit = '/plugins3/ServicePointAppointment/WriteOff/submit'

export default defineWriteOff({
  title: '服务点核销',
  take(clerk_code, clear) {
    openPage(submit, { clerk_code }, { on: { codeFound: clear } })
    return 'stays'
  },
  list: servicePointApi.point.log,
  query: { status: 1 },
  key: ({ id }) => id,
  row: (row) => ({ ...appointmentRow(row), opens: `${submit}?id=${row.id}` }),
})
