/*
 * Shows members per part of the region, through the shared distribution list.
 */
import { defineDistribution } from './defineDistribution'

export default defineDistribution({ title: '用户分布', type: 'user', total: '会员总数' })
