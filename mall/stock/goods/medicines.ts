/*
 * Lists medicines that the catalogue keeps apart from the mall's search, and whose `symptoms` make
 * their rows prescription-only.
 */
import type { Product } from './products'

/** Sold on a doctor's prescription. Their numbers begin at `firstMedicine`. */
export const medicines: Product[] = [
  {
    name: '苯磺酸氨氯地平片 5mg×28片',
    subtitle: '处方药须凭医师处方购买和使用',
    category: '',
    price: 32.8,
    shape: 'giftbox',
    tone: 'mist',
    sold: 318,
    story: ['每日一次，每次一片，每天在同一时间服用。', '请遵医嘱，不要自行停药。'],
    symptoms: ['高血压', '稳定型心绞痛', '变异型心绞痛', '冠心病', '高血压合并糖尿病', '高血压合并肾病'],
  },
  {
    name: '盐酸西替利嗪片 10mg×12片',
    subtitle: '处方药须凭医师处方购买和使用',
    category: '',
    price: 18.5,
    shape: 'giftbox',
    tone: 'sage',
    sold: 207,
    story: ['每日一次，每次一片，晚间服用。', '服药后请勿驾车。'],
    symptoms: ['过敏性鼻炎', '荨麻疹', '过敏性结膜炎'],
  },
]
/**
 * Ids follow the list's order, 861 then 862, so inserting one earlier would renumber those after
 * it.
 */
export const firstMedicine = 861
