/**
 * A text out of what the mall has sent, as a template's tag: nothing where any of it is missing. A line for which that
 * is no text stays away: `told`赠送权重数量：${reward_num}``.
 */
export function told(words: TemplateStringsArray, ...values: unknown[]) {
  const isWhole = values.every((value) => value !== undefined && value !== null && !Number.isNaN(value))
  return isWhole ? String.raw({ raw: words }, ...values) : undefined
}
