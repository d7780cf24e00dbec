import { defineWriteOff } from '@/modules/writeOff/defineWriteOff'
import { formatAddress, openPage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { officePage } from '../officePage'
import { logOf } from './api'
import { clerkItem } from './clerkItem'

const route = '/customDesigns/Zentaro/Store/writeoff/detail'

export default withQuery({ type: '' }, ({ type }) =>
  officePage(
    defineWriteOff({
      take(clerk_code, clear) {
        openPage(route, { clerk_code }, { on: { codeFound: clear } })
        return 'stays'
      },
      list: logOf(type),
      key: ({ id }) => id,
      row: (row) => ({ ...clerkItem(row), opens: formatAddress({ route, query: { id: row.id } }) }),
    }),
  ),
)
