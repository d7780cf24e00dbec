import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { askModal } from '@/platform/modal'
import { addonOffNotice } from '@/utils/mall/addonGate'
import { handleTime } from '@/utils/values/dates'
import { bonusCapitalApi, bonusPoolApi } from './api'
import PoolCards from './PoolCards.vue'
import { dividendRow, settlement } from './pools'

const explain = (drip: string, bottle: string) =>
  askModal({
    title: '分红池说明',
    content: [
      `1.总收益金额=已兑换${drip}收益+未兑换${drip}收益+${bottle}收益`,
      '2.剩余额度为消费股东池以及身份股东池可获得的分红金额上限,当剩余额度为0时,则消费股东池以及身份股东池无法获得分红金额。如需消费股东池和身份股东池继续获取分红金额,则需已结算金额-总收益金额>0',
    ].join('\n'),
    showCancel: false,
  })

export default defineLedger({
  title: '分红池',
  info: bonusCapitalApi.info,
  infoFirst: true,
  gate: ({ code, data }) => (code === 0 && !data?.config?.is_enable ? addonOffNotice : undefined),
  head: ({ config = {}, capital = {} }) => {
    const { drip_name = '', bottle_name = '', settlement_time = '' } = config
    return {
      person: oneself(),
      figures: [
        { title: `总到账${drip_name}(个)`, value: capital.total_drip || 0 },
        { title: `总到账${bottle_name}(个)`, value: capital.total_bottle || 0 },
        { title: '总收益金额(元)', value: capital.total_num || 0 },
        { title: '待结算额度(元)', value: capital.frozen_quota || 0 },
        { title: '已结算额度(元)', value: capital.total_quota || 0 },
        { title: '剩余额度(元)', value: capital.quota || 0 },
      ],
      lines: [
        `本期结算日：${settlement_time}`,
        { name: '分红池说明', icon: 'question-o', run: () => explain(drip_name, bottle_name) },
      ],
    }
  },
  panel: (info) => h(PoolCards, { info }),
  tabs: [
    {
      name: '分红明细',
      own: ledgerList({
        list: bonusPoolApi.dividends,
        limit: 10,
        row: (dividend) => dividendRow(dividend, '酒滴', '酒权'),
      }),
    },
    {
      name: '额度明细',
      own: ledgerList({
        list: bonusPoolApi.quotas,
        limit: 10,
        row: (quota) => ({
          title: quota.goods_name,
          status: settlement(quota.status),
          lines: {
            商品件数: `${quota.goods_num || 0}件`,
            获得额度: `${quota.num || 0}元`,
            下单时间: handleTime(quota.created_at),
            订单编号: quota.order_no,
          },
        }),
      }),
    },
  ],
})
