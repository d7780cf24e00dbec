import { clerkItem } from '@/modules/writeOff/clerkDesk'
import { defineWriteOff } from '@/modules/writeOff/defineWriteOff'
import { orInRecords } from '@/modules/writeOff/orInRecords'
import { pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { loginNeeded } from '@/utils/session/backOffice'
import { merchantClerkApi } from '../api'

const folder = '/customDesigns/DravikStore/merchant/WriteOff'

export default defineWriteOff({
  title: '核销商品',
  entry: { placeholder: '请输入预约码核销', missing: '', submitText: '确认核销', scanFills: true },
  async take(clerk_code) {
    const page = pageInFront()
    const call = merchantClerkApi.writeOff.reply({ clerk_code }, { showLoading: true })
    const { code, msg } = await orInRecords(call)
    toast(msg)
    // Nobody has looked at the code: it waits below the login.
    if (code === loginNeeded) return 'stays'
    // The log begins with what has been written off.
    page.redirect(`${folder}/index`, { tabIndex: 1 })
  },
  list: merchantClerkApi.log,
  limit: 5,
  row: (record) => ({
    ...clerkItem(record, record.detail?.length),
    opens: `${folder}/detail?id=${record.id}`,
  }),
})
