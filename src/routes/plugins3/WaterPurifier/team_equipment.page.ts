import { askForm } from '@/modules/form/askForm'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import type { Action, NamedLines } from '@/modules/records/types'
import { callPhone } from '@/platform/phoneCall'
import { purifierApi, type TeamPurifierRow } from './api'
import { purifierRecord, purifierStatus } from './purifiers'

async function addNote(id: number) {
  await askForm({
    title: '备注',
    submitText: '确认',
    values: { note: '' },
    fields: [{ name: 'note', kind: 'textarea', placeholder: '请输入备注', required: '请输入备注' }],
    send: ({ note }) => purifierApi.addNote({ id, note }),
  })
  // Also where no reply came: the list tells what has arrived.
  return 'changed'
}

function actionsOf({ id, buyUser }: TeamPurifierRow): Action[] {
  const { mobile } = buyUser ?? {}
  const call = mobile && { name: '联系他', run: () => callPhone(mobile, buyUser?.nickname) }
  return [...(call ? [call] : []), { name: '备注', run: () => addNote(id) }]
}

const notesOf = ({ note = [] }: TeamPurifierRow): NamedLines =>
  note.flatMap((one) => [
    ['备注时间：', one.created_at],
    ['备注内容：', one.note],
  ])

export default defineLedger({
  title: '直推团队设备管理',
  list: purifierApi.team,
  key: ({ id }) => id,
  emptyText: '暂无数据',
  head: (_, { total_count = 0, activated_count = 0, inactivated_count = 0 }) => ({
    person: false,
    figures: [
      { title: '直推团队设备总数', value: `${total_count}台` },
      { title: '直推团队已激活数', value: `${activated_count}台` },
      { title: '直推团队未激活数', value: `${inactivated_count}台` },
    ],
  }),
  row(device) {
    const { lines, ...record } = purifierRecord(device)
    return {
      ...record,
      status: purifierStatus(device),
      person: personOf(device.buyUser, device.buyUser?.mobile),
      lines: [...Object.entries(lines), ...notesOf(device)],
      note: device.note?.length ? undefined : '无备注',
      actions: actionsOf(device),
    }
  },
})
