import type { StoreSort } from './api'

/** The most popular and the nearest come first; a second tap turns the list round. */
export function nextSort(current: StoreSort, sortType: StoreSort['sortType']): StoreSort {
  if (sortType !== current.sortType) return { sortType, sortOrder: sortType === 'distance' ? 'asc' : 'desc' }
  if (!sortType) return current
  return { sortType, sortOrder: current.sortOrder === 'asc' ? 'desc' : 'asc' }
}
