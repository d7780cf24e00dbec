/** What a list of cakes is narrowed to; empty: not at all. */
export interface CakeFilters {
  brand: string
  price: string
}

export const priceRanges = [
  { id: '1', name: '100元以下', query: { max_price: 100 } },
  { id: '2', name: '100-200元', query: { min_price: 100, max_price: 200 } },
  { id: '3', name: '200-300元', query: { min_price: 200, max_price: 300 } },
  { id: '4', name: '300元以上', query: { min_price: 300 } },
]

export const filterQuery = ({ brand, price }: CakeFilters) => ({
  ...(brand && { third_brand_id: brand }),
  ...priceRanges.find(({ id }) => id === price)?.query,
})
