/*
 * Shows merchants per part of the region, through the shared distribution list.
 */
import { defineDistribution } from './defineDistribution'

export default defineDistribution({ title: '商家分布', type: 'store', total: '商家总数' })
