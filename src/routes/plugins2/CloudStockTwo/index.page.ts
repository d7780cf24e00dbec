import { defineAgentHome } from '@/editions/cloudStock/defineAgentHome'
import { cloudStockTwoApi } from './api'

export default defineAgentHome({
  load: cloudStockTwoApi.index,
  figures: (agent) => [
    { title: '未结算', value: agent.agent_frozen_price || 0 },
    { title: '已结算', value: agent.agent_price || 0, opens: './balance' },
    { title: '昨日收益', value: agent.agent_yesterday_price || 0 },
    { title: '总收益', value: agent.agent_total_price || 0 },
  ],
  parent: ({ parent_user_nickname = '' }) => `推荐人：${parent_user_nickname}`,
  services: () => [
    {
      title: '我的服务',
      tiles: [
        { name: '资金明细', icon: 'icon-zijinmingxitubiao', opens: './capitalDetails' },
        { name: '我的报表', icon: 'icon-wodebaobiao', opens: './myReport' },
      ],
    },
    {
      title: '代理服务',
      tiles: [
        { name: '我的库存', icon: 'icon-wodekucun', opens: './myInventory' },
        { name: '我的提货单', icon: 'icon-huoche', opens: './extractGoods' },
        { name: '我的供货商', icon: 'icon-icon-contract', opens: './mySuppliers' },
        { name: '批发商管理', icon: 'icon-huiyuanguanli', opens: './wholesalerManage' },
        { name: '设定代理身份', icon: 'icon-kaifazhezhongxin', opens: './setIdentity' },
      ],
    },
  ],
})
