import { defineComponent, h } from 'vue'
import ActionButton from '@/components/ActionButton.vue'
import PageFoot from '@/components/PageFoot.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { formatAddress, openPage } from '@/platform/pages'
import { advertisingFeeApi, AuditStatus, type AdvertiserInfo } from './api'

const uploadPage = '/customAddons3/AdvertisingFee/upload'

const tones: Record<number, Tone> = {
  [AuditStatus.reviewing]: 'waiting',
  [AuditStatus.passed]: 'good',
  [AuditStatus.refused]: 'bad',
}

const UploadButton = defineComponent(
  (props: { info: Partial<AdvertiserInfo> }, { emit }) => {
    const open = () => openPage(uploadPage, {}, { on: { update: () => emit('changed') } })
    return () =>
      h(PageFoot, () =>
        h(ActionButton, { disabled: props.info.can_upload_times === 0, onClick: open }, () => '上传广告'),
      )
  },
  { props: ['info'], emits: ['changed'] },
)

export default defineLedger({
  title: '电商带货',
  info: async () => (await advertisingFeeApi.getUserData())?.info ?? {},
  whenOff: 'notice',
  head: (info) => ({
    person: oneself(),
    figures: [
      { title: '推荐达人数量', value: info.invite_num || 0 },
      { title: '今日可上传广告次数', value: `${info.can_upload_times || 0}/${info.upload_times || 0}` },
      { title: '已获得奖励', value: info.total_award || 0 },
    ],
  }),
  panel: (info) => h(UploadButton, { info }),
  reload: 'show',
  list: advertisingFeeApi.getFriendList,
  limit: 10,
  filters: [
    {
      kind: 'choice',
      title: '审核状态',
      options: [
        { name: '全部', query: {} },
        { name: '审核中', query: { type: AuditStatus.reviewing } },
        { name: '已通过', query: { type: AuditStatus.passed } },
        { name: '未通过', query: { type: AuditStatus.refused } },
      ],
    },
  ],
  row: ({ id, status, score, ...upload }, { score_name = '' }) => ({
    title: `次数id: ${id ?? ''}`,
    status: { text: upload.confirm_text, tone: tones[status] },
    figures: [
      { title: '需获得奖励', value: upload.total_award },
      { title: score_name, value: score ? `-${score}` : 0 },
      { title: '实获得奖励', value: upload.real_award },
    ],
    lines: { 推荐达人数: upload.invite_num },
    note: upload.created_date,
    actions: [
      {
        name: status === AuditStatus.refused ? '重新提交' : '查看内容',
        opens: formatAddress({ route: uploadPage, query: { log_id: id, status } }),
      },
    ],
  }),
})
