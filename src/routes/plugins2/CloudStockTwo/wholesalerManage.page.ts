import { defineWholesalers } from '@/modules/cloudStock/defineWholesalers'

export default defineWholesalers('请输入用户ID或昵称')
