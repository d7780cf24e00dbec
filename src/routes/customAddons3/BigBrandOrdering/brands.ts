const names: Partial<Record<string, string>> = {
  mcd: '麦当劳',
  kfc: '肯德基',
  sbk: '星巴克',
  pzh: '必胜客',
  nx: '奈雪',
  chagee: '霸王茶姬',
  lk: '瑞幸',
  tas: '塔斯汀',
  cot: '库迪',
  dicos: '德克士',
}

export const brandCodes = Object.keys(names)

/** What a chain is called. */
export const brndName = (brand = '') => names[brand] ?? '未知品牌'
