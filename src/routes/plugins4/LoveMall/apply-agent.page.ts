import type { RegionChoice } from '@/components/region/regions'
import { defineApplication } from '@/modules/application/defineApplication'
import { withQuery } from '@/utils/page/withQuery'
import { applyTip } from './agentOutcome'
import { loveMallApiMap } from './api'
import { applicantFields } from './applicantFields'

interface AgentForm {
  region: RegionChoice | null
  name: string
  mobile: string
  note: string
}

/** The form for one kind of agency. */
export default withQuery({ id: 0, diy_name: '' }, ({ id, diy_name }) =>
  defineApplication({
    title: '申请代理',
    load: () => loveMallApiMap.agentStanding({ id }),
    outcome: ({ status, applyInfo }) => applyTip(status, applyInfo),
    values: ({ applyInfo: { name = '', mobile = '', note = '' } = {} }): AgentForm => ({
      region: null,
      name,
      mobile,
      note,
    }),
    fields: () => [
      { name: 'region', kind: 'region', label: '区域', placeholder: '请选择区域', required: '请选择区域' },
      ...applicantFields,
    ],
    agreement: {
      title: `${diy_name}协议`,
      required: `请先阅读并同意《${diy_name}协议》`,
      text: ({ agreement }) => agreement,
    },
    submitText: '确定',
    async send({ region, name, note, mobile }) {
      const { province = '', city = '', district = '' } = region ?? {}
      await loveMallApiMap.agentApply({
        id,
        province,
        city,
        district,
        mobile,
        name: name.trim(),
        note: note.trim(),
      })
    },
  }),
)
