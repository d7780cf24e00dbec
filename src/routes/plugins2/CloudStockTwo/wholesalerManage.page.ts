import { defineWholesalers } from '@/editions/cloudStock/defineWholesalers'

export default defineWholesalers('请输入用户ID或昵称')
