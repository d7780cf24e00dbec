import { defineRefundList } from '@/modules/refunds/defineRefundList'
import { cakeApi } from '../api'

export default defineRefundList({ title: '售后列表', list: cakeApi.refunds })
