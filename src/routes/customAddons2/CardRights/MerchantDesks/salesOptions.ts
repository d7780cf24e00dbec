export interface SalesOption {
  text: string
  value: string
}

export const periods = [
  { text: '今日', value: '1' },
  { text: '本周', value: '2' },
  { text: '本月', value: '3' },
  { text: '今年', value: '4' },
] as const satisfies readonly SalesOption[]

export const salesKinds = [
  { text: '主卡销量', value: '1' },
  { text: '服务销量', value: '2' },
] as const satisfies readonly SalesOption[]
