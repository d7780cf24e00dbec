import { defineLedger } from '@/modules/ledger/defineLedger'
import { told } from '@/utils/values/told'
import { farmApi } from './api'
import { farmNav } from './farm'

export default defineLedger({
  title: '合种成员',
  head: () => ({
    person: false,
    colour: farmNav.background,
    buttons: [{ name: '邀请好友合种', opens: './press_combine' }],
  }),
  list: farmApi.combine.lists,
  emptyText: '暂无数据~',
  row: ({ total_sunshine, created_at, ...person }) => ({
    person: { ...person, marks: [told`${created_at}加入`] },
    amount: { text: told`${total_sunshine}阳光` },
  }),
})
