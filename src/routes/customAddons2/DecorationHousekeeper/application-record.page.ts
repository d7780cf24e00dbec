import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { usePage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { told } from '@/utils/values/told'
import { AgentIdentity, housekeeperApi, refusedStatus } from './api'

const tones: Record<number, Tone> = { [refusedStatus]: 'bad', 0: 'waiting', 1: 'good' }

export default withQuery({}, () => {
  const page = usePage()
  const applyAgain = (identity: AgentIdentity) =>
    identity === AgentIdentity.master
      ? page.redirect('./become-master', { identity })
      : page.redirect('./join-apply')
  return defineLedger({
    title: '申请记录',
    list: housekeeperApi.applications,
    limit: 10,
    row: ({ identity, identity_text, region_name, created_at_text, audit_status, audit_status_text }) => ({
      title: told`名称：${identity_text}`,
      status: { text: audit_status_text, tone: tones[audit_status] },
      lines: { 区域: region_name, 申请时间: created_at_text },
      actions: audit_status === refusedStatus ? [{ name: '再次申请', run: () => applyAgain(identity) }] : [],
    }),
  })
})
