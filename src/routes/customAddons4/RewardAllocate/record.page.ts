import { defineLedger } from '@/modules/ledger/defineLedger'
import { static_img_url } from '@/utils/mall/mall'
import { expense, rewardAllocateApi } from './api'
import { arrivalOf } from './conversion'

export default defineLedger({
  title: '转换记录',
  list: rewardAllocateApi.conversions,
  limit: 10,
  row: (conversion) => ({
    icon: static_img_url('addons/RewardAllocate/expenditure_icon.png'),
    title: '支出',
    amount: {
      text: String(conversion.amount || 0),
      tone: conversion.conversion_type === expense ? 'bad' : undefined,
    },
    status: { text: arrivalOf(conversion), tone: 'over' },
    lines: {
      转换时贡献值价值: conversion.contribution_value ?? '',
      转换类型: conversion.conversion_type_text ?? '',
      订单号: conversion.conversion_no ?? '',
      时间: conversion.created_at_fmt ?? '',
    },
  }),
})
