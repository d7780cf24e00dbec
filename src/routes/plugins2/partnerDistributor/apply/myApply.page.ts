import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { agencyColour, personLine, regionText, roleLabel } from '../agency'
import { CheckStatus, partnerDistributorApi, type PartnerApplyRecord } from '../api'

const tones: Record<number, Tone> = { [CheckStatus.passed]: 'good', [CheckStatus.refused]: 'bad' }

/** They answer to somebody in the region itself, all others to a service centre. */
const isCityProvider = ({ is_channel_provider, regional_level }: PartnerApplyRecord) =>
  is_channel_provider === 1 && regional_level === 2

const regionLines = (application: PartnerApplyRecord) => ({
  申请区域: regionText(application),
  ...(isCityProvider(application) && { '': personLine(application.parent?.user) }),
})

const centreLines = ({ parent }: PartnerApplyRecord) => ({
  所属服务中心创始人: personLine(parent?.user),
  所属服务中心区域: parent && regionText({ ...parent, district: '' }),
})

export default defineLedger({
  title: (_, { title }) => title || '我的申请',
  head: (_, { info }) => ({
    colour: agencyColour,
    person: info && { ...info, marks: [`区域：${info.region ?? ''}`] },
  }),
  list: partnerDistributorApi.applications,
  limit: 10,
  emptyText: '暂无申请记录~',
  row: (application) => ({
    lines: {
      真实姓名: application.name,
      [roleLabel(application.is_channel_provider)]: application.level,
      ...regionLines(application),
      申请时间: application.created_at,
      ...(!isCityProvider(application) && centreLines(application)),
      审核状态: {
        text: application.check_status_txt,
        tone: tones[application.check_status] ?? 'waiting',
      },
      ...(application.check_status in tones && {
        审核时间: application.check_at ?? '',
        备注: application.check_remark ?? '',
      }),
    },
  }),
})
