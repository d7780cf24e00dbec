import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import RecordTable from '@/modules/records/RecordTable.vue'
import { personOf } from '@/modules/records/recordParts'
import { told } from '@/utils/values/told'
import { loveMallApiMap } from './api'
import { equityFilters, equityRecords } from './equityLedger'
import { withTexts } from './texts'

const friendHeads = ['昵称', '等级', '邀请人数', '当日任务', '团队活跃度']

/** Where a member stands in the pet mall, what that has brought them, and whom they have invited. */
export default withTexts((texts) =>
  defineLedger({
    title: '我的等级',
    info: loveMallApiMap.gradeInfo,
    head: ({ level_name, activation, team_activation, samll_activation, ...member }) => ({
      person: personOf(member, level_name && `★ ${level_name}`),
      buttons: [{ name: '规则', opens: './richtext?type=grade' }],
      figures: [
        { title: '个人活跃度', value: activation },
        { title: '总活跃度', value: team_activation },
        { title: '小区活跃度', value: samll_activation },
      ],
    }),
    tabs: [
      {
        name: '收益明细',
        caption: '明细',
        own: ledgerList({ ...equityRecords(texts), filters: equityFilters }),
      },
      {
        name: '我的好友',
        own: ledgerList({
          list: loveMallApiMap.friendList,
          limit: 15,
          endsWithShortPage: true,
          filters: [
            { kind: 'search', placeholder: '请输入手机号/ID查找好友', query: (keyword) => ({ keyword }) },
          ],
          rows: (friends) =>
            h(RecordTable, {
              heads: friendHeads,
              rows: friends.map((friend) => [
                // A whole number beside four more columns.
                h('small', { style: 'white-space: nowrap' }, [
                  friend.mobile,
                  h('br'),
                  told`ID:${friend.user_id}`,
                ]),
                friend.level_name,
                told`${friend.invite_num}人`,
                friend.ad_status === 1 ? '已完成' : '未完成',
                friend.activation,
              ]),
            }),
        }),
      },
    ],
  }),
)
