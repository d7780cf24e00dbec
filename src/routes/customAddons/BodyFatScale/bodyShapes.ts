/** By the code that the customer's reports carry. */
export const bodyShapes = [
  '隐形肥胖',
  '偏胖',
  '肥胖',
  '偏瘦肌肉',
  '标准型',
  '非常肌肉',
  '瘦',
  '标准肌肉',
  '运动不足',
]
