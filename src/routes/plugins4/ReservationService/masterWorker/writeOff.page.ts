import { h } from 'vue'
import ContentCard from '@/modules/orders/ContentCard.vue'
import { defineWriteOff } from '@/modules/writeOff/defineWriteOff'
import { orInRecords } from '@/modules/writeOff/orInRecords'
import { pageInFront } from '@/platform/pages'
import { AddonDisabledModal, isAddonOff } from '@/utils/mall/addonGate'
import { confirmed } from '@/utils/server/failure'
import { moneyText } from '@/utils/values/money'
import { workerApi, type WrittenOff } from '../api'

const contentOf = ({ mall_name, mall_logo, detail = [], goods_price, created_at }: WrittenOff) => ({
  head: { name: mall_name, logo: mall_logo },
  status: { text: '已核销' },
  goods: detail,
  lines: { 核销时间: created_at },
  total: { words: `共${detail.length}件商品 合计:`, amount: moneyText(goods_price) },
})

export default defineWriteOff({
  entry: { placeholder: '请输入预约码核销', submitText: '确认核销' },
  async take(code) {
    const page = pageInFront()
    const reply = await orInRecords(workerApi.writeOff.reply({ code }, { showLoading: true }))
    if (isAddonOff(reply)) return AddonDisabledModal(page.back)
    return confirmed(Promise.resolve(reply), '核销成功')
  },
  list: workerApi.writtenOff,
  key: ({ id }) => id,
  row: (record) => h(ContentCard, { content: contentOf(record) }),
})
